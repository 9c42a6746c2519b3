/*
 * Builds the names by which templates, materials, films, skeletons, battle objects and settings
 * are requested. The methods here only format ids or choose among fixed strings; callers do the
 * loading with the result. How an id is written differs between families: some are padded to three
 * or eight digits, others are not padded at all, and each form must stay as it is to match the
 * content. Switches over menus and screens answer an unlisted value with an empty string.
 */
using System.Text.RegularExpressions;

namespace ONYR.Config;

/// <summary>The names of everything that is loaded by name but for pictures and sounds. Content is made for exactly these names.</summary>
public static partial class ResourceSetting
{
    /// <summary>Objects that are copied.</summary>
    public static partial class Template
    {
        public static class Ingame
        {
            public static string GetTransformDrenn() => "cutin_transform_guardian";
            public static string GetBossAppearDirectorName() => "boss_appear";
            /// <summary>
            /// The attribute's name is inserted unchanged, so it must be spelled as in the asset.
            /// </summary>
            public static string GetBossAppearUIAnimationName(string attributeName) => $"boss_appear_{attributeName}";
            public static string GetBalloonABName() => "balloon_indicator";

            public static class DropItem
            {
                public static string GetDropMoneyParticleObjectName() => "battle_drop_coin_particle";
                public static string GetDropProductNormalParticleObjectName() => "battle_drop_item_normal_particle";
                public static string GetDropProductRareParticleObjectName() => "battle_drop_item_rare_particle";
                public static string GetDropHpRecoveryParticleObjectName() => "battle_drop_heart_particle";
                public static string GetDropSoulParticleObjectName() => "battle_drop_soul_particle";
            }
        }

        public static partial class Outgame
        {
            /// <summary>
            /// Also used by Animation.Outgame.GetUnitBuildupAnimationName for its star step, so the
            /// string serves there as an animation name.
            /// </summary>
            public static string GetStarProductionName(int rarityId) => $"star_{rarityId}";
            /// <summary>
            /// Built on the name above so that the two can't drift apart: rarity 5 gives "star_5"
            /// and "star_5_loop".
            /// </summary>
            public static string GetStarLoopProductionName(int rarityId) => GetStarProductionName(rarityId) + "_loop";
            public static string GetUnitBuildupMaterialItemName() => "UnitBuildupMaterialItem";
            public static string GachaResultOneShotNewIcon() => "gacha_result_one_shot_new_icon";
            public static string GachaResultThumbnailNewIcon() => "gacha_result_thumbnail_new_icon";
            public static string GachaResultOneShotRarityEffect() => "gacha_result_one_shot_rarity_effect";
            public static string GachaResultThumbnailRarityEffect() => "gacha_result_thumbnail_rarity_effect";
            /// <summary>
            /// Some strings in this class don't echo their method, such as this one and
            /// "sansen_motomu". Search for the string itself when tracing an asset back to code.
            /// </summary>
            public static string GachaAppealWeaponEffect() => "uiani_gacha_top";
            public static string WeaponTipsContentName() => "WeaponTips";
            public static string UnitTipsContentName() => "UnitTips";
            public static string BigBattleTipsContentName() => "BigBattleTips";
            public static string OtherTipsContentName() => "OtherTips";
            public static string MatchingUserTipsContentName() => "MatchingUserTips";
            public static string ExchangeBannerName() => "ExchangeBanner";
            public static string SpectacleControllerName() => "spectacle_controller";
            public static string RescueRequestIconName() => "sansen_motomu";
            public static string ChatWindowName() => "ChatWindow";

            /// <summary>
            /// Names the menu object, while Animation.Outgame.GetFooterBrushMenuAnimationName names
            /// its animation for the same type.
            /// </summary>
            public static string GetFooterBrushMenuName(FooterBrushMenuType menuType) => menuType switch
            {
                FooterBrushMenuType.BUILDUP => "FooterBuildupBrushMenu",
                FooterBrushMenuType.BIG_BATTLE => "FooterBigBattleBrushMenu",
                _ => "",
            };
        }
    }

