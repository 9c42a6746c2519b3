/*
 * Holds the fixed texts, sprite names and layout numbers of the raid room screens; a level of 50
 * between the two level texts reads "Lv.50以上", 50 or above.
 */
namespace ONYR.UI.Scenes.BigBattleRoom.Const;

public static partial class BigBattleRoomConst
{
    public const string MATCHING_CONDITION_LEVEL_START = "Lv.";
    public const string MATCHING_CONDITION_LEVEL_END = "以上";
    public const string AUTO_MATCHING_ICON_NAME_ADMIT = "btntxt_roomopen";
    public const string AUTO_MATCHING_ICON_NAME_ADMIT_GRAY = "btntxt_roomopen_g";
    public const string INVITE_ICON_NAME = "btntxt_invite";
    public const int PREPARATION_FONT_SIZE = 32;
    public const int UNIT_ICON_DEPTH = 1;
    public const int MEMBER_DISPLAY_DEPTH = 30;
}
