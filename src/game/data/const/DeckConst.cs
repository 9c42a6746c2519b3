/*
 * Gives the text pattern for a sub slot's rank: 5 gives RANK5.
 */
namespace ONYR.Data.Const;

public static partial class DeckConst
{
    public const string SUB_SLOT_RELEASE_RANK_TEXT = "RANK{0}";
}
