/*
 * Adds to LoginBonusConst the numbers of four sheets and the index at which each one's items
 * start, seven apart.
 */
namespace ONYR.UI.Scenes.Myroom.LoginBonus.Const;

public static partial class LoginBonusConst
{
    public enum Sheet { SHEET_1 = 1, SHEET_2, SHEET_3, SHEET_4 }

    public enum SerifCount { ZERO, ONE, TWO, THREE }

    public const int ADDITION_SUBTRACTION_VALUE = 1;
    public const int SHEET_1_ITEM_LIST_START_INDEX = 0, SHEET_2_ITEM_LIST_START_INDEX = 7;
    public const int SHEET_3_ITEM_LIST_START_INDEX = 14, SHEET_4_ITEM_LIST_START_INDEX = 21;
}
