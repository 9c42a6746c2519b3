/*
 * Maps screens, events, rarities and characters to the cue names that a sound channel plays. Music
 * and battle effects are mostly fixed names, and the effects outside battle come from a table
 * keyed by OutGameSEKind. Voice names are put together: the methods for single occasions fill in
 * the character or the codes and end in GetVoiceDataName, which picks a recording number and has
 * CreateVoiceDataName join the parts. No method checks that a cue exists; an empty string means
 * that there is no name, and a channel refuses it with a logged error.
 */
using System.Collections.Frozen;

namespace ONYR.Config;

/// <summary>Which cue belongs to which screen, event and character.</summary>
public static partial class SoundResourceSetting
{
    public static partial class BGM
    {
        public static partial class InGame
        {
            public static string DrnTopShortName() => "drn_battleend_looped";
            public static string BossBattle() => "drn_castle_battle_looped";

            /// <summary>
            /// Only four attributes have a piece of their own; every other value falls through to
            /// the common boss piece, so a new attribute needs no change here to get music.
            /// </summary>
            public static string DrennClimax(UnitAttributeKind attribute) => attribute switch
            {
                UnitAttributeKind.FIRE => "drn_battle_looped_fire",
                UnitAttributeKind.WATER => "drn_battle_looped_water",
                UnitAttributeKind.WIND => "drn_battle_looped_wind",
                UnitAttributeKind.LIGHT => "drn_battle_looped_light",
                _ => "drn_boss_battle_looped",
            };
        }

        public static partial class OutGame
        {
            /// <summary>
            /// Shared by the screens below on purpose of one effect: SoundChannel.Change leaves a
            /// piece alone if the same name is already playing and no restart is wanted. Between
            /// two of these screens the music can thus run on without a break; a different name for
            /// one of them would bring a fade and a new start.
            /// </summary>
            private const string Top = "drn_top_long_looped";

            public static string Title() => Top;
            public static string MyRoom() => Top;
            public static string Gacha() => "drn_gatsha_looped";
            public static string GachaProduction() => "drn_gacha_scene_looped";
            public static string BigBattleMenu() => "drn_home_looped";
            public static string BigBattleResult() => "drn_result_looped";
            public static string DeckFormation() => "drn_customize_looped";
            public static string UnitBuildup() => "drn_enchant_busho_looped";
            public static string WeaponBuildup() => "drn_enchant_weapon_looped";
            public static string DictionaryScreen() => Top;
            public static string PlayerInfoScreen() => Top;
            public static string FriendListScreen() => Top;
            public static string DataBackupScreen() => Top;
            public static string SettingScreen() => Top;
        }
    }

    public static class JINGLE
    {
        public static class InGame
        {
            public static string JingleWinName() => "jingle_win";
            public static string JingleLoseName() => "jingle_lose";
        }

        public static class OutGame
        {
            /// <summary>
            /// The same cue that a prize of rarity 3 gets below, so a change of the recording is
            /// heard in both places.
            /// </summary>
            public static string JingleClassUnLookName() => "jingle_dunit_srare";

            /// <summary>
            /// Rarity 2 gives "jingle_dunit_rare", 3 gives "jingle_dunit_srare" and 4 gives
            /// "jingle_dunit_urare".
            /// </summary>
            public static string JingleGachaProductionGetItemName(int rarity) =>
                "jingle_dunit_" + rarity switch { 2 => "rare", 3 => "srare", 4 => "urare", _ => "" };
        }
    }

    public static partial class SE
    {
        public static partial class InGame
        {
            public static string MysteryReady() => "se_superarts_ok";
            public static string MysteryInvocation() => "se_superarts_use";
            public static string MissionStart() => "se_mission_start";
            public static string MissionSuccess() => "se_mission_clear";
            public static string MissionFailed() => "se_mission_failed";
            public static string InsertFriendly() => "se_insert_friendly";
            public static string InsertBattleInformation() => "se_insert_battlefield";
            public static string DropMoney() => "se_drop_money";
            public static string DropProduct() => "se_drop_item";
            public static string DropHPRecoveryItem() => "se_heal";
            public static string DropSoul() => "se_drop_soul";
        }