    public static class Material
    {
        /// <summary>
        /// Materials of the boss room are called like "m_401_305": the last digit of 401 is the state, the first of 305 the attribute.
        /// </summary>
        public static class BossRoom
        {
            /// <summary>
            /// The groups before and after the digit are only looked at, not replaced, so one digit
            /// changes: "m_401_305" with attribute 2 becomes "m_401_205". A name that doesn't fit
            /// the pattern comes back unchanged. The attribute must be a single digit, or the name
            /// grows and loses its form.
            /// </summary>
            public static string GetMaterialNameWithAttribute(string original, int attribute) =>
                Regex.Replace(original, @"(?<=m_40\d_)\d(?=\d{2})", attribute.ToString());
            /// <summary>
            /// Works the same way on the digit after "m_40": "m_401_305" with state 2 becomes
            /// "m_402_305". The underscore and three digits behind it must be there for a match.
            /// </summary>
            public static string GetMaterialNameWithState(string original, int state) =>
                Regex.Replace(original, @"(?<=m_40)\d(?=_\d{3})", state.ToString());

            /// <summary>
            /// Each step leaves intact what the other one looks for, so single digits can be set in
            /// either order. With state 2 and attribute 4, "m_401_305" turns into "m_401_405" and
            /// then "m_402_405".
            /// </summary>
            public static string GetMaterialNameWithStateAndAttribute(string original, int state, int attribute) =>
                GetMaterialNameWithState(GetMaterialNameWithAttribute(original, attribute), state);
        }

        public static class Home
        {
            /// <summary>
            /// Also the mask of the deck formation screen, by way of Unit.GetMaskMaterialName.
            /// </summary>
            public static string MaskName() => "formation_unit_mask";
        }

        /// <summary>
        /// Screens that share an arm share one material, so changing that mask affects both. A new
        /// screen that shows a masked unit needs an arm of its own or a place in an existing one.
        /// </summary>
        public static class Unit
        {
            /// <summary>What cuts a unit's picture to the shape of its place on a screen.</summary>
            public static string GetMaskMaterialName(ScreenType screenType) => screenType switch
            {
                ScreenType.HOME or ScreenType.DECK_FORMATION_TOP => Home.MaskName(),
                ScreenType.UNIT_DETAIL => "detail_unit_mask",
                ScreenType.GACHA_TOP => "gacha_unit_mask",
                ScreenType.PLAYER_INFO => "player_info_mask",
                ScreenType.BATTLE_ROOM_MEMBER => "battle_room_unit_mask",
                ScreenType.UNIT_BUILDUP_BASE_SELECT or ScreenType.BATTLE_RESULT_MEMBER_LIST => "change_unit_mask",
                ScreenType.EXCHANGE_MENU_ENEMY_UNIT => "exchange_enemy_mask",
                ScreenType.OTHER_PLAYER_INFO => "other_player_info_mask",
                _ => "",
            };
        }

        public static class Gacha
        {
            /// <summary>
            /// Nothing is put between the name and the suffix, so the caller has to include any
            /// separator. An empty suffix gives the plain mask.
            /// </summary>
            public static string GetDrennMaskName(string suffix) => $"gacha_drenn_mask{suffix}";
        }
    }

    /// <summary>
    /// The film names come as a single string joined by commas, from "movie_op_01" to
    /// "movie_op_25", so the reader has to split it. The second argument of Range is a count, not
    /// the last number; with a start of 1 the two happen to be equal.
    /// </summary>
    public static class Movie
    {
        /// <summary>25 films, to be played in this order.</summary>
        public static string GetOpeningMovieName() => string.Join(',', Enumerable.Range(1, 25).Select(number => $"movie_op_{number:D2}"));
    }

    /// <summary>Skeletons and what moves them.</summary>
    public static class Skeletal
    {
        public static string AnimationMixSettingName() => "player_animation_mix_setting";
        public static string PlayerCommonSettingName() => "player_common_setting";
        public static string PlayerFluidSettingName() => "player_fluid_setting";
        /// <summary>
        /// Padded to eight digits: unit 1001 gives "player_model_00001001_skeletondata".
        /// </summary>
        public static string PlayerModelDataName(int unitId) => $"player_model_{unitId:D8}_skeletondata";
        public static string PlayerBaseAnimationDataABName(string mixTag) => $"player_base_{mixTag}";
        /// <summary>
        /// Adds the file ending to the name above, so a change to the prefix reaches both. A mixTag
        /// of "sword" gives "player_base_sword" there and "player_base_sword.skel.bytes" here.
        /// </summary>
        public static string PlayerBaseAnimationDataName(string mixTag) => PlayerBaseAnimationDataABName(mixTag) + ".skel.bytes";
        /// <summary>
        /// The tag comes before the fluid's name; swapping the two arguments still compiles, as
        /// both are strings, but names a different asset.
        /// </summary>
        public static string PlayerFluidAnimationDataABName(string mixTag, string fluidName) => $"player_fluid_{mixTag}_{fluidName}";
        public static string PlayerFluidAnimationDataName(string mixTag, string fluidName) =>
            PlayerFluidAnimationDataABName(mixTag, fluidName) + ".skel.bytes";
        public static string PlayerControllerName() => "player_skeletal_controller_base";
        public static string PlayerWeaponPartsName(int weaponId) => $"weapon_{weaponId:D8}_skeletondata";
        /// <summary>
        /// Battle has a method of the same name that ends in "_controller" instead: enemy 12 is
        /// "enemy_00000012_skeletal" here and "enemy_00000012_controller" there. Take care which
        /// class a call goes through.
        /// </summary>
        public static string EnemyControllerName(int enemyID) => $"enemy_{enemyID:D8}_skeletal";
        /// <summary>
        /// The id is not padded here, unlike those of units, weapons and enemies in this class.
        /// </summary>
        public static string SpectacleDataName(int charaId) => $"spectacle_{charaId}_skeletondata";
        public static string SpectacleSettingDataName() => "spectacle_setting";
    }

