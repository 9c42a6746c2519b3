namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>Makes the confirmation as tall as its parts: it grows by a line while the first-time discount applies.</summary>
public sealed class ExchangeCheckPopupWidgetController : ComponentBase
{
    /// <summary>A table of parts, and a widget that is as tall as those of them that show.</summary>
    public sealed class VariableUIData
    {
        [Authored] public Table WidgetTable { get; set; } = null!;
        [Authored] public UIWidget[] DisplayWidgets { get; set; } = [];
        [Authored] public UIWidget VariableWidget { get; set; } = null!;
    }

    [Authored] private VariableUIData MaterialDisplayVariableUIData { get; set; } = new();
    [Authored] private VariableUIData WindowFrameVariableUIData { get; set; } = new();
    [Authored] private SceneObject FirstDiscountDisplayObj { get; set; } = null!;

    public void Setup(bool isFirstDiscount)
    {
        FirstDiscountDisplayObj.SetActive(isFirstDiscount);
        foreach (var part in (VariableUIData[])[MaterialDisplayVariableUIData, WindowFrameVariableUIData])
        {
            part.VariableWidget.Height = GetTotalHeightFromWidgets(part.DisplayWidgets);
            part.WidgetTable.LayOut();
        }
    }

    public static int GetTotalHeightFromWidgets(UIWidget[]? displayWidgets) =>
        (displayWidgets ?? []).Where(widget => widget.Exists() && widget.SceneObject.ActiveSelf).Sum(widget => widget.Height);
}