        public static class OutGame
        {
            /// <summary>
            /// Built once and read-only afterwards. Several kinds may share a cue, as SLIDE_IN and
            /// SLIDE_OUT do. A new kind needs its entry here, or GetResourceName finds nothing for
            /// it; a kind that is entered twice raises no error, and the later entry wins.
            /// </summary>
            private static readonly FrozenDictionary<OutGameSEKind, string> cues = new Dictionary<OutGameSEKind, string>
            {
                [OutGameSEKind.SLIDE_IN] = "se_slach_nomal_01",
                [OutGameSEKind.SLIDE_OUT] = "se_slach_nomal_01",
                [OutGameSEKind.COUNT_UP] = "se_menu_decision01",
                [OutGameSEKind.GRADE_DISPLAY] = "se_stage_grade_v2",
                [OutGameSEKind.RANK_UP] = "se_menu_cancel01",
                [OutGameSEKind.EQUIP_SLOT_RELEASE] = "se_menu_cancel01",
                [OutGameSEKind.OPEN_REWARD] = "se_menu_decision01",
                [OutGameSEKind.CLEAR_REWARD] = "se_menu_cancel01",
                [OutGameSEKind.GET_NEW_ITEM] = "se_menu_cancel01",
                [OutGameSEKind.ICON_HOLD_PRESS] = "se_open_pop",
                [OutGameSEKind.DROP_ITEM] = "se_drop_item",
                [OutGameSEKind.GACHA_TAP_START] = "se_gacha_start",
                [OutGameSEKind.GACHA_ENV_AURORA] = "se_gacha_env_aurora",
                [OutGameSEKind.GET_MONEY] = "se_drop_money",
                [OutGameSEKind.GET_SOUL] = "se_drop_soul",
                [OutGameSEKind.MISSION_RESULT_GRADE] = "se_mission_grade_v1",
                [OutGameSEKind.TIME_COUNTUP_STOP] = "se_time_stop_v3",
                [OutGameSEKind.TIME_UPGRADE] = "se_time_upgrade_v2",
                [OutGameSEKind.NEW_ITEM_GET] = "se_chant",
                [OutGameSEKind.STORY_UNLOCK] = "se_story_unlock",
                [OutGameSEKind.FRIEND_REQUEST_BUTTON] = "se_button_2",
                [OutGameSEKind.GAUGE_LOOP] = "se_gauge_loop",
                [OutGameSEKind.COUNTER_VALUE_CHANGE] = "se_button_3",
                [OutGameSEKind.COUNTER_VALUE_END] = "se_buttoncancel_2",
                [OutGameSEKind.PAGE_CHANGE] = "se_pagechange",
                [OutGameSEKind.LOCKUP] = "se_lockup",
                [OutGameSEKind.UNLOCK] = "se_unlock",
                [OutGameSEKind.NEW_GET_OPEN_POPUP] = "se_slach_nomal_01",
                [OutGameSEKind.LOGIN_BONUS_HEADER] = "se_wardrum_2",
                [OutGameSEKind.LOGIN_BONUS_ALREADY_STAMP] = "se_stamp",
                [OutGameSEKind.ICON_SELECT] = "se_button_3",
                [OutGameSEKind.DECISION] = "se_button",
                [OutGameSEKind.WEAPON_SALE] = "se_sell",
                [OutGameSEKind.NOVEL_END_PAGE] = "se_pagechange",
            }.ToFrozenDictionary();

            /// <summary>
            /// A kind without an entry costs only its sound: the error is logged and the empty name
            /// goes back to the caller, where an exception would break off the screen's work.
            /// </summary>
            public static string GetResourceName(OutGameSEKind kind)
            {
                if (cues.TryGetValue(kind, out var cue)) return cue;
                Debug.LogError("指定されたSEが見つかりません。: " + kind);
                return "";
            }

            /// <summary>The title call.</summary>
            public static string TitleStartName() => "11075010201";
        }
    }

    /// <summary>A voice's name: the character's number, two codes of two digits, and the recording's number.</summary>
    public static partial class VOICE
    {
        /// <summary>One of the recordings that there are, drawn anew each time.</summary>
        public static string GetVoiceDataName(int voiceCharacterId, string? voiceFirstCategoryId, string? voiceSecondCategoryId)
        {
            // Either code may be missing, and then there is no voice to name. The methods below
            // pass their nullable codes on unchecked and rely on this line for the empty result.
            if (string.IsNullOrEmpty(voiceFirstCategoryId) || string.IsNullOrEmpty(voiceSecondCategoryId)) return "";
            // The count depends on both codes and on whether the character is a general one, so
            // the same codes can have a different range of numbers for another character.
            var count = VoiceCategory.Count(voiceFirstCategoryId, voiceSecondCategoryId,
                VoiceCategory.IsGeneralCharacter(voiceCharacterId));
            // Recordings are numbered from 1, and the upper bound is exclusive: a count of 3 calls
            // Int(1, 4) and gives 1, 2 or 3. A count of 0 or 1 gives 1 without a draw.
            return CreateVoiceDataName(voiceCharacterId, voiceFirstCategoryId, voiceSecondCategoryId, count < 2
                ? 1 : RandomRange.Int(1, count + 1));
        }

        /// <summary>
        /// Fixes only the first code; a missing second code still ends in an empty name.
        /// </summary>
        public static string GetHomeVoiceDataName(int voiceCharacterId, string? voiceSecondCategoryId) =>
            GetVoiceDataName(voiceCharacterId, VoiceCategory.FirstCategory.HOME, voiceSecondCategoryId);

