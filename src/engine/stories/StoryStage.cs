namespace ONYR.Engine;

/// <summary>What a story is seen on: a place that changes softly and never stands quite still, and the people before it.</summary>
public sealed class StoryStage : Component
{
    /// <summary>The name of the place for commands that move somebody.</summary>
    public const string BackgroundName = "BG";

    private const float DriftScale = 1.05f, ZoomedScale = 1.1f, CrowdScale = 0.84f;

    private readonly Dictionary<string, StoryActor> actors = [];
    private readonly Dictionary<string, SceneObject> decorations = [];
    private readonly List<StoryActor> row = [];
    private readonly LinearValue change = new(), zoom = new(), shake = new();
    private float shakeStrength;

    /// <summary>Holds the backgrounds; it drifts.</summary>
    [Authored] public SceneObject Backdrop { get; set; } = null!;
    [Authored] public TextureWidget Background { get; set; } = null!;

    /// <summary>Lies before the background and fades in over it.</summary>
    [Authored] public TextureWidget NextBackground { get; set; } = null!;
    [Authored] public SceneObject People { get; set; } = null!;

    public bool IsChanging => change.IsMoving;
    public IEnumerable<StoryActor> Actors => actors.Values.Where(actor => actor.IsOnStage);

    protected internal override void Created() => Background.Alpha = NextBackground.Alpha = 0;

    /// <summary>Cross-fades to a background; null fades it out.</summary>
    public void ShowBackground(Texture? picture, float seconds, bool isEvent = false)
    {
        if (isEvent) HideCharacters();
        NextBackground.Texture = picture;
        NextBackground.Alpha = 0;
        change.Move(0, 1, seconds);
    }

    /// <summary>The actor of that name with the look. Null when there is no template for it.</summary>
    public StoryActor? ShowCharacter(string name, string look, SceneObject? template)
    {
        if (!actors.TryGetValue(name, out var actor))
        {
            if (!template.Exists()) return null;
            var made = template.Instantiate(People);
            made.Name = name;
            if (made.GetComponent<StoryActor>() is not { } found) return null;
            actors[name] = actor = found;
        }
        if (!actor.IsOnStage && !actor.StandsApart) row.Add(actor);
        LineUp();
        actor.Enter(look);
        return actor;
    }

    public void HideCharacter(string name)
    {
        if (!actors.TryGetValue(name, out var actor)) return;
        actor.Leave();
        row.Remove(actor);
        LineUp();
    }

    public void HideCharacters()
    {
        foreach (var name in actors.Keys) HideCharacter(name);
    }

    /// <summary>Highlights the speaker; with null, everybody is lit.</summary>
    public void Light(StoryActor? speaker)
    {
        foreach (var actor in actors.Values) actor.IsInLight = speaker is null || actor == speaker;
    }

    /// <summary>In the order in which they came, from the left, as far apart as there is room.</summary>
    private void LineUp()
    {
        var step = row.Count < 3 ? 272 : 420f / (row.Count - 1);
        for (var i = 0; i < row.Count; i++) (row[i].Place, row[i].Scale) = ((i - (row.Count - 1) / 2f) * step, row.Count < 3 ? 1 : CrowdScale);
    }

    public void ShowDecoration(string name, SceneObject? template)
    {
        if (template.Exists() && !decorations.ContainsKey(name)) decorations[name] = template.Instantiate(Backdrop);
    }

    public void HideDecoration(string name)
    {
        if (!decorations.Remove(name, out var decoration)) return;
        // What is in the air may still fall.
        if (decoration.GetComponent<ParticleSystem>() is { } particles) particles.Stop();
        else decoration.Destroy();
    }

    public StoryActor? Find(string name) => actors.GetValueOrDefault(name) is { IsOnStage: true } actor ? actor : null;

    /// <summary>The place comes a little nearer, or goes back.</summary>
    public void ZoomBackground(float seconds, bool isNear) => zoom.Move(zoom.Value, isNear ? 1 : 0, seconds);

    public void Shake(float strength, float seconds)
    {
        shakeStrength = strength;
        shake.Move(1, 0, seconds);
    }

    protected internal override void Frame()
    {
        Change();
        zoom.Advance(Clock.Delta);
        shake.Advance(Clock.Delta);
        var time = (float)(Clock.Time % 1000);
        var trembling = new Vector3(MathF.Sin(time * 71), MathF.Sin(time * 97 + 1), 0) * (shakeStrength * shake.Value);
        var scale = (DriftScale + 0.015f * MathF.Sin(time * 0.21f)) * Maths.Lerp(1, ZoomedScale, zoom.Eased);
        Backdrop.Transform.LocalScale = new(scale, scale, 1);
        Backdrop.Transform.LocalPosition = new Vector3(7 * MathF.Sin(time * 0.17f), 4 * MathF.Sin(time * 0.13f), 0) + trembling;
        People.Transform.LocalPosition = trembling * -0.7f;
    }

    private void Change()
    {
        if (!change.IsMoving) return;
        change.Advance(Clock.Delta);
        if (NextBackground.Texture.Exists()) NextBackground.Alpha = change.Value;
        else Background.Alpha = 1 - change.Value;
        if (change.IsMoving) return;
        (Background.Texture, Background.Alpha) = (NextBackground.Texture, NextBackground.Texture.Exists() ? 1 : 0);
        NextBackground.Alpha = 0;
    }
}
