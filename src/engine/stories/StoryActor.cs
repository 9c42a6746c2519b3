namespace ONYR.Engine;

/// <summary>Somebody on a story's stage, who comes and goes, changes looks, makes gestures and moves the lips.</summary>
public sealed class StoryActor : Component
{
    public const float MoveSeconds = 0.35f;

    private const float AsideLight = 0.62f;

    /// <summary>How far beside its place somebody appears, in layout units.</summary>
    private const float EnterFrom = 90;
    private const int FaceTrack = 1, GestureTrack = 2;

    private string look = "normal";
    private (string Look, bool IsTalking) face;
    private float place, presence, light = 1, scale = 1, leaving = MoveSeconds;

    [Authored] public SkeletonFigure? Figure { get; set; }

    /// <summary>For somebody who is drawn in one piece: below it lies a picture for each look.</summary>
    [Authored] public SceneObject? Looks { get; set; }

    /// <summary>Has a place of its own and makes no others move.</summary>
    [Authored] public bool StandsApart { get; set; }

    public bool IsOnStage { get; private set; }

    /// <summary>Whoever speaks stands in the light.</summary>
    public bool IsInLight { get; set; } = true;
    public bool IsTalking { get; set; }

    /// <summary>Among the figures, those with a higher order stand in front.</summary>
    public int Order { get; set; }
    public StoryMotion Motion { get; } = new();

    /// <summary>Where the actor goes, from the middle to the right. People look towards the middle.</summary>
    public float Place { get => Motion.Centre.X; set => Motion.Centre = new(value, 0); }

    /// <summary>Smaller where many stand.</summary>
    public float Scale { get; set; } = 1;

    // Whoever stands in the middle looks to the right, like those at the left.
    private int Side => Place > 1 ? 1 : -1;

    public void Enter(string newLook)
    {
        if (!IsOnStage)
        {
            SceneObject.SetActive(true);
            if (presence <= 0) (place, scale) = (Place + EnterFrom * Side, Scale);
            Motion.Reset();
            IsOnStage = true;
        }
        if (newLook.Length > 0) look = newLook;
    }

    /// <summary>A gesture lies over the breathing and ends by itself.</summary>
    public void Play(string gesture)
    {
        if (!Figure.Exists()) return;
        if (Figure.Has(gesture)) Figure.Play(gesture, GestureTrack, loop: false).Completed.Add(() => Figure.StopTrack(GestureTrack));
        else Log.Warning($"{SceneObject.Name} can't \"{gesture}\".");
    }

    public void Leave(float seconds) => (IsOnStage, IsTalking, leaving) = (false, false, MathF.Max(seconds, 0.001f));

    protected internal override void Animate()
    {
        Motion.Advance(Clock.Delta);
        presence = Maths.MoveTowards(presence, IsOnStage ? 1 : 0, Clock.Delta / (IsOnStage ? MoveSeconds : leaving));
        light = Maths.MoveTowards(light, IsInLight ? 1 : AsideLight, Clock.Delta / MoveSeconds);
        // The last part of a way is the slowest.
        var step = 1 - MathF.Exp(-Clock.Delta * 9);
        (place, scale) = (Maths.Lerp(place, Place, step), Maths.Lerp(scale, Scale, step));
        var size = Motion.Scale * scale * Maths.Lerp(0.96f, 1, (light - AsideLight) / (1 - AsideLight));
        Transform.LocalPosition = new(Motion.Offset + new Vector2(place, 0), 0);
        Transform.LocalScale = new(size.X * (StandsApart ? 1 : -Side), size.Y, 1);
        if (Figure.Exists()) Pose(Figure);
        else Colour();
        if (presence <= 0 && !IsOnStage) SceneObject.SetActive(false);
    }

    private void Pose(SkeletonFigure figure)
    {
        figure.Tint = SkeletonFigure.Neutral * new Colour(light, light, light, presence);
        figure.SortingOrder = Order;
        if (face == (look, IsTalking)) return;
        face = (look, IsTalking);
        var wanted = IsTalking ? look + "_talk" : look;
        if (figure.Has(wanted)) figure.Play(wanted, FaceTrack, loop: true);
    }

    private void Colour()
    {
        foreach (var picture in Looks!.Children)
        {
            picture.SetActive(picture.Name == look);
            if (picture.ActiveSelf && picture.GetComponent<Widget>() is { } widget)
                widget.Colour = new Colour(light, light, light, presence);
        }
    }
}
