namespace ONYR.Engine;

public enum ScrollMovement { Vertical, Horizontal, Both }

public enum DragEffect
{
    /// <summary>Runs on after a drag, and comes back when it went too far.</summary>
    MomentumAndSpring,
    /// <summary>Runs on, and stops at the ends.</summary>
    Momentum,
}

/// <summary>
/// Moves what lies below its panel under the panel's clip region: by drags, wheel, scroll bars and code.
/// Touched objects below it pass their drags to it by themselves, and the gaps between them can be dragged too.
/// </summary>
public class ScrollView : Component
{
    private const float UsualMomentum = 35;

    /// <summary>Layout units a second below which it stands.</summary>
    private const float RestSpeed = 15;

    /// <summary>The same from which on rows run past too fast to be aimed at.</summary>
    private const float BlurSpeed = 300;

    /// <summary>Layout units that a hand may move while it lets go.</summary>
    private const float Trembling = 12;

    /// <summary>Of the spring that brings content back, as <see cref="CentreOnChild.Strength"/>.</summary>
    private const float BackStrength = 13;

    /// <summary>Layout units over which content fades at an edge behind which it goes on.</summary>
    private const float MostFade = 28;

    private readonly ScrollSpring spring = new();
    private readonly WheelSteps wheelSteps = new();
    private readonly DragSpeed dragSpeed = new();
    private int fingers;

    /// <summary>The finger has caught it on its way: it has to settle anew, as after a drag.</summary>
    private bool wasMoving;
    private bool hasShownBars;

    [Authored] public ScrollMovement Movement { get; set; }
    [Authored] public DragEffect Effect { get; set; }

    /// <summary>How far it runs on after a drag; at 35 it starts as fast as the finger was.</summary>
    [Authored] public float MomentumAmount { get; set; } = UsualMomentum;

    /// <summary>How soon it comes to rest: at 9 in about a second, at 18 in half of one.</summary>
    [Authored] public float Dampening { get; set; } = 9;

    /// <summary>Layout units for each step of the wheel.</summary>
    [Authored] public float WheelStep { get; set; } = 120;

    /// <summary>Stays where it is while all of its content shows.</summary>
    [Authored] public bool RestsWhenItFits { get; set; } = true;

    /// <summary>Where it starts, and where content lies that is smaller than the view.</summary>
    [Authored] public Pivot ContentPivot { get; set; } = Pivot.TopLeft;

    /// <summary>Content that is smaller than the view lies in its middle, wherever larger content starts.</summary>
    [Authored] public bool CentresWhatFits { get; set; }

    [Authored] public ProgressBar? HorizontalBar { get; set => field = Connect(field, value); }
    [Authored] public ProgressBar? VerticalBar { get; set => field = Connect(field, value); }

    /// <summary>Raised whenever the content has moved.</summary>
    public Signal Moved { get; } = new();
    public Signal DragStarted { get; } = new();

    /// <summary>Raised when a drag ends; momentum may still move the content.</summary>
    public Signal DragFinished { get; } = new();

    /// <summary>Raised in each frame in which momentum moves the content.</summary>
    public Signal MomentumMoved { get; } = new();

    public Panel Panel => GetComponent<Panel>() ?? SceneObject.AddComponent<Panel>();
    public bool MovesHorizontally => Movement != ScrollMovement.Vertical;
    public bool MovesVertically => Movement != ScrollMovement.Horizontal;
    public bool IsDragging { get; private set; }
    public bool IsSpringing => spring.IsOn;

    /// <summary>The speed at which the content coasts, in layout units a second.</summary>
    public Vector2 Momentum { get; set; }

    internal RecyclingList? List { get; set; }
    internal CentreOnChild? Centring { get; set; }

    /// <summary>What the content covers, around the panel's position; a recycling list counts with its whole length.</summary>
    public Rect ContentBounds
    {
        get
        {
            var bounds = WidgetBounds.Of(SceneObject, Transform) ?? Rect.Around(Panel.View.Centre, Vector2.Zero);
            return List?.WholeLength(Transform) is { } whole ? bounds.Around(whole) : bounds;
        }
    }

