/*
 * Turns game ids, flags and enum values into the names of pictures, effects and templates, and
 * adds some texts, battle numbers and colours. The methods build or pick a string and hand it
 * back; loading is left to the caller. Numbers padded with zeros have a width that is part of the
 * asset's name, so changing a format such as D2 or D8 breaks the match. Tab sprites are the one
 * longer path: DictionaryResource calls Common, whose OnOff supplies the word for the selected
 * state.
 */
namespace ONYR.Config;

public static partial class ImageResourceSetting
{
    public static partial class BigBattle
    {
        public static class BigBattleRanking
        {
            /// <summary>
            /// Counting starts at 1, so SCOND is 2 and THIRD is 3, and a default value of 0 matches
            /// no member.
            /// </summary>
            public enum BaseSpriteRankType { FIRST = 1, SCOND, THIRD }

            public const int SPRTIE_BORDER_RANK = 10;
            /// <summary>
            /// The first three names go with the members of BaseSpriteRankType in order; the fourth
            /// is for ranks that have no member there.
            /// </summary>
            public const string RANK_BASE_SPRITE_NAME_FIRST = "box_pop17";
            public const string RANK_BASE_SPRITE_NAME_SCOND = "box_pop18";
            public const string RANK_BASE_SPRITE_NAME_THIRD = "box_pop19";
            public const string RANK_BASE_SPRITE_NAME_OTHER = "box_pop20";
        }
    }

    public static partial class Battle
    {
        /// <summary>
        /// The weapon type is the index. The blank at 0 only keeps types 1 to 3 in their places,
        /// and the closing 0 of each entry is the first digit of the two-digit variant.
        /// </summary>
        private static readonly string[] hitWeapons = ["", "sword_0", "lance_0", "bow_0"];

        /// <summary>One of two ways to write a hit.</summary>
        public static string GetHitTextName(int hitTextWeaponType, bool isCritical)
        {
            // Drawn before the type is checked, so a call that ends in an empty name still uses up
            // a random number.
            var variant = RandomRange.Int(1, 3);
            // Type 2 with a critical hit and variant 1 gives "l_lance_01". The range check keeps
            // the index inside hitWeapons; another type yields an empty name instead of an
            // exception.
            return hitTextWeaponType is >= 1 and <= 3 ? $"{(isCritical ? "l_" : "m_")}{hitWeapons[hitTextWeaponType]}{variant}" : "";
        }

        public static partial class BattleResult
        {
            public static string GetBigBattleResultMissionResultIconName(bool isSuccess) => GetMissionResultSpriteName(isSuccess);
        }
    }

    public static partial class BigBattle
    {
        public static partial class BigBattleAreaSelect
        {
            /// <summary>
            /// Two digits at least: map 3 gives "bg_bigbattle03", map 12 gives "bg_bigbattle12".
            /// </summary>
            public static string MapTextureName(int mapId) => $"bg_bigbattle{mapId:D2}";
        }

        public static partial class BigBattleStageInfo
        {
            public static string EnemyTextureName(int enemyId) => $"a{enemyId}";
        }
    }
}

public static partial class ImageResourceSetting
{
    public static partial class Unit
    {
        /// <summary>
        /// The D format writes the expression's number, not its member name, so renumbering
        /// FacialExpressionType would point to other pictures while renaming a member changes
        /// nothing.
        /// </summary>
        public static string GetUnitBattleThumbTextureName(int unitId, FacialExpressionType facialType) =>
            $"thumb_chara_battle_{unitId}_{facialType:D}";
    }

    public static partial class Home
    {
        public static string BannerTextureABName(int bannerId) => $"banner_home_{bannerId:D2}";
        public static string LoginBonusItemTextureABName(string key) => $"thumb_item_{key}";
    }

    public static partial class Exchange
    {
        /// <summary>
        /// Borrows the deck screen's background, as Challenge does, so a new deck background shows
        /// up on all three.
        /// </summary>
        public static string GetBgName() => Other.Deck.GetBgName();
    }

    public static partial class Tips
    {
        /// <summary>
        /// One imageId stands for a pair of pictures: 7 gives "tips_battle07_l" here and
        /// "tips_battle07_s" from the small variant.
        /// </summary>
        public static string GetTipsLargeTextureName(int imageId) => $"tips_battle{imageId:D2}_l";
        public static string GetTipsSmallTextureName(int imageId) => $"tips_battle{imageId:D2}_s";
    }

