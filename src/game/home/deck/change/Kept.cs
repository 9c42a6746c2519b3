/*
 * Passes an icon to MarkIfUsed, which blocks it if the deck holds it.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public partial class UnitChangeSelectScreenController
{
    public void OnCompleteLoadIcon(UnitIconExtension icon) => MarkIfUsed(icon);
}
