/*
 * Binds the slot change screen to units and names its main and sub titles.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

public sealed class UnitChangeSelectScreen()
    : ChangeSelectScreen<UserUnitData, UnitIconExtension>(UNIT_CHANGE_SCREEN_TITLE, SUB_UNIT_CHANGE_SCREEN_TITLE)
{
    public const string UNIT_CHANGE_SCREEN_TITLE = "武将変更", SUB_UNIT_CHANGE_SCREEN_TITLE = "サブスロット変更";
}