    public static partial class Other
    {
        public static string GetRarityIconName(int rarityId) => $"rarity_{rarityId}";

        public static partial class Story
        {
            public static string GetBackgroundImageName() => "img_story_bg_0001";
        }

        public static class Campaign
        {
            /// <summary>
            /// Padded to eight digits: campaign 42 gives "banner_event_00000042".
            /// </summary>
            public static string GetBannerTextureName(int campaignId) => $"banner_event_{campaignId:D8}";
        }
    }

    public static partial class Challenge
    {
        public static string GetBgName() => Other.Deck.GetBgName();
    }

    public static partial class Common
    {
        /// <summary>
        /// Shorthand for an active tab at the edge: true gives "btnbase_on_leftright".
        /// </summary>
        public static string GetTabButtonBaseName(bool isSelect) => GetTabButtonBaseName(isSelect, TabPositionType.EDGE, isActive: true);

        /// <summary>
        /// An active, selected centre tab gives "btnbase_on_center". An inactive one gives
        /// "btnbase_center_g", whatever isSelect says, because the grey sprite has no on and off
        /// forms.
        /// </summary>
        public static string GetTabButtonBaseName(bool isSelect, TabPositionType positionType, bool isActive)
        {
            // Both edges share one sprite, and a position other than EDGE counts as the centre.
            var position = positionType == TabPositionType.EDGE ? "leftright" : "center";
            return isActive ? $"btnbase_{OnOff(isSelect)}_{position}" : $"btnbase_{position}_g";
        }

        /// <summary>
        /// Follows the same rule as the base: "btntxt_on_story" when active and selected,
        /// "btntxt_story_g" when inactive.
        /// </summary>
        public static string GetTabButtonTextName(bool isSelect, string name, bool isActive) =>
            isActive ? $"btntxt_{OnOff(isSelect)}_{name}" : $"btntxt_{name}_g";

        /// <summary>
        /// These two words are part of the sprite names of both the base and the text, so they
        /// can't change without the pictures.
        /// </summary>
        internal static string OnOff(bool isOn) => isOn ? "on" : "off";
    }

    /// <summary>
    /// Written out in full, but of the same form that Common.GetTabButtonTextName builds for an
    /// active tab. A change to that pattern has to be repeated here by hand.
    /// </summary>
    public static class ItemList
    {
        public static string GetSelectTextBuildupName() => "btntxt_on_buildup";
        public static string GetNoSelectTextBuildupName() => "btntxt_off_buildup";
        public static string GetSelectTextExchangeName() => "btntxt_on_exchange";
        public static string GetNoSelectTextExchangeName() => "btntxt_off_exchange";
    }

    /// <summary>
    /// Also spelled out in the on and off pattern of the tab texts, with "timelimit" and
    /// "notimelimit" as the two tabs.
    /// </summary>
    public static class Present
    {
        public static string GetOnTimeLimitName() => "btntxt_on_timelimit";
        public static string GetOffTimeLimitName() => "btntxt_off_timelimit";
        public static string GetOnNoTimeLimitName() => "btntxt_on_notimelimit";
        public static string GetOffNoTimeLimitName() => "btntxt_off_notimelimit";
    }

    public static partial class DictionaryResource
    {
        /// <summary>
        /// Story and weapon pass EDGE while the two unit tabs pass CENTER, which decides the shape
        /// of the base sprite.
        /// </summary>
        public static Dictionary<string, string> GetTabStorySpriteName(bool isStory) => Tab(isStory, "story", TabPositionType.EDGE);

        public static Dictionary<string, string> GetTabAllyUnitSpriteName(bool isAllyUnit) =>
            Tab(isAllyUnit, "unit", TabPositionType.CENTER);

        public static Dictionary<string, string> GetTabEnemyUnitSpriteName(bool isEnemyUnit) =>
            Tab(isEnemyUnit, "enemy", TabPositionType.CENTER);

        public static Dictionary<string, string> GetTabWeaponSpriteName(bool isWeapon) => Tab(isWeapon, "weapon", TabPositionType.EDGE);

