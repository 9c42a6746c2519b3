/*
 * Lets callers show a given comment or name, and look up a weapon's master data.
 */
namespace ONYR.UI.Scenes.Myroom;

public partial class CommentChangeWindowController
{
    public void UpdateComment(string comment) => Show(comment);
}

public partial class NameChangeWindowController
{
    public void UpdateName(string name) => Show(name);
}

public partial class PlayerInfoScreenParameter
{
    /// <summary>
    /// Null when there is no user weapon.
    /// </summary>
    public MasterWeaponData? masterWeapon => userWeapon is null ? null : MasterData.Weapon[userWeapon.weapon_id];
}
