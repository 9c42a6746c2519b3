namespace Plovak.Brova.Client.Purchase.Panels;

/// <summary>The row of an age band.</summary>
public sealed partial class AgeRangeNode(SceneObject obj, SceneObject parent) : PanelRow(obj, parent, "AgeRangeButton")
{
    public string AgeRangeText { get; private set; } = "";
}

/// <summary>Knows which age band it stands for.</summary>
public sealed class AgeRangeButton : CaptionedButton
{
    public int RangeId { get; set; }
}

/// <summary>Hears the touches of the age panel.</summary>
public sealed class UIEventHandler : Component
{
    [Callable]
    public void OnPointerClickAgeRangeButton() { }
}