        /// <summary>
        /// Builds a new dictionary on each call, with the keys "text" and "base" that callers look
        /// up. A selected ally tab gets "btntxt_on_unit" and "btnbase_on_center". Tabs made here
        /// are active, so the grey "_g" names don't occur.
        /// </summary>
        private static Dictionary<string, string> Tab(bool isSelect, string name, TabPositionType position) => new()
        {
            ["text"] = Common.GetTabButtonTextName(isSelect, name, isActive: true),
            ["base"] = Common.GetTabButtonBaseName(isSelect, position, isActive: true),
        };
    }

    public static partial class Atlas
    {
        public static string GetBigBattleAtlasName() => "BigBattleUI_Atlas";
    }
}

public static partial class ImageResourceSetting
{
    public static partial class Weapon
    {
        /// <summary>
        /// The cast picks the overload that takes a number; without it the method would call itself
        /// without end.
        /// </summary>
        public static string GetAttributeIconName(WeaponAttribute attribute) => GetAttributeIconName((int)attribute);

        public static string GetRarityOrangeIconName() => "icon_rarity_or";
        public static string GetRarityGrayIconName() => "icon_rarity_g";
    }

    public static partial class Goods
    {
        public static partial class MaterialItem
        {
            public static string GetMaterialItemDetailImageName(int materialItemId) => $"item_{materialItemId}";
            /// <summary>
            /// Shares its prefix with the battle thumbs of units, but carries no expression number
            /// at the end.
            /// </summary>
            public static string GetMaterialItemDropDrennIconName(int drennId) => $"thumb_chara_battle_{drennId}";
        }
    }
}

public static partial class ResourceSetting
{
    public static partial class Animation
    {
        public static partial class Ingame
        {
            public static string GetBigBattleResultBrushEffectName() => "dks_result_brush_effect";
            public static string GetBigBattleResultLevelUpEffectName() => "dks_result_cutin_level_up";
            public static string GetBigBattleResultBgParticleName() => "dks_result_bg_ef";
        }
    }
}

public static partial class ResourceSetting
{
    public static partial class Template
    {
        public static partial class Outgame
        {
            /// <summary>
            /// Ids below 1 mean the common template without a number; 7 gives
            /// "GachaContentItem_00000007".
            /// </summary>
            public static string GetGachaContentTemplateName(int templateId) =>
                templateId < 1 ? "GachaContentItem" : $"GachaContentItem_{templateId:D8}";

            public static string TutorialGuidePageItemName() => "TutorialGuidePageItem";
        }
    }

    public static partial class Common
    {
        /// <summary>
        /// Yields the same sprite as GetButtonTextStoryName, so new art for one button changes the
        /// other too.
        /// </summary>
        public static string GetButtonTextStoryWatchName() => "btntxt_story";
    }
}

public static partial class ResourceSetting
{
    public static partial class Text
    {
        /// <summary>
        /// A type without a text is logged through Unexpected and shown as an empty string, so a
        /// new member needs its own line here.
        /// </summary>
        public static string GetChallengeOperationTypeText(ChallengeConst.OperationType type) => type switch
        {
            ChallengeConst.OperationType.NORMAL => "定常",
            ChallengeConst.OperationType.DAILY => "デイリー",
            ChallengeConst.OperationType.WEEKLY => "ウィークリー",
            ChallengeConst.OperationType.EVENT => "イベント",
            _ => Unexpected($"予期せぬ稼働タイプが指定されました。 {type}"),
        };
    }
}

public static partial class LevelDefine
{
    public const int STATE_ICON_LIMIT_COUNT = 8;
    public const float STATE_ICON_WAIT_NEXT_STATE_LINE_TIME = 1.5f;

    public static partial class Map
    {
        public const float DEFAULT_ICON_EFFECT_TIME = 5;
        public const float WAY_BLOCK_EFFECT_TIME = 3;
    }
}

public static partial class OnyrColor
{
    public static readonly Colour SpriteEnable = Colour.White;
    /// <summary>
    /// The same grey as LabelDisable but a value of its own, so changing one leaves the other as it
    /// was.
    /// </summary>
    public static readonly Colour SpriteDisable = new(0.5f, 0.5f, 0.5f);
    /// <summary>
    /// Given in bytes from 0 to 255, unlike the shares of 1 above: 76 is about 0.3.
    /// </summary>
    public static readonly Colour LabelError = Colour.FromBytes(255, 76, 76);
}
