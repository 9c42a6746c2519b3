namespace ONYR.Engine;

/// <summary>What a story is seen on: a place that changes softly and never stands quite still, and the people before it.</summary>
public sealed class StoryStage : Component
{
    /// <summary>The names by which tweens know the place's picture, and the layer that holds it and its decorations.</summary>
    public const string BackgroundName = "BG", BackgroundLayerName = "Bg Default";

    /// <summary>Places are painted 540 wide and shown 640 wide.</summary>
    public const float PixelsToUnits = 540f / 640;

    /// <summary>The order of a figure that nobody has brought to the front.</summary>
    public const int CharacterOrder = 0;

    private const float DriftScale = 1.05f, CrowdScale = 0.84f;

    private readonly Dictionary<string, StoryActor> actors = [];
    private readonly Dictionary<string, SceneObject> decorations = [];
    private readonly List<(string Name, StoryPicture Picture)> pictures = [];
    private readonly List<StoryActor> row = [];
    private readonly LinearValue change = new(), shake = new();
    private readonly StoryMotion picture = new(), layer = new();
    private float shakeStrength;

    /// <summary>Holds the backgrounds; it drifts.</summary>
    [Authored] public SceneObject Backdrop { get; set; } = null!;
    [Authored] public TextureWidget Background { get; set; } = null!;

    /// <summary>Lies before the background and fades in over it.</summary>
    [Authored] public TextureWidget NextBackground { get; set; } = null!;
    [Authored] public SceneObject People { get; set; } = null!;

    /// <summary>Holds the pictures that lie before the people.</summary>
    [Authored] public SceneObject Pictures { get; set; } = null!;

    public bool IsChanging { get; private set; }

    /// <summary>The labels of the event pictures that have been shown, for a gallery. No menu has one yet.</summary>
    public HashSet<string> Gallery { get; } = [];
    public IEnumerable<StoryActor> Actors => actors.Values.Where(actor => actor.IsOnStage);

    protected internal override void Created() => Background.Alpha = NextBackground.Alpha = 0;

    /// <summary>Cross-fades to a background, or with null fades it out. The row gives the place and the seconds.</summary>
    public void ShowBackground(StorySprite? sprite, StoryRow row)
    {
        (NextBackground.Texture, NextBackground.Alpha, IsChanging) = (sprite?.Texture, 0, true);
        if (sprite is not null) (NextBackground.Pivot, NextBackground.Size) = (sprite.Pivot, sprite.Size);
        picture.Put(row.Number("Arg4"), row.Number("Arg5"));
        change.Move(0, 1, row.Number("Arg6", 0.2f));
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

    public void HideCharacter(string name, float seconds = StoryActor.MoveSeconds)
    {
        if (!actors.TryGetValue(name, out var actor)) return;
        actor.Leave(seconds);
        row.Remove(actor);
        LineUp();
    }

    public void HideCharacters(float seconds = StoryActor.MoveSeconds)
    {
        foreach (var name in actors.Keys) HideCharacter(name, seconds);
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
        for (var i = 0; i < row.Count; i++)
            (row[i].Place, row[i].Scale) = ((i - (row.Count - 1) / 2f) * step, row.Count < 3 ? 1 : CrowdScale);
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

    /// <summary>Shows a picture, or moves the one that is there already. The row gives the place and the seconds.</summary>
    public void ShowPicture(string name, StorySprite? sprite, StoryRow row)
    {
        if (PictureOf(name) is not { } picture)
        {
            if (sprite is null) return;
            pictures.Add((name, picture = new(name, Pictures, sprite)));
        }
        picture.Show(row.Number("Arg4"), row.Number("Arg5"), row.Number("Arg6", 0.2f));
    }

    /// <summary>Takes a picture away; without a name, all of them.</summary>
    public void HidePicture(string name, float seconds)
    {
        foreach (var (shown, picture) in pictures)
            if (name.Length == 0 || shown == name) picture.Hide(seconds);
    }

    private StoryPicture? PictureOf(string name) => pictures.Find(one => one.Name == name && one.Picture.IsShown).Picture;

    public StoryActor? Find(string name) => actors.GetValueOrDefault(name) is { IsOnStage: true } actor ? actor : null;

    /// <summary>What moves the thing of that name; none when nothing on the stage is called so.</summary>
    public StoryMotion? MotionOf(string name) => name switch
    {
        BackgroundLayerName => layer,
        BackgroundName => Background.Texture.Exists() ? picture : null,
        _ => Find(name) is StoryActor actor ? actor.Motion : PictureOf(name)?.Motion,
    };

    public void Shake(float strength, float seconds)
    {
        shakeStrength = strength;
        shake.Move(1, 0, seconds);
    }

    protected internal override void Frame()
    {
        Change();
        picture.Advance(Clock.Delta);
        layer.Advance(Clock.Delta);
        shake.Advance(Clock.Delta);
        for (var i = pictures.Count - 1; i >= 0; i--)
            if (!pictures[i].Picture.Advance(Clock.Delta)) pictures.RemoveAt(i);
        var trembling = new Vector3(Wave(71), Wave(97, 1), 0) * (shakeStrength * shake.Value);
        var scale = (DriftScale + 0.015f * Wave(0.21)) * layer.Scale;
        Backdrop.Transform.LocalScale = new(scale, 1);
        Backdrop.Transform.LocalPosition = new Vector3(7 * Wave(0.17), 4 * Wave(0.13), 0) + trembling;
        Background.Transform.LocalScale = NextBackground.Transform.LocalScale = new(picture.Scale, 1);
        Background.Transform.LocalPosition = NextBackground.Transform.LocalPosition = new(picture.Offset, 0);
        People.Transform.LocalPosition = trembling * -0.7f;
    }

    private static float Wave(double speed, double start = 0) => (float)Math.Sin(Clock.Time * speed + start);

    private void Change()
    {
        if (!IsChanging) return;
        change.Advance(Clock.Delta);
        if (NextBackground.Texture.Exists()) NextBackground.Alpha = change.Value;
        else Background.Alpha = 1 - change.Value;
        if (change.IsMoving) return;
        (Background.Texture, Background.Alpha) = (NextBackground.Texture, NextBackground.Texture.Exists() ? 1 : 0);
        (Background.Pivot, Background.Size) = (NextBackground.Pivot, NextBackground.Size);
        (NextBackground.Alpha, IsChanging) = (0, false);
    }
}
