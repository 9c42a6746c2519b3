/*
 * Builds the picture names for battles, their results and the big battle screens. Methods here
 * format an id, choose a fixed name or put an enum member's name in lower case, so renaming such a
 * member changes the picture asked for. Goods types, stage areas and the dummy rank are looked up
 * elsewhere first. Attribute icons go through Weapon.GetAttributeIconName, which turns the number
 * into a word.
 */
using static ONYR.Battle.Combat.StateConsts.CharacterState;

namespace ONYR.Config;

// The pictures of battles and raids.
public static partial class ImageResourceSetting
{
    public static partial class Battle
    {
        /// <summary>
        /// The first matching arm wins, so the states with a rule of their own must stand before
        /// the general tests. The range relies on the enum's numeric order: every member between
        /// the fire and the dark one is included. FIRE_ATTRIBUTE_BARRIER_DIVISION becomes
        /// "fire_attribute_barrier_division" and then "icon_fire_barrier_division". Bad states get
        /// "icon_status_" in front, while buffs and debuffs get only "icon_"; a state that is both
        /// bad and a debuff takes the former.
        /// </summary>
        public static string GetStateIconName(StateConsts.CharacterState stateType) => stateType switch
        {
            AUTO_RECOVERY => "icon_status_autorecovery",
            BARRIER_DIVISION_ENEMY or BARRIER_DIVISION => "icon_status_barrier_division",
            ZONE_OFFENSE_DOWN => "",
            BARRIER_SUBTRACTION or ZONE_OFFENSE_UP => "icon_status_" + LowerName(stateType),
            >= FIRE_ATTRIBUTE_BARRIER_DIVISION and <= DARK_ATTRIBUTE_BARRIER_DIVISION =>
                "icon_" + LowerName(stateType).Replace("_attribute", ""),
            _ when stateType.IsBadState() => "icon_status_" + LowerName(stateType),
            _ when stateType.IsBuff() || stateType.IsDebuff() => "icon_" + LowerName(stateType),
            _ => "",
        };

        /// <summary>
        /// Underscores stay: ENEMY_TARGET gives "enemy_target".
        /// </summary>
        private static string LowerName<T>(T value) where T : struct, Enum => value.ToString().ToLowerInvariant();

        public static string GetContinueEnterBgSpriteName(bool canContinue) => canContinue ? "btnbase1_lll_rd" : "btnbase1_lll_g";
        public static string GetContinueEnterTextSpriteName(bool canContinue) =>
            canContinue ? "btntxt_continue_coin" : "btntxt_continue_coin_g";
        public static string GetTargetRingTextureName(TargetRingType targetRingType) =>
            targetRingType == TargetRingType.PLAYER_TO_ENEMY ? "icon_targetcircle_enemy_s" : "";
        public static string GetMissionResultSpriteName(bool isSuccess) => isSuccess ? "icon_success" : "icon_failure";
        /// <summary>
        /// The 1 is fixed and the id is padded to four digits, so 23 gives "stamp_10023".
        /// </summary>
        public static string GetStampTextureName(int stampId) => $"stamp_1{stampId:D4}";
        public static string GetSerifCutinTextureName(int enemyId, int facialType) => $"f{enemyId}_{facialType}";
        public static string GetSerifCutinChanceTimeLineImageName() => "line_chance";
        public static string GetSerifCutinEnemyLineImageName() => "line";
        /// <summary>
        /// The cast relies on the enum's numbers following the order of the words in Weapon's
        /// table.
        /// </summary>
        public static string GetEnemyAttributeIconName(UnitAttributeKind unitAttribute) => Weapon.GetAttributeIconName((int)unitAttribute);

        /// <summary>
        /// The D format writes the member's number and not its name, so renumbering the enum
        /// changes the sprite.
        /// </summary>
        public static string GetEnemyTargetVisualIconSpriteName(EnemyTargetVisualIconType iconType) =>
            iconType is EnemyTargetVisualIconType.SMALL or EnemyTargetVisualIconType.LARGE ? $"icon_status_target_enemy{iconType:D}" : "";

        public static class FacialExpressionChange
        {
            /// <summary>The face of a unit or an enemy. The prefix says which size of picture.</summary>
            public static string GetUnitIconTextureName(BattleCharacterController? targetCharacterController, string imageSizeType,
                int facialExpressionType)
            {
                // Units and enemies keep their ids in different parameters. Null, or a controller
                // of another type, gives id 0, so the name still has its full form, such as "c0_2"
                // for the prefix "c" and face 2.
                var id = targetCharacterController switch
                {
                    BattlePlayerController player => player.PlayerParameter.UnitID,
                    BattleEnemyController enemy => enemy.EnemyParameter.EnemyId,
                    _ => 0,
                };
                return $"{imageSizeType}{id}_{facialExpressionType}";
            }
        }

        public static class Indicator
        {
            /// <summary>
            /// The members are spelt like the ends of the sprite names. NONE has no case of its own
            /// and gives "iconspot_none".
            /// </summary>
            public enum IconTargetType { NONE, ENEMY_TARGET, DESTRUCTION_TARGET, PROTECTED_OBJECT, DESTINATION }

            /// <summary>
            /// Used in the same way: RD gives "arrow_rd", and NONE gives "arrow_none".
            /// </summary>
            public enum IconColorType { NONE, RD, BL, GN }

