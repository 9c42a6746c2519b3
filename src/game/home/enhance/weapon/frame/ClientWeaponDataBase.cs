namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>What the player has chosen in one visit of a workshop screen.</summary>
public class ClientWeaponDataBase
{
    /// <summary>The player's own cached record; none until one is chosen.</summary>
    public UserWeaponData? BaseUserWeaponData { get; set; }

    /// <summary>The weapon is chosen from a list, and was not given by whoever opened the screen.</summary>
    public bool isBaseSelect { get; set; } = true;

    public int BaseUserWeaponId => BaseUserWeaponData?.user_weapon_id ?? 0;

    protected static Player Player => UserData.Player;

    /// <summary>False, with nothing changed, when the player has no such weapon.</summary>
    public virtual bool SetBaseWeapon(int userWeaponId)
    {
        if (Player.GetWeaponData(userWeaponId) is not { } weapon) return false;
        BaseUserWeaponData = weapon;
        return true;
    }
}
