/*
 * Adds the story label's default text to the menu's constants.
 */
namespace ONYR.Data.Const;

public static partial class BigBattleMenuConst
{
    public const string DEFAULT_STORY_LABEL_TEXT = "0";
}