            public static string GetIndicatorIconName(IconTargetType iconTargetType) => "iconspot_" + LowerName(iconTargetType);
            public static string GetDirectorIconName(IconColorType iconColorType) => "arrow_" + LowerName(iconColorType);
            public static string GetMissionIconName() => "iconspot_mission";
        }

        public static class BossRoom
        {
            /// <summary>
            /// The number is padded to three digits and runs straight into the fixed "01_05": 7
            /// gives "kamon_00701_05".
            /// </summary>
            public static string GetKamonTextureName(int who) => $"kamon_{who:D3}01_05";
        }

        public static class FieldChange
        {
            public static string GetWaveEnemyIconSpriteName(BattleWaveEnemyIconType enemyIconType) => enemyIconType switch
            {
                BattleWaveEnemyIconType.BOSS => "icon_bigboss",
                BattleWaveEnemyIconType.MID_BOSS_NORMAL => "icon_boss1",
                BattleWaveEnemyIconType.MID_BOSS_RARE => "icon_boss2",
                _ => "",
            };
        }

        public static partial class BattleResult
        {
            public static string GetBigBattleResultBackgroundImageName() => "bg_battle_100000";
            public static string GetBigBattleResultGradeLargeIconName(int grade) => $"icon_evaluation_l_{grade}";

            /// <summary>
            /// Rank 0 is logged and replaced by the dummy id, so that the name still refers to a
            /// rank. Other ids are padded to five digits: 12 gives "baseclass_00012".
            /// </summary>
            public static string GetRankPlateBaseName(int rankId)
            {
                if (rankId == 0) Debug.LogWarning("大合戦の階級IDが0です。");
                return $"baseclass_{(rankId == 0 ? MasterAPIClient.ProvideBigBattleRankDummyId() : rankId):D5}";
            }

            /// <summary>
            /// Every rarity other than 3 and 4, unknown ones too, gets the "r" box.
            /// </summary>
            public static string GetTresureBoxTextureName(int rarityId) =>
                "icon_treasurebox_" + rarityId switch { 4 => "ssr", 3 => "sr", _ => "r" };
        }
    }

    public static partial class BigBattle
    {
        public static string GetBackgroundScrollTextureName() => "bg_battle_cloud";
        public static string GetMissionFieldSpriteName(int fieldId) => $"txt_battle_field_{fieldId}";
        public static string GetMissionGradeIconSpriteName(MissionClearGradeType gradeType) =>
            GetMissionGradeIconSpriteName((int)gradeType);
        /// <summary>
        /// Grades 1 to 3 have their own icon, and every other number falls to the fourth: both 0
        /// and 7 give "icon_missionclear4".
        /// </summary>
        public static string GetMissionGradeIconSpriteName(int grade) => $"icon_missionclear{(grade is >= 1 and <= 3 ? grade : 4)}";

        public static partial class BigBattleAreaSelect
        {
            /// <summary>A stage's id begins with its area's.</summary>
            public static string BannerTextureName(int stageId) =>
                ResourceSetting.Text.GetStageAreaId(stageId) is { Length: > 0 } area ? $"banner_battle_{area}" : "";

            /// <summary>
            /// Pads the number itself, so 12 gives "banner_battle_000012". BannerTextureName
            /// instead inserts the area's text just as it gets it.
            /// </summary>
            public static string BannerTextureNameFromAreaId(int areaId) => $"banner_battle_{areaId:D6}";
            public static string StageTextureName(int areaId) => $"stage_bigbattle_{areaId:D6}";
            public static string StageTextTextureName(int areaId) => $"txt_battle_{areaId:D6}";
            public static string StageGradeIconName(int maxGrade) => $"icon_evaluation_{maxGrade}";
            public static string BackGroundTextureName() => "bg_battle_100000";
            /// <summary>
            /// Not padded, unlike the stage pictures: area 12 gives "bg_detailmap_12" here but
            /// "stage_bigbattle_000012" there.
            /// </summary>
            public static string GetBigBattleRoomBackGroundTextureName(int areaId) => $"bg_detailmap_{areaId}";
            public static string GetExperienceRewardUpName(bool isLarge) => $"icon_rewardup_{Size(isLarge)}_bl";
            public static string GetDropProbabilityName(bool isLarge) => $"icon_rewardup_{Size(isLarge)}_rd";
            public static string GetDropAmountName(bool isLarge) => $"icon_rewardup_{Size(isLarge)}_gn";

            /// <summary>
            /// An unknown goods type gives null, which ends in the last arm like any kind without a
            /// text.
            /// </summary>
            public static string GetTypeDropAmountUpName(int targetType) =>
                MasterData.GetGoodsTypeDefine(targetType)?.Kind switch
                {
                    GoodsTypeKind.MONEY => "txt_moneyget",
                    GoodsTypeKind.SOUL => "txt_soulget",
                    _ => "",
                };

            /// <summary>
            /// Goes in the middle of the name: a large experience icon is "icon_rewardup_l_bl".
            /// </summary>
            private static char Size(bool isLarge) => isLarge ? 'l' : 's';
        }

        public static partial class BigBattleStageInfo
        {
            public static string EnemyAttributeIconName(int attributeId) => Weapon.GetAttributeIconName(attributeId);
        }
    }
}
