/*
 * Converts a point of the world to the HUD position that the HUD view gives.
 */
namespace ONYR.UI.Utility.Battle;

public partial class HitUIManager
{
    public Vector3 ConvertPositionMainToUI(Vector3 world) => HudView.Instance.ToHud(world);
}