    public bool IsLargerThanView
    {
        get
        {
            var (content, view) = (ContentBounds, Panel.View);
            return MovesHorizontally && content.Width > view.Width + 0.5f || MovesVertically && content.Height > view.Height + 0.5f;
        }
    }

    public bool MayMove => !RestsWhenItFits || IsEndless || IsLargerThanView;

    /// <summary>A finger that comes down now only means to stop it.</summary>
    internal bool RunsPast => Momentum.Length() > BlurSpeed;

    private bool RunsOn => Momentum.LengthSquared() > 0;
    private bool IsEndless => List is { IsEndless: true };

    /// <summary>Where it stands: 0 shows the left and top end, 1 the right and bottom end.</summary>
    public Vector2 Position
    {
        get => Fit.Position;
        set
        {
            StopMoving();
            Move(Fit.WayTo(value));
        }
    }

    /// <summary>Back to where it starts, at rest.</summary>
    [Callable]
    public void ResetPosition()
    {
        var start = ContentPivot.Factor();
        Position = new(start.X, 1 - start.Y);
        UpdateBars();
    }

    /// <summary>Moves the content in its own units, along the directions that it may go.</summary>
    public void Move(Vector2 by)
    {
        if (!MovesHorizontally) by.X = 0;
        if (!MovesVertically) by.Y = 0;
        if (by.LengthSquared() == 0) return;
        Transform.LocalPosition += new Vector3(by, 0) * Transform.LocalScale;
        Panel.ClipOffset -= by;
        UpdateBars();
        Moved.Raise();
    }

    /// <summary>Scrolls smoothly to a local position of the panel.</summary>
    public void SpringTo(Vector2 localPosition, float strength = BackStrength, Action? finished = null)
    {
        Momentum = Vector2.Zero;
        spring.Start(localPosition, strength, finished);
    }

    /// <summary>Jumps to the end of a smooth scroll.</summary>
    public void FinishSpring()
    {
        if (spring.IsOn) Follow(spring.End());
    }

    /// <summary>Stops momentum and smooth scrolling at once.</summary>
    public void StopMoving()
    {
        Momentum = Vector2.Zero;
        spring.Stop();
    }

    /// <summary>Brings the content back into the view when it went too far.</summary>
    public void KeepWithinView(bool isInstant)
    {
        var way = WayBack();
        if (way.Length() < 0.1f) return;
        if (isInstant)
        {
            StopMoving();
            Move(way);
        }
        else SpringTo(Place + way * Scale);
    }

    /// <summary>A finger came down on the content or left it.</summary>
    public void Press(bool isDown)
    {
        if (isDown)
        {
            wasMoving = fingers++ == 0 && (IsSpringing || RunsOn);
            StopMoving();
            dragSpeed.Start();
            return;
        }
        if (fingers == 0 || --fingers > 0) return;
        var hasMoved = IsDragging || wasMoving;
        IsDragging = wasMoving = false;
        Momentum = dragSpeed.End(Clock.UnscaledDelta, Trembling) * MomentumAmount / UsualMomentum;
        if (hasMoved) DragFinished.Raise();
        if (!IsSpringing && Momentum.Length() < RestSpeed) KeepWithinView(isInstant: Effect != DragEffect.MomentumAndSpring);
    }

    /// <summary>The finger moved, in pixels of the game's screen.</summary>
    public void Drag(Vector2 movement)
    {
        if (fingers == 0 || !MayMove) return;
        if (!IsDragging)
        {
            IsDragging = true;
            DragStarted.Raise();
        }
        var by = movement / PixelsPerUnit;
        if (Effect == DragEffect.MomentumAndSpring && WayBack().Length() > 0.1f) by *= 0.5f;
        dragSpeed.Add(by);
        Move(by);
        if (Effect != DragEffect.MomentumAndSpring) Move(WayBack());
    }

