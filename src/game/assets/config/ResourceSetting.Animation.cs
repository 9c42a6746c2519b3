/*
 * Picks the names of effects and animations from enum values, production numbers and rarities.
 * Ingame serves battles and Outgame serves menus, and both only return strings or an index,
 * without loading or playing anything. A switch that finds no name for its input gives an empty
 * string instead of throwing, so callers have to expect one. The methods for a gacha draw belong
 * together: they name the successive steps of one production and must agree on what each
 * productionId means.
 */
namespace ONYR.Config;

// The effects of battles, and the productions of menus.
public static partial class ResourceSetting
{
    public static partial class Animation
    {
        /// <summary>Effects of battles.</summary>
        public static partial class Ingame
        {
            /// <summary>
            /// Shared by arrival and retreat, so a new name here or in the next constant changes
            /// both.
            /// </summary>
            private const string SmallReinforcement = "ef_zako_reinforcement";
            private const string BossReinforcement = "ef_boss_reinforcement";
            public static string GetBigBattleResultGradeEffectName() => "dks_result_grade_effect";
            public static string GetBigBattleResultRankUpEffectName() => "dks_result_cutin_rank_up";
            public static string GetBigBattleResultBoxParticleName() => "dks_result_box_particles";

            /// <summary>
            /// Mid-bosses leave with the same effect as bosses; a class not listed leaves without
            /// one.
            /// </summary>
            public static string GetRetreatEffectName(EnemyClass enemyClass) => enemyClass switch
            {
                EnemyClass.LESSER => SmallReinforcement,
                EnemyClass.MID_BOSS or EnemyClass.BOSS => BossReinforcement,
                _ => "",
            };

            /// <summary>
            /// Chosen by an effect type of its own, not by the enemy's class, so an enemy's arrival
            /// may look different from its retreat.
            /// </summary>
            public static string GetAppearEffectName(AppearEffectType appearEffectType) => appearEffectType switch
            {
                AppearEffectType.ZAKO_EFFECT => SmallReinforcement,
                AppearEffectType.BOSS_EFFECT => BossReinforcement,
                _ => "",
            };

            public static string GetBigCannonShellingName() => "ef_gimmick_017_01_cannonball_oc";
            public static string ContinueRevivalEffectName() => "ef_unit_recovery";
            /// <summary>
            /// The attribute goes in as it is given, so its spelling and case must match the
            /// asset's.
            /// </summary>
            public static string GetMysteryCutinEffectName(string attribute) => $"dks_drenn_mystery_cutin_{attribute}";

            public static string GetWaveEnemyIconEffectName(BattleWaveEnemyIconType iconType) => iconType switch
            {
                BattleWaveEnemyIconType.BOSS => "dsk_battle_field_icon_bigboss",
                BattleWaveEnemyIconType.MID_BOSS_NORMAL => "dsk_battle_field_change",
                _ => "",
            };

            public static string GetIconTargetEnemyEffectABName() => "icon_target_enemy_effect";
            public static string GetIconTargetEnemyImpactEffectName() => "icon_target_enemy_effect_impact";
            public static string GetEnemyTargetVisualEffectName() => "icon_target_enemy_effect_loop";
        }

        /// <summary>Productions of menus.</summary>
        public static class Outgame
        {
            /// <summary>
            /// The same particles as Ingame.GetBigBattleResultBgParticleName, so the home screen
            /// and the big battle result change together.
            /// </summary>
            public static string HomeBgParticleName() => "dks_result_bg_ef";
            public static string LoginBonusHeaderAvatarAnimationName() => "uiani_login_bonus_header_avatar";
            public static string LoginBonusBackgroundAnimationName(string backgroundAssetName) =>
                $"uiani_login_bonus_bg_{backgroundAssetName}";
            public static string LoginBonusHeaderAnimationName() => "uiani_login_bonus_header";
            public static string LoginBonusGlowFrameAnimationName() => "uiani_login_bonus_glow_ef";
            public static string UnitTopBgParticleName() => "unit_buildup_top_bg_ef";
            public static string WeaponTopBgParticleName() => "weapon_buildup_top_bg_ef";
            public static string WeaponTopUnLockForgingProductionName() => "forging";
            public static string WeaponTopUnLockInheritanceProductionName() => "inheritance";
            /// <summary>
            /// Neither number is padded: gateway 2 with background 5 gives "gacha_bg_2_5".
            /// </summary>
            public static string GetGachaProductionBgName(int gateway, int bg) => $"gacha_bg_{gateway}_{bg}";