    public static class Battle
    {
        public static string PlayerBodyColliderName() => "chara_collider_base";
        /// <summary>
        /// Three digits here, none added for skills and eight for mysteries: 5 gives
        /// "standard_attack_005_controller", "skill_5_controller" and
        /// "mystery_attack_00000005_controller".
        /// </summary>
        public static string PlayerStandardAttackName(int standardAttackID) => $"standard_attack_{standardAttackID:D3}_controller";
        public static string PlayerSkillName(int skillControllerId) => $"skill_{skillControllerId}_controller";
        public static string PlayerMysteryAttackName(int mysteriesID) => $"mystery_attack_{mysteriesID:D8}_controller";
        public static string PlayerControllerName() => "player_controller_base";
        public static string EnemyControllerName(int enemyID) => $"enemy_{enemyID:D8}_controller";
        public static string SkillCommonSettingName() => "skill_common_setting";
        public static string MysteryCommonSettingName() => "mystery_common_setting";
        public static string EffectCommonSettingName() => "battle_effect_common_setting";
        public static string CommonEnvironmentalEffectName() => "env_clouds";
        public static string EnvironmentalEffectName(EnvironmentType environmentType) =>
            "env_" + environmentType.ToString().Replace("_", "").ToLowerInvariant();
        public static string AIDataName(int aiId) => $"ai_{aiId}";
        public static string MissionInsertEffectName() => "dks_mission_insert";
        public static string MissionSuccessEffectName() => "dks_mission_success";
        public static string SerifCutinEffectName() => "dks_serif_cutin";
    }

    /// <summary>The sprites of common buttons, which come with their atlas, and the tints of icons.</summary>
    public static partial class Common
    {
        public static string GetButtonTextOkName() => "btntxt_ok";
        public static string GetButtonTextCancelName() => "btntxt_cancel";
        public static string GetButtonTextDecideName() => "btntxt_decide";
        public static string GetButtonTextUpdateName() => "btntxt_update";
        public static string GetButtonTextQuitName() => "btntxt_quit";
        public static string GetButtonTextCloseName() => "btntxt_close";
        public static string GetButtonTextStoryName() => "btntxt_story";
        public static string GetButtonTextChangeName() => "btntxt_change";
        public static string GetButtonTextCreateName() => "btntxt_create2";
        public static string GetButtonBase1LRedName() => "btnbase1_l_rd";
        public static string GetButtonBase1LBlueName() => "btnbase1_l_bl";
        public static string GetButtonBase1LGreenName() => "btnbase1_l_gn";
        public static string GetButtonBase3MBlueName() => "btnbase3_m_bl";

        /// <summary>
        /// White as a tint leaves the icon as it was drawn, so any level but these two shows it in
        /// its own colours.
        /// </summary>
        public static Colour GetIconColorFromAvailableLevel(IconAvailableLevel availableLevel) => availableLevel switch
        {
            IconAvailableLevel.INVALID => OnyrSetting.ICON_INVALID_COLOR,
            IconAvailableLevel.UNAVAILABLE => OnyrSetting.ICON_UNAVAILABLE_COLOR,
            _ => Colour.White,
        };
    }

    /// <summary>
    /// Units and weapons have separate scroll settings for arousal, so a change to one list's data
    /// leaves the other alone.
    /// </summary>
    public static class SettingData
    {
        public static string GetUnitArousalScrollDataSettingName() => "unit_arousal_scroll_setting";
        public static string GetWeaponArousalScrollDataSettingName() => "weapon_arousal_scroll_setting";
        public static string GetInfomationSwitchAnimationSettingName() => "infomation_switch_animation_setting";
    }
}
