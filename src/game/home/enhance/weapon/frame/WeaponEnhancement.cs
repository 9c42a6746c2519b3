namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>An operation that changes one weapon.</summary>
public abstract class WeaponEnhancement : ClientWeaponDataBase, IEnhancement
{
    public abstract Cost Cost { get; }
    public abstract bool IsAllowed { get; }

    /// <summary>A copy of the weapon as it will be.</summary>
    public UserWeaponData After => Weapon.Changed(Apply);

    protected UserWeaponData Weapon => BaseUserWeaponData!;

    public abstract ApiCall CreateRequest();

    /// <summary>To be asked before the request, while the weapon is still as it was.</summary>
    public abstract WeaponProductionScreenParameterBase CreateProduction();

    protected abstract void Apply(UserWeaponData weapon);

    /// <summary>Writes a success into the player's cached data.</summary>
    protected void Commit(int money, UserWeaponData? usedUp = null)
    {
        Apply(Weapon);
        if (usedUp is not null) Player.RemoveWeaponData([usedUp.user_weapon_id]);
        Player.Status!.money = money;
        Player.GetClientWeaponData(Weapon).CalculateParameter(isSafe: false);
        Player.CacheClientDeckData(isSafe: false);
        UserData.isUpdateUserWeapon = true;
    }

    /// <summary>Names the weapon in a production's parameter, and the window to which the player returns from there.</summary>
    protected T Returning<T>(T production, WeaponScreenParameter back, int windowType) where T : WeaponProductionScreenParameterBase
    {
        (back.userWeaponId, back.isBaseSelect, back.windowType) = (BaseUserWeaponId, isBaseSelect, windowType);
        (production.userWeaponId, production.backScreenParameter, production.isEnableTips) = (BaseUserWeaponId, back, false);
        return production;
    }
}
