using ONYR.UI.Common.Parameters;

namespace Widget.Extensions;

/// <summary>
/// A drop-down list whose items are copies of a template, and which unrolls. Its owner hears of every opening and choice
/// and gives the copies their look.
/// </summary>
public sealed partial class UICustomPopupList : PopupList
{
    public const int NON_SELECTION = -1;

    /// <summary>The child of the template that takes the item's text.</summary>
    public const string LABEL_PLACE_HOLDER_NAME = "Value";

    private UIWidget[] views = [];
    private int nowSelection;

    /// <summary>Null for a list that is there at once.</summary>
    [Authored] public DropdownAnimationParameter? Parameter { get; set; }
    [Authored] public float DropdownHeightOffset { get; set; }
    /// <summary>Null for the plain look.</summary>
    [Authored] public UIWidget? LayoutSource { get; set; }
    [Authored] public bool IsEnableItemPress { get; set; } = true;
    [Authored] public bool IsEnableItemClick { get; set; } = true;

    /// <summary>Gets the copies in the order of the items, and the number of the chosen one.</summary>
    public Action<UIWidget[], int>? onUpdateView { get; set; }

    public void SetCustomViewSource(UIWidget customView) => LayoutSource = customView;
    public void SetSelectionNo(int selectionNo) => nowSelection = selectionNo;

    protected override void Created()
    {
        base.Created();
        Changed.Add(OnChange);
    }

    /// <summary>It unrolls in its own way.</summary>
    protected override void OnEnabled() => IsAnimated = false;

    public override void Show()
    {
        if (IsOpen) return;
        if (LayoutSource.Exists()) (Padding, ItemHeight) = (0, LayoutSource.Height);
        base.Show();
        if (!IsOpen || !LayoutSource.Exists()) return;
        views = [.. Labels.Select(Dress)];
        Place(LayoutSource.Width);
        if (Parameter.Exists()) Unroll(Parameter);
        onUpdateView?.Invoke(views, nowSelection);
    }

    public override void CloseSelf()
    {
        CloseSeconds = 0;
        if (IsOpen && Parameter.Exists() && DropDown!.GetComponent<TweenAlpha>() is TweenAlpha fade)
        {
            CloseSeconds = Parameter.Duration;
            fade.PlayReverse();
        }
        base.CloseSelf();
    }

    /// <summary>Closes the list at once and forgets its copies.</summary>
    public void Release()
    {
        CloseSeconds = 0;
        base.CloseSelf();
        views = [];
    }

    protected override void Destroyed() => Release();

    protected override void OnItemPress(SceneObject item, bool isDown)
    {
        if (IsEnableItemPress) base.OnItemPress(item, isDown);
    }

    protected override void OnItemClick(SceneObject item)
    {
        if (IsEnableItemClick) base.OnItemClick(item);
    }

    private void OnChange(string value)
    {
        // The list tells only the text: of items with the same one the last counts.
        if (Items.LastIndexOf(value) is >= 0 and var chosen && value.Length > 0) nowSelection = chosen;
        onUpdateView?.Invoke(views, nowSelection);
    }

    /// <summary>Puts a copy of the template into the item, and the item's text into the copy.</summary>
    private UIWidget Dress(Label label)
    {
        var item = label.SceneObject.Parent!;
        var view = Util.Instantiate(LayoutSource!, item);
        view.SceneObject.SetActive(true);
        var (width, height) = (view.Width, view.Height);
        view.Transform.LocalPosition = new(-view.LocalRect.X, -view.LocalRect.Top, 0);
        if (view.SceneObject.Find(LABEL_PLACE_HOLDER_NAME) is SceneObject place)
        {
            label.SceneObject.SetParent(place, keepWorld: false);
            (label.Pivot, label.Transform.LocalPosition) = (Pivot.Center, Vector3.Zero);
        }
        if (item.Find(Highlight) is SceneObject highlight)
        {
            highlight.Transform.LocalPosition = Vector3.Zero;
            highlight.GetComponent<Sprite>()!.SetSize(new(width, height));
            highlight.GetComponent<Sprite>()!.Alpha = 0;
        }
        var area = item.GetComponent<TouchArea>()!;
        (area.Size, area.Centre) = (new(width, height), new(width / 2f, -height / 2f));
        return view;
    }

    /// <summary>Centred below the field.</summary>
    private void Place(int width)
    {
        var field = GetComponent<UIWidget>() is UIWidget own ? own.LocalRect : default;
        DropDown!.Transform.LocalPosition = new(field.Centre.X - width / 2f, field.Y - DropdownHeightOffset, 0);
        Background!.Width = width;
    }

    private void Unroll(DropdownAnimationParameter look)
    {
        if (!DropDown!.GetComponent<Panel>().Exists()) DropDown!.AddComponent<Panel>();
        Begin<TweenAlpha, float>(DropDown!, 0, 1);
        Begin<TweenScale, Vector3>(Background!.SceneObject, new(1, 0, 1), Vector3.One);
        foreach (var view in views)
        {
            var item = view.SceneObject.Parent!;
            Begin<TweenPosition, Vector3>(item, Vector3.Zero, item.Transform.LocalPosition);
        }

        void Begin<TTween, T>(SceneObject target, T from, T to) where TTween : Tween<T>, new()
        {
            var tween = Tween<T>.Begin<TTween>(target, look.Duration, to);
            (tween.From, tween.Curve) = (from, look.Curve);
            tween.Sample(0);
        }
    }
}
