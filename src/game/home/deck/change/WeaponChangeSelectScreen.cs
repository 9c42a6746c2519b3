/*
 * Fits the generic change screen to weapon records and their icons, handing it two titles.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

public sealed class WeaponChangeSelectScreen()
    : ChangeSelectScreen<UserWeaponData, WeaponIconExtension>(WEAPON_CHANGE_SCREEN_TITLE, SUB_WEAPON_CHANGE_SCREEN_TITLE)
{
    public const string WEAPON_CHANGE_SCREEN_TITLE = "武器変更", SUB_WEAPON_CHANGE_SCREEN_TITLE = "サブスロット変更";
}