            // A draw's production: 0 and 1 are the plain ones, 3 promises the most.
            public static string GetGachaTopLoopName(int productionId) => productionId switch
            {
                0 or 1 => "gacha_anim_norma_ball_000",
                2 or 3 => "gacha_anim_rare2_ball_000",
                _ => "",
            };
            /// <summary>
            /// Groups the productions just as GetGachaTopLoopName does, so that the "_001" clip
            /// continues the "_000" loop of the same ball.
            /// </summary>
            public static string GetGachaProductionFirstName(int productionId) => productionId switch
            {
                0 or 1 => "gacha_anim_norma_ball_001",
                2 or 3 => "gacha_anim_rare2_ball_001",
                _ => "",
            };

            /// <summary>
            /// The first step where 0 and 1 differ; 2 and 3 still look alike.
            /// </summary>
            public static string GetGachaProductionSecondName(int productionId) =>
                productionId switch
                {
                    0 => "gacha_anim_normal_002",
                    1 => "gacha_anim_rare1_002",
                    2 or 3 => "gacha_anim_rare2_002",
                    _ => "",
                };

            /// <summary>
            /// Here 2 and 3 part. Production 2 shows the rare2 ball and the rare2 second step, then
            /// falls back to "gacha_anim_normal_2_003"; only 3 goes on to the rare clip.
            /// </summary>
            public static string GetGachaProductionThirdName(int productionId) => productionId switch
            {
                0 or 1 or 2 => "gacha_anim_normal_2_003",
                3 => "gacha_anim_rare_003",
                _ => "",
            };
            /// <summary>
            /// From here the rarity of what was drawn decides, no longer the production: 3 gives
            /// "gacha_anim_normal_last_ui_004_star_3".
            /// </summary>
            public static string GetGachaProductionLastName(int rarity) => Last(rarity, "star");
            /// <summary>
            /// The same clips with "double_star" in the name: rarity 4 gives
            /// "gacha_anim_rare_last_ui_004_double_star_4".
            /// </summary>
            public static string GetGachaProductionLastAcquiredName(int rarity) => Last(rarity, "double_star");
            public static string GetGachaControllerName() => "gacha_control";
            /// <summary>
            /// Production 3 has a controller of its own at index 1. All other numbers, unknown ones
            /// included, get 0, so this never signals a bad id.
            /// </summary>
            public static int GetGachaProductionAnimatorControllerIndex(int productionId) => productionId == 3 ? 1 : 0;

            /// <summary>
            /// Rarity 4 has "rare" in its name and 2 and 3 have "normal", which is why the number
            /// alone can't be filled into one pattern. Rarities outside 2 to 4 have no clip and
            /// give an empty string.
            /// </summary>
            private static string Last(int rarity, string stars) =>
                rarity switch
                {
                    4 => $"gacha_anim_rare_last_ui_004_{stars}_4",
                    2 or 3 => $"gacha_anim_normal_last_ui_004_{stars}_{rarity}",
                    _ => "",
                };

            /// <param name="screenType">The number of a <c>UnitBuildupProductionScreenType</c>.</param>
            public static string GetUnitBuildupAnimationName(string screenType, UnitBuildupProductType productType, int rarityId) =>
                productType switch
                {
                    UnitBuildupProductType.BUILDUP_START => $"buildup_unit_{screenType}",
                    UnitBuildupProductType.BUILDUP_LAST => $"buildup_unit_last_{screenType}",
                    UnitBuildupProductType.BUILDUP_LAST_LOOP => $"buildup_unit_last_{screenType}_loop",
                    UnitBuildupProductType.STAR => Template.Outgame.GetStarProductionName(rarityId),
                    UnitBuildupProductType.STAR_LOOP => Template.Outgame.GetStarLoopProductionName(rarityId),
                    _ => "",
                };

            /// <summary>
            /// Covers the same menu types as Template.Outgame.GetFooterBrushMenuName, which names
            /// the object itself. A new menu needs an entry in both.
            /// </summary>
            public static string GetFooterBrushMenuAnimationName(FooterBrushMenuType menuType) => menuType switch
            {
                FooterBrushMenuType.BUILDUP => "ui_buildup_brush_menu",
                FooterBrushMenuType.BIG_BATTLE => "ui_big_battle_brush_menu",
                _ => "",
            };
        }
    }
}
