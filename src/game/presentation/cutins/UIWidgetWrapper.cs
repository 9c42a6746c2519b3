namespace ONYR.Tool.BattleAnimationEditor;

/// <summary>Lets a clip colour the widget beside it. At present only a gallery shows it.</summary>
public sealed class UIWidgetWrapper : ComponentBase
{
    private UIWidget? mWidget;

    [Authored] public Colour color { get; set; } = Colour.White;

    protected override void Created() => mWidget = GetComponent<UIWidget>();

    protected override void Frame()
    {
        if (mWidget.Exists()) mWidget.Colour = color;
    }
}