    /// <summary>Turns of the wheel; away from the player shows what lies above, or to the left.</summary>
    public void Scroll(float steps, bool isSideways = false)
    {
        if (!MayMove) return;
        if (Centring is not null)
        {
            if (wheelSteps.Take(steps) is not 0 and var step && !IsSpringing) Centring.Step(-step);
            return;
        }
        var way = MovesVertically && !isSideways ? new Vector2(0, -steps * WheelStep) : new Vector2(steps * WheelStep, 0);
        var target = (spring.IsOn ? (spring.Target - Place) / Scale : Vector2.Zero) + way;
        SpringTo(Place + (target + WayBack(target)) * Scale);
    }

    /// <summary>Shows where it stands: in the scroll bars, without their change events, and by fading where content goes on.</summary>
    public void UpdateBars()
    {
        hasShownBars = true;
        if (MovesVertically)
        {
            var (content, view) = (ContentBounds, Panel.View);
            Panel.Fades = Vector2.Clamp(new(content.Top - view.Top, view.Y - content.Y), Vector2.Zero, new(MostFade));
        }
        if (HorizontalBar is null && VerticalBar is null) return;
        var (position, part) = (Position, Panel.View.Size / Vector2.Max(ContentBounds.Size, Vector2.One));
        HorizontalBar?.Show(position.X, part.X);
        VerticalBar?.Show(position.Y, part.Y);
    }

    protected internal override void Created()
    {
        if (GetComponent<TouchArea>() is null) SceneObject.AddComponent<TouchArea>();
    }

    protected internal override void OnDisabled()
    {
        IsDragging = false;
        fingers = 0;
        FinishSpring();
        StopMoving();
    }

    protected internal override void Animate()
    {
        var seconds = Clock.UnscaledDelta;
        if (!hasShownBars) UpdateBars();
        if (fingers > 0) dragSpeed.Advance(seconds);
        else if (spring.IsOn) Follow(spring.Advance(Place, seconds));
        else if (RunsOn) RunOn(seconds);
    }

    private void RunOn(float seconds)
    {
        Move(Momentum * seconds);
        MomentumMoved.Raise();
        var isOutside = WayBack().Length() > 0.1f;
        Momentum *= MathF.Exp(-(isOutside ? 10 : 1) * Dampening / 3 * seconds);
        if (isOutside && Effect == DragEffect.Momentum) KeepWithinView(isInstant: true);
        else if (Momentum.Length() < (isOutside ? 10 : 1) * RestSpeed)
        {
            Momentum = Vector2.Zero;
            if (!IsSpringing) KeepWithinView(isInstant: false);
        }
    }

    private void Follow((Vector2 Place, Action? Finished) step)
    {
        Move((step.Place - Place) / Scale);
        if (step.Finished is { } finished) World.Guard(finished);
    }

    private Vector2 Place => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);
    private Vector2 Scale => new(Transform.LocalScale.X, Transform.LocalScale.Y);

    private float PixelsPerUnit => GameScreen.Height / 2f * MathF.Abs(Transform.WorldScale.Y) is > 0 and var found ? found : 1;

    private ScrollFit Fit => new(ContentBounds, Panel.View, (CentresWhatFits ? Pivot.Center : ContentPivot).Factor());

    /// <summary>
    /// How the content must move to fill the view again, once it has gone some way. Centring and endless lists go where they like.
    /// </summary>
    private Vector2 WayBack(Vector2 gone = default) =>
        IsEndless || Centring is not null
            ? Vector2.Zero : Fit.WayBack(gone) * new Vector2(MovesHorizontally ? 1 : 0, MovesVertically ? 1 : 0);

    private ProgressBar? Connect(ProgressBar? before, ProgressBar? bar)
    {
        if (before is not null) before.Turned -= FollowBars;
        if (bar is not null) bar.Turned += FollowBars;
        return bar;
    }

    private void FollowBars() => Position = new(HorizontalBar?.Value ?? Position.X, VerticalBar?.Value ?? Position.Y);
}
