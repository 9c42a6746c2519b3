namespace Engine.Extensions;

/// <summary>The engine's widgets behind one call of a GUI pass: a plain ground, and what the kind adds to it.</summary>
internal abstract class GUIControl
{
    protected const int Padding = 6;

    private bool wasUsed;

    public SceneObject Object { get; private set; } = null!;
    protected Box Ground { get; private set; } = null!;

    /// <summary>Objects are called like their kind and their number in it, so that a script can name them.</summary>
    public void Make(SceneObject parent, int number)
    {
        Object = Child(parent, GetType().Name["GUI".Length..] + number);
        Object.SetActive(false);
        Ground = Object.AddComponent<Box>();
        Build();
    }

    public virtual void SetDepth(int depth) => Ground.Depth = depth;

    public void Hide()
    {
        wasUsed = false;
        Object.SetActive(false);
    }

    /// <summary>Whether somebody has pressed, typed or dragged since the last pass.</summary>
    public bool TakeUse()
    {
        (var was, wasUsed) = (wasUsed, false);
        return was;
    }

    protected abstract void Build();
    protected void Use() => wasUsed = true;

    /// <summary>The rectangle counts from the top left, downwards.</summary>
    protected void Place(Rect rect)
    {
        Move(Object, new(rect.Centre.X, -rect.Centre.Y));
        Ground.SetSize(rect.Size);
    }

    protected static void Move(SceneObject thing, Vector2 to)
    {
        if (!Maths.Same(thing.Transform.LocalPosition, new Vector3(to, 0))) thing.Transform.LocalPosition = new(to, 0);
    }

    protected static SceneObject Child(SceneObject parent, string name) => new(name, parent) { Layer = parent.Layer };
}

/// <summary>A label or a box. Its text gets smaller rather than being cut.</summary>
internal class GUIText : GUIControl
{
    private Label label = null!;
    private TouchArea area = null!;

    public override void SetDepth(int depth) => (Ground.Depth, label.Depth) = (depth, depth + 1);

    public void Show(Rect rect, string text, in GUIStyle style, bool takesTouches = false)
    {
        Ground.Colour = style.Background;
        Describe(rect, text, style, takesTouches);
    }

    protected void Describe(Rect rect, string text, in GUIStyle style, bool takesTouches)
    {
        Place(rect);
        area.Enabled = takesTouches;
        (label.Text, label.Size, label.Colour, label.HasMarks) = (text, style.FontSize, style.TextColour, style.RichText);
        label.Pivot = style.Alignment;
        var side = Math.Min(Padding, rect.Width / 12);
        var inset = new Border((int)side, 0, (int)side, style.Alignment == Pivot.Top && rect.Height > 2 * style.FontSize ? Padding : 0);
        if (label.Inset != inset) label.Inset = inset;
    }

    protected override void Build()
    {
        label = Object.AddComponent<Label>();
        label.Fit = LabelFit.Shrink;
        area = Object.AddComponent<TouchArea>();
    }
}

/// <summary>A button. Its object is called like its text.</summary>
internal sealed class GUIButton : GUIText
{
    private static readonly Colour Off = Colour.FromBytes(0x3A, 0x37, 0x42), OffText = Colour.FromBytes(0x9A, 0x95, 0xA3);

    private Button button = null!;

    public void Offer(Rect rect, string text, GUIStyle style, bool isEnabled)
    {
        if (!isEnabled) style = style with { Background = Off, TextColour = OffText };
        if (button.Colour != style.Background) button.Colour = style.Background;
        Object.Name = text;
        Describe(rect, text, style, takesTouches: true);
    }

    protected override void Build()
    {
        base.Build();
        button = Object.AddComponent<Button>();
        button.Clicked.Add(Use);
    }
}

/// <summary>A text field. While it has the focus it keeps what was typed, whatever the caller makes of that.</summary>
internal sealed class GUIField : GUIControl
{
    private TextInput input = null!;

    public string Text => input.Value;

    public override void SetDepth(int depth) => (Ground.Depth, input.Label.Depth) = (depth, depth + 1);

    public void Show(Rect rect, string text, int maxLength, in GUIStyle style, bool isTyped)
    {
        var isResized = Ground.Width != (int)MathF.Round(rect.Width);
        Place(rect);
        (Ground.Colour, input.Label.Colour, input.Label.Size) = (style.Background, style.TextColour, style.FontSize);
        input.CharacterLimit = maxLength;
        if (!isTyped && !input.IsSelected && (isResized || input.Value != text)) input.SetSilently(text);
    }