        public static string GetBuildUpVoiceDataName(int voiceCharacterId) =>
            GetBuildUp(voiceCharacterId, VoiceCategory.SecondCategory.BUILD_UP);
        public static string GetArousalVoiceDataName(int voiceCharacterId) =>
            GetBuildUp(voiceCharacterId, VoiceCategory.SecondCategory.AROUSAL);
        public static string GetLimitBreakVoiceDataName(int voiceCharacterId) =>
            GetBuildUp(voiceCharacterId, VoiceCategory.SecondCategory.LIMIT_BREAK);

        /// <summary>
        /// The three methods above differ only in the second code. The first one is set here, so
        /// that they stay in one category.
        /// </summary>
        private static string GetBuildUp(int voiceCharacterId, string voiceSecondCategoryId) =>
            GetVoiceDataName(voiceCharacterId, VoiceCategory.FirstCategory.BUILD_UP, voiceSecondCategoryId);

        public static string GetIntroductionVoiceDataName(int voiceCharacterId, string? voiceSecondCategoryId) =>
            GetVoiceDataName(voiceCharacterId, VoiceCategory.FirstCategory.INTRODUCTION, voiceSecondCategoryId);

        public static string GetScenarioVoiceDataName(int voiceCharacterId, string? voiceSecondCategoryId) =>
            GetVoiceDataName(voiceCharacterId, VoiceCategory.FirstCategory.SCENARIO, voiceSecondCategoryId);

        /// <summary>
        /// Tips are filed under the introduction category, so the detail screen's voice shares its
        /// first code with the introductions.
        /// </summary>
        public static string GetUnitDetailVoiceDataName(int voiceCharacterId) =>
            GetIntroductionVoiceDataName(voiceCharacterId, VoiceCategory.SecondCategory.TIPS);

        /// <summary>
        /// Turns a unit's id into the number of the character who speaks for it, by way of the
        /// master data. The methods that take a voiceCharacterId expect that number already, and a
        /// unit's id given to them would name another voice.
        /// </summary>
        public static string GetUnitVoiceDataName(int unitId, string? voiceFirstCategoryId, string? voiceSecondCategoryId) =>
            GetVoiceDataName(MasterData.Unit[unitId].voice_character_id, voiceFirstCategoryId, voiceSecondCategoryId);

        /// <summary>
        /// Takes a unit's id, not a character's number, as the lookup happens in
        /// GetUnitVoiceDataName.
        /// </summary>
        public static string GetBattleVoiceDataName(int unitId, string? voiceSecondCategoryId) =>
            GetUnitVoiceDataName(unitId, VoiceCategory.FirstCategory.BATTLE, voiceSecondCategoryId);

        /// <summary>
        /// Enemies have no lookup in the master data here: their character number is computed from
        /// the digits of the id, and then goes the same way as that of a unit.
        /// </summary>
        public static string GetEnemyDetailVoiceDataName(int enemyId) => GetUnitDetailVoiceDataName(CreateEnemyVoiceBaseId(enemyId));

        /// <summary>A 2, and the fourth to seventh digit of the enemy's own number.</summary>
        public static int CreateEnemyVoiceBaseId(int enemyId)
        {
            var digits = enemyId.ToString();
            // 123456789 gives "4567" and so 24567; the digits before and after don't count. Seven
            // digits are the fewest for which Substring(3, 4) stays inside the text, and ten or
            // more are refused.
            if (digits.Length is >= 7 and < 10)
                return int.Parse(VoiceCategory.CharacterCategory.ENEMY + digits.Substring(3, 4));
            // An id of the wrong length is only reported. The caller gets 0 instead of an
            // exception and goes on with it as a character number.
            Debug.LogWarning("敵IDの桁数が正しくないようです enemyId: " + enemyId);
            return 0;
        }

        /// <summary>
        /// 11075, "01", "02" and 1 give "11075010201", the name of the title call above. The
        /// recording's number is padded to two digits because the places count from the end:
        /// SoundKind.BattleVoice reads the last six characters to decide which voices vary in
        /// pitch. A change of the order or the widths must be made there too.
        /// </summary>
        public static string CreateVoiceDataName(int voiceCharaId, string firstCategoryId, string secondCategoryId, int voiceNo) =>
            $"{voiceCharaId}{firstCategoryId}{secondCategoryId}{voiceNo:D2}";

        public static class OutGame
        {
            /// <summary>
            /// The id is appended as it is, without padding: 10101 gives "19999010101". As a number
            /// it can't carry leading zeros, so an id must hold all the digits that the name needs
            /// after the fixed part.
            /// </summary>
            public static string GetTutorialGuideVoiceName(int tutorialVoiceId) => $"199990{tutorialVoiceId}";
        }
    }
}
