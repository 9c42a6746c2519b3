/*
 * Lets an owner release the gauge through the controller.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.Production;

public partial class WeaponBuildupProductionController
{
    public void Release() => Gauge.Release();
}
