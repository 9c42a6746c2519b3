/*
 * Fills one row of the age panel from an AgeRangeData. The PanelRow constructor attaches the row
 * to its parent and sizes it by AgeRangeButton; Apply then writes the caption, gives the button
 * its id and connects its click to the scene's UIEventHandler.
 */
namespace Plovak.Brova.Client.Purchase.Panels;

/// <summary>The row of an age band.</summary>
public sealed class AgeRangeNode(SceneObject obj, SceneObject parent) : PanelRow(obj, parent, "AgeRangeButton")
{
    public string AgeRangeText { get; private set; } = "";

    public AgeRangeNode Apply(AgeRangeData ageRangeData)
    {
        Object.Name = "AgeRangeNode_" + ageRangeData.age_range_id;
        AgeRangeText = Write("AgeRangeText", ageRangeData.text);
        Get<AgeRangeButton>("AgeRangeButton").RangeId = ageRangeData.age_range_id;
        var handler = World.Current.Scenes.FindObject("UIEventHandler");
        // Without this object the button gets no callback; where it exists, it must carry a
        // UIEventHandler component.
        if (handler.Exists())
            Get<Button>("AgeRangeButton").Clicked.Add(handler.GetComponent<UIEventHandler>()!.OnPointerClickAgeRangeButton);
        return this;
    }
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
