/*
 * Tells the production screen which operation was done to which weapon, and which parameter leads
 * back; each operation derives its own parameter and passes its type and info object to the
 * constructor.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.Production;

/// <summary>
/// The numbers are part of the asset names: BUILDUP loads buildup_weapon_1, buildup_weapon_last_1
/// and buildup_weapon_last_1_loop.
/// </summary>
public enum WeaponProductionType { BUILDUP = 1, LIMIT_BREAK = 2, INHERITANCE = 3, AROUSAL = 4, FORGING = 5 }

/// <summary>What a production is to show, and where the player goes from there.</summary>
public abstract class WeaponProductionScreenParameterBase : ScreenParameterBase
{
    protected WeaponProductionScreenParameterBase(WeaponProductionType type, WeaponProductionInfoBase info) =>
        (ProductionType, ProductionInfo, isEnableFade) = (type, info, true);

    public int userWeaponId { get; set; }
    public WeaponProductionType ProductionType { get; }
    public WeaponProductionInfoBase ProductionInfo { get; }
    public WeaponScreenParameter? backScreenParameter { get; set; }

    public ScreenParameterBase BackScreenParamer()
    {
        // Created and kept if none was given; otherwise the caller's own object is changed.
        var back = backScreenParameter ??= new();
        (back.isPrevProduction, back.isEnableFade, back.isEnableLoading, back.isEnableTips) = (true, false, true, false);
        back.transitionType = ScreenTransitionType.BACK;
        return back;
    }
}