    protected override void Build()
    {
        Object.AddComponent<TouchArea>();
        input = Object.AddComponent<TextInput>();
        (input.Label, input.Margin) = (Child(Object, "Text").AddComponent<Label>(), Padding);
        input.Label.Pivot = Pivot.Left;
        input.Changed.Add((string _) => Use());
        input.Submitted.Add((string _) => input.Deselect());
    }
}

/// <summary>A horizontal slider.</summary>
internal sealed class GUISlider : GUIControl
{
    private Slider slider = null!;
    private Box knob = null!;
    private TouchArea area = null!;

    public float Part => slider.Value;

    public override void SetDepth(int depth) => (Ground.Depth, knob.Depth) = (depth, depth + 1);

    public void Show(Rect rect, float part, in GUIStyle rail, in GUIStyle thumb)
    {
        var size = new Vector2(rect.Width - thumb.FixedWidth, Padding);
        Place(Rect.Around(rect.Centre, size));
        (Ground.Colour, knob.Colour, area.Size) = (rail.Background, thumb.Background, rect.Size);
        knob.SetSize(new(thumb.FixedWidth, thumb.FixedHeight));
        slider.SetSilently(part);
        Move(knob.SceneObject, new((slider.Value - 0.5f) * size.X, 0));
    }

    protected override void Build()
    {
        area = Object.AddComponent<TouchArea>();
        knob = Child(Object, "Thumb").AddComponent<Box>();
        slider = Object.AddComponent<Slider>();
        slider.Changed.Add((float _) => Use());
    }
}

/// <summary>A vertical scroll view with a surface of its own.</summary>
internal sealed class GUIScroll : GUIControl
{
    private ScrollView view = null!;
    private UIWidget extent = null!;
    private Box rail = null!, bar = null!;
    private float told;

    public GUISurface Inside { get; private set; } = null!;

    public override void SetDepth(int depth) => (Ground.Depth, rail.Depth, bar.Depth) = (depth, depth + 1, depth + 2);

    /// <summary>Goes to the position if the caller has changed it, and returns how far it is scrolled.</summary>
    public float Show(Rect rect, float position, float barWidth, GUISkin skin)
    {
        Place(rect);
        view.Panel.ClipSize = rect.Size;
        view.Panel.Depth = Object.GetComponentInParent<Panel>()!.Depth + 1;
        Move(Inside.Root, new(-rect.Width / 2, rect.Height / 2));
        Move(rail.SceneObject, new((rect.Width - barWidth) / 2, 0));
        rail.SetSize(new(barWidth, rect.Height));
        (bar.Width, bar.Colour) = ((int)barWidth, skin.Accent);
        if (position != told)
        {
            view.StopMoving();
            view.Move(new(0, position - view.Transform.LocalPosition.Y));
        }
        return told = view.Transform.LocalPosition.Y;
    }

    public void Close(float contentHeight)
    {
        var size = new Vector2(Ground.Width, MathF.Round(Math.Max(1, contentHeight)));
        if (extent.Width == size.X && extent.Height == size.Y) return;
        extent.SetSize(size);
        view.KeepWithinView(isInstant: true);
        view.UpdateBars();
    }

    protected override void Build()
    {
        // Only its size counts. A clear colour would pass its alpha on to all that is inside.
        Ground.Enabled = false;
        view = Child(Object, "View").AddComponent<ScrollView>();
        view.Effect = DragEffect.Momentum;
        Inside = new(Child(view.SceneObject, "Content"));
        extent = Inside.Root.AddComponent<UIWidget>();
        extent.Pivot = Pivot.TopLeft;
        // In front of the view, which would take its touches.
        var front = Child(Object, "Front");
        front.AddComponent<Panel>().Depth = Object.GetComponentInParent<Panel>()!.Depth + 2;
        rail = Child(front, "Rail").AddComponent<Box>();
        rail.Colour = Palette.SoftInk;
        rail.SceneObject.AddComponent<TouchArea>();
        bar = Child(rail.SceneObject, "Bar").AddComponent<Box>();
        var scrollBar = rail.SceneObject.AddComponent<ScrollBar>();
        (scrollBar.Bar, scrollBar.IsVertical, view.VerticalBar) = (bar, true, scrollBar);
    }
}
