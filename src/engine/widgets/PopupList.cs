namespace ONYR.Engine;

/// <summary>
/// Lets the player choose one of several texts from a list that opens below it. Only one list of a world is open at a time.
/// Subclasses may give the open list another look.
/// </summary>
public class PopupList : Component
{
    private sealed class Opened { public PopupList? List; }

    private const int ListDepth = 500;

    /// <summary>The child of an item that shows while a finger is on it.</summary>
    protected const string Highlight = "Highlight";

    private string value = "";

    [Authored] public List<string> Items { get; set; } = [];

    /// <summary>The chosen text. Setting it raises <see cref="Changed"/>; see <see cref="SetSilently"/>.</summary>
    [Authored]
    public string Value
    {
        get => value;
        set
        {
            if (this.value == value) return;
            SetSilently(value);
            if (IsCreated) Changed.Raise(value);
        }
    }

    /// <summary>Shows the chosen text.</summary>
    [Authored] public Label? Caption { get; set; }

    /// <summary>The look of the open list.</summary>
    [Authored] public Atlas? Atlas { get; set; }
    [Authored] public string BackgroundSprite { get; set; } = "";
    [Authored] public string HighlightSprite { get; set; } = "";
    [Authored] public Font? Font { get; set; }
    [Authored] public int FontSize { get; set; } = 22;

    /// <summary>Layout units around the items, and from one to the next.</summary>
    [Authored] public float Padding { get; set; } = 8;
    [Authored] public float ItemHeight { get; set; } = 56;

    /// <summary>Whether the list unfolds.</summary>
    public bool IsAnimated { get; set; } = true;
    [Authored("onChange")] public Signal<string> Changed { get; set; } = new();

    /// <summary>The list that is open, if any.</summary>
    public static PopupList? Current => World.State<Opened>().List is { } list && list.Exists() ? list : null;

    public bool IsOpen => DropDown.Exists();

    /// <summary>The open drop-down; null while it is closed.</summary>
    protected SceneObject? DropDown { get; private set; }
    protected Sprite? Background { get; private set; }

    /// <summary>One for each item, in their order.</summary>
    protected List<Label> Labels { get; } = [];

    /// <summary>How long a closed list stays to be seen.</summary>
    protected float CloseSeconds { get; set; }

    public void SetSilently(string to)
    {
        value = to;
        if (Caption.Exists()) Caption.Text = to;
    }

    public void AddItem(string item) => Items.Add(item);

    public void Clear()
    {
        CloseSelf();
        Items.Clear();
    }

    public override void OnClick()
    {
        if (IsOpen) CloseSelf();
        else Show();
    }

    /// <summary>Whoever clicks twice by habit means it once.</summary>
    public override void OnDoubleClick() => OnClick();

    public override void OnSelect(bool isSelected)
    {
        if (!isSelected && IsOpen && !IsWithin(Selection.Object)) CloseSelf();
    }

    /// <summary>Opens the list below the widget on the object.</summary>
    public virtual void Show()
    {
        if (IsOpen || Items.Count == 0 || !IsActiveAndEnabled) return;
        Current?.CloseSelf();
        World.State<Opened>().List = this;
        var field = GetComponent<Widget>()?.LocalRect ?? default;
        DropDown = Make("Drop-down", SceneObject, new(field.X, field.Y));
        // In front of everything in the panel that it lies in.
        DropDown.AddComponent<Panel>().Depth = (GetComponentInParent<Panel>()?.Depth ?? 0) + ListDepth;
        var size = new Vector2(field.Width, Items.Count * ItemHeight + 2 * Padding);
        Background = MakeSprite("Background", DropDown, BackgroundSprite, Vector2.Zero, size);
        Background.SceneObject.AddComponent<TouchArea>();
        for (var i = 0; i < Items.Count; i++) MakeItem(i, size.X);
        if (!IsAnimated) return;
        Tween<Vector3>.Begin<TweenScale>(DropDown, 0.1f, Vector3.One).From = new(1, 0.01f, 1);
        DropDown.Transform.LocalScale = new(1, 0.01f, 1);
    }

    /// <summary>Closes the list, if it is open.</summary>
    public virtual void CloseSelf()
    {
        if (DropDown is not { } closing || !closing.Exists()) return;
        Labels.Clear();
        closing.Destroy(CloseSeconds);
        if (CloseSeconds <= 0) closing.SetActive(false);
        (DropDown, Background) = (null, null);
        if (Current == this) World.State<Opened>().List = null;
    }

    /// <summary>A finger came down on an item or left it.</summary>
    protected internal virtual void OnItemPress(SceneObject item, bool isDown)
    {
        if (item.Find(Highlight)?.GetComponent<Sprite>() is { } highlight) highlight.Alpha = isDown ? 1 : 0;
    }

    protected internal virtual void OnItemClick(SceneObject item)
    {
        var index = Labels.FindIndex(label => label.GetComponentInParent<PopupItem>()?.SceneObject == item);
        if (index < 0) return;
        var chosen = Items[index];
        CloseSelf();
        Value = chosen;
    }

    protected internal override void Created() => SetSilently(value);
    protected internal override void OnDisabled() => CloseSelf();

    private void MakeItem(int index, float width)
    {
        var item = Make(Items[index], DropDown!, new(0, -Padding - index * ItemHeight));
        var highlight = MakeSprite(Highlight, item, HighlightSprite, new(Padding, 0), new(width - 2 * Padding, ItemHeight));
        (highlight.Depth, highlight.Alpha) = (1, Items[index] == value ? 0.5f : 0);
        var label = Make("Label", item, new(2 * Padding + 8, -ItemHeight / 2)).AddComponent<Label>();
        (label.Pivot, label.Depth, label.Font, label.Size, label.Colour, label.HasMarks, label.Text) =
            (Pivot.Left, 2, Font, FontSize, Palette.Ink, false, Items[index]);
        Labels.Add(label);
        var area = item.AddComponent<TouchArea>();
        (area.Size, area.Centre) = (new(width, ItemHeight), new(width / 2, -ItemHeight / 2));
        item.AddComponent<PopupItem>().List = this;
    }

    private Sprite MakeSprite(string name, SceneObject parent, string sprite, Vector2 place, Vector2 size)
    {
        var made = Make(name, parent, place).AddComponent<Sprite>();
        (made.Pivot, made.Atlas, made.SpriteName) = (Pivot.TopLeft, Atlas, sprite);
        made.SetSize(size);
        return made;
    }

    private SceneObject Make(string name, SceneObject parent, Vector2 place)
    {
        var made = new SceneObject(name, parent) { Layer = SceneObject.Layer };
        made.Transform.LocalPosition = new(place, 0);
        return made;
    }

    private bool IsWithin(SceneObject? thing)
    {
        for (; thing is not null; thing = thing.Parent) if (thing == DropDown) return true;
        return false;
    }
}

/// <summary>Tells a pop-up list what happens to one of its items.</summary>
internal sealed class PopupItem : Component
{
    public PopupList List { get; set; } = null!;

    public override void OnPress(bool isDown) => List.OnItemPress(SceneObject, isDown);
    public override void OnClick() => List.OnItemClick(SceneObject);
}
