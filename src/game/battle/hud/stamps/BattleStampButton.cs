/*
 * Passes a tap on a slot to the palette among its parents, by the slot's index, after closing the
 * open panels.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>One slot of the stamp palette.</summary>
public sealed class BattleStampButton : ComponentBase
{
    [Authored] private int StampObjectIndex { get; set; }

    [Callable]
    public void OnStampTap()
    {
        Hud.CloseOpenPanels();
        if (GetComponentInParent<BattleStampUIController>() is BattleStampUIController palette) palette.OnTapStampObject(StampObjectIndex);
    }
}
