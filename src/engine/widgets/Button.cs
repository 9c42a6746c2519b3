namespace ONYR.Engine;

public enum ButtonState { Normal, Hovered, Pressed, Disabled }

/// <summary>
/// Something to tap. It looks different while a finger is on it and while it is disabled; its touch area has a switch of its own.
/// </summary>
public class Button : Component
{
    /// <summary>Seconds from one look to the next.</summary>
    private const float Duration = 0.08f;

    private static readonly Colour DisabledPicture = new(0.8f, 0.78f, 0.74f);

    private readonly Dictionary<Widget, Colour> greyed = [];
    private string? coveredSprite;
    private Colour? colour;
    private Vector3? restScale;
    private int drop;

    [Authored("onClick")] public Signal Clicked { get; set; } = new();

    /// <summary>Raised when a finger comes down on it, and when it is let go, whether that is a click or not.</summary>
    [Authored("onPress")] public Signal Pressed { get; set; } = new();
    [Authored("onRelease")] public Signal Released { get; set; } = new();

    /// <summary>The widget that shows the state; none stands for the one on the object.</summary>
    [Authored] public Widget? Target { get; set; }

    /// <summary>What a finger on it does to the colour of the target.</summary>
    [Authored] public Colour PressedTint { get; set; } = new(0.78f, 0.78f, 0.78f);

    /// <summary>Names of sprites for the states; those without one show the normal sprite.</summary>
    [Authored] public string? PressedSprite { get; set; }
    [Authored] public string? DisabledSprite { get; set; }

    /// <summary>The colour of captions that lie on it while it is disabled; pictures get darker. Clear leaves all alone.</summary>
    [Authored] public Colour DisabledCaption { get; set; } = Colour.FromBytes(0x4E, 0x40, 0x2E);

    /// <summary>How far the caption on its object sinks with the pressed sprite.</summary>
    [Authored] public int PressedDrop { get; set; }

    /// <summary>Its size while a finger is on it; 1 for no change.</summary>
    [Authored] public float PressedScale { get; set; } = 0.97f;

    /// <summary>It opens a list and closes it again: whoever clicks twice by habit means it once.</summary>
    [Authored] public bool Toggles { get; set; }

    public ButtonState State { get; private set; }

    /// <summary>The colour of the target in the normal state.</summary>
    public Colour Colour
    {
        get => colour ?? Face?.Colour ?? Colour.White;
        set
        {
            colour = value;
            Tint(isInstant: true);
        }
    }

    /// <summary>The sprite that shows unless the state has one of its own.</summary>
    public string? NormalSprite
    {
        get => coveredSprite ?? (Face as Sprite)?.SpriteName;
        set
        {
            if (coveredSprite is not null) coveredSprite = value;
            else if (Face is Sprite sprite) sprite.SpriteName = value ?? "";
        }
    }

    private Widget? Face => Target.Exists() ? Target : GetComponent<Widget>();

    public void SetState(ButtonState state, bool isInstant = false)
    {
        var wasPressed = State == ButtonState.Pressed;
        State = state;
        ShowSprite();
        Tint(isInstant);
        Grow(isInstant);
        Drop(state == ButtonState.Pressed ? PressedDrop : 0);
        Ungrey();
        if (state == ButtonState.Disabled && DisabledCaption.A > 0) Grey(SceneObject);
        if (wasPressed != (state == ButtonState.Pressed)) (wasPressed ? Released : Pressed).Raise();
    }

    public override void OnClick() => Clicked.Raise();

    public override void OnDoubleClick()
    {
        if (Toggles) OnClick();
    }

    public override void OnPress(bool isDown)
    {
        if (IsActiveAndEnabled) SetState(isDown ? ButtonState.Pressed : ButtonState.Normal);
    }

    /// <summary>After a drag there is no click, and the button shows it.</summary>
    public override void OnDragStart() => OnPress(false);

    public override void OnHover(bool isOver)
    {
        if (State != ButtonState.Pressed) SetState(isOver ? ButtonState.Hovered : ButtonState.Normal);
    }

    protected internal override void Created()
    {
        colour ??= Face?.Colour;
        if (!Enabled) SetState(ButtonState.Disabled, isInstant: true);
    }

    protected internal override void OnEnabled()
    {
        if (State != ButtonState.Normal) SetState(ButtonState.Normal, isInstant: true);
    }

    protected internal override void OnDisabled()
    {
        World.State<TouchEvents>().Release(SceneObject);
        SetState(Enabled ? ButtonState.Normal : ButtonState.Disabled, isInstant: true);
    }

    private void ShowSprite()
    {
        if (Face is not Sprite sprite) return;
        var own = State switch
        {
            ButtonState.Pressed => PressedSprite,
            ButtonState.Disabled => DisabledSprite,
            _ => null,
        };
        if (own is not null)
        {
            coveredSprite ??= sprite.SpriteName;
            sprite.SpriteName = own;
        }
        else if (coveredSprite is not null) (sprite.SpriteName, coveredSprite) = (coveredSprite, null);
    }

    private void Tint(bool isInstant)
    {
        if (Face is not { } face) return;
        var wanted = State == ButtonState.Pressed ? Colour * PressedTint : Colour;
        var tween = face.GetComponent<TweenColour>();
        if (isInstant)
        {
            if (tween is not null) tween.Enabled = false;
            face.Colour = wanted;
        }
        else if (face.Colour != wanted || tween is { Enabled: true })
            Tween<Colour>.Begin<TweenColour>(face.SceneObject, Duration, wanted).IgnoresTimeScale = true;
    }

    private void Grow(bool isInstant)
    {
        var tween = GetComponent<TweenScale>();
        var isMoving = tween is { Enabled: true };
        if (State == ButtonState.Pressed)
        {
            if (PressedScale == 1) return;
            restScale ??= isMoving ? tween!.To : Transform.LocalScale;
            Tween<Vector3>.Begin<TweenScale>(SceneObject, Duration, restScale!.Value * PressedScale).IgnoresTimeScale = true;
        }
        else if (restScale is { } rest)
        {
            if (isInstant)
            {
                if (isMoving) tween!.Enabled = false;
                Transform.LocalScale = rest;
            }
            else Tween<Vector3>.Begin<TweenScale>(SceneObject, Duration, rest).IgnoresTimeScale = true;
            restScale = null;
        }
    }

    private void Drop(int to)
    {
        if (to == drop || GetComponent<Label>() is not { Inset: { } inset } caption) return;
        caption.Inset = inset with { Bottom = inset.Bottom - to + drop, Top = inset.Top + to - drop };
        drop = to;
    }

    private void Grey(SceneObject at)
    {
        foreach (var component in at.Components)
        {
            if (component is not Widget widget || widget == Face) continue;
            greyed[widget] = widget.Colour;
            widget.Colour = widget is Label ? DisabledCaption : widget.Colour * DisabledPicture;
        }
        foreach (var child in at.Children) Grey(child);
    }

    private void Ungrey()
    {
        foreach (var (widget, before) in greyed) if (widget.Exists()) widget.Colour = before;
        greyed.Clear();
    }
}
