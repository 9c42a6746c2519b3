/*
 * Holds the weapon to be raised and the level chosen for it, and keeps the price in step with that
 * level. SetBaseWeapon also loads the computed data from which MaxLevel comes, so it has to
 * succeed before SetBuildUpLevel can go above the present level. CreateRequest then sends the
 * chosen level, and Apply writes it to a weapon.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A weapon, and the level that it is to reach.</summary>
public sealed partial class ClientWeaponBuildupData : WeaponEnhancement
{
    public ClientWeaponData? BaseWeaponClientData { get; private set; }
    public int BuildupLevel { get; private set; }
    public int BuildupMoney { get; private set; }

    public int BaseLevel => BaseUserWeaponData?.level ?? 0;
    public int MaxLevel => BaseWeaponClientData?.MaxLevel ?? 0;
    /// <summary>
    /// Also true with no weapon, where both sides are 0.
    /// </summary>
    public bool IsLavelMax => BaseLevel >= MaxLevel;

    public override Cost Cost => new(BuildupMoney);
    public override bool IsAllowed => BaseUserWeaponData is { } weapon && EnhancementRules.CanBuildUp(weapon, BuildupLevel);

    public override bool SetBaseWeapon(int userWeaponId)
    {
        if (!base.SetBaseWeapon(userWeaponId)) return false;
        BaseWeaponClientData = Player.GetClientWeaponData(BaseUserWeaponId);
        BaseWeaponClientData.CalculateParameter(isSafe: true);
        return true;
    }

    public void SetBuildUpLevel(int level)
    {
        // The lower bound is applied last: with a base of 40 and a highest level of 60, 75 gives
        // 60 and 10 gives 40.
        BuildupLevel = Math.Max(Math.Min(level, MaxLevel), BaseLevel);
        // With no weapon both levels are 0, so no price is looked up.
        BuildupMoney = BuildupLevel == BaseLevel ? 0 : Prices.WeaponBuildup(Weapon, BuildupLevel).Money;
    }

    public void ResetBuildupLevel() => SetBuildUpLevel(BaseLevel);

    public override ApiCall CreateRequest() => WeaponApiClient.ExecuteWeaponBuildup(
        new() { base_user_weapon_id = BaseUserWeaponId, buildup_level = BuildupLevel }, answer => Commit(answer.money));

    public override WeaponProductionScreenParameterBase CreateProduction() => Returning(
        new WeaponBuildUpProductionScreenParameter
        {
            baseLevel = BaseLevel,
            buildupLevel = BuildupLevel,
            isLevelMax = BuildupLevel >= MaxLevel,
        },
        new(), WeaponBuildUpScreen.MATERIAL_SELECT);

    protected override void Apply(UserWeaponData weapon) => weapon.level = BuildupLevel;
}
