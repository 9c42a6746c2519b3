/*
 * Builds the picture names for units, gacha, home, exchange, stories and shared screens. The
 * methods return text and load nothing, so a wrong prefix or padding isn't noticed here. Padding
 * differs from picture to picture, and an id can't be formatted by one common rule. Some groups
 * pass on to another to share a picture: Home and DictionaryResource use the deck's background,
 * Tutorial uses the start-up one, and Unit asks Weapon for attribute and weapon type icons.
 */
namespace ONYR.Config;

/// <summary>
/// The names of all pictures: textures by id, and the sprites of atlases by what they show. Content is made for exactly these names,
/// odd spellings included. What there is no picture for has an empty name, or a bare beginning that no picture has.
/// </summary>
public static partial class ImageResourceSetting
{
    public static partial class Unit
    {
        /// <summary>
        /// The letter in front tells the kinds of picture apart, and the padding goes with it: unit
        /// 12 with face 3 gives "a00000012_3", while the small picture is "c12". Weapons use the
        /// letters a and b too, but without padding.
        /// </summary>
        public static string GetUnitLargeTextureName(int unitId, int facialExpressionType) => $"a{unitId:D8}_{facialExpressionType}";
        public static string GetUnitViewModeTextureName(int unitId) => $"b{unitId:D8}";
        public static string GetUnitSmallTextureName(int unitId) => $"c{unitId}";
        public static string GetUnitThumbTextureName(int unitId) => $"thumb_chara_{unitId}";
        public static string GetUnitFacialExpressionThumbTextureName(int unitId, int facialExpressionType) =>
            $"thumb_chara_battle_{unitId:D8}_{facialExpressionType}";
        /// <summary>
        /// Padded to four digits, unlike the other cut-ins here: 7 gives "e0007".
        /// </summary>
        public static string GetMysteryCutinTextureName(int drennTypeId) => $"e{drennTypeId:D4}";
        /// <summary>
        /// Enemies go through the units' method, so the faces of both share one range of names, and
        /// an enemy's id must not equal that of a unit with another face.
        /// </summary>
        public static string GetMysteryIconTextureName(int enemyId, int facialExpressionType) =>
            GetUnitFacialExpressionThumbTextureName(enemyId, facialExpressionType);

        /// <summary>
        /// ALL is tested first and shares the icon of "none". Numbers from 1 up to, but not
        /// including, NONE go through Weapon's table. Anything else, such as 0 or NONE itself,
        /// gives an empty name instead of the bare "icon_01" that Weapon would return.
        /// </summary>
        public static string GetUnitAttributeKindSpriteName(int attribute) =>
            attribute == (int)UnitAttributeKind.ALL ? "icon_01none"
                : attribute is > 0 and < (int)UnitAttributeKind.NONE ? Weapon.GetAttributeIconName(attribute) : "";

        public static string GetUnitWeaponTypeIconSpriteName(int weaponType) => Weapon.GetWeaponTypeIconSpriteName(weaponType);
        public static string GetUnitWeaponTypeIconNameForContentsDLScreen(int weaponType) => $"type_{weaponType}";
        public static string GetUnitTextureNameForContentsDLScreen(int unitId) => $"download_chr_{unitId}";
        public static string GetUnitNameTextureNameForContentsDLScreen(int unitId) => $"name_{unitId}";
        /// <summary>
        /// The cast doesn't fail for a number that the enum lacks; the overload then returns an
        /// empty name.
        /// </summary>
        public static string GetUnitWeaponTypeSmallIconSpriteName(int weaponType) =>
            GetUnitWeaponTypeSmallIconSpriteName((WeaponType)weaponType);

        /// <summary>
        /// Written out because the sprites use other words than the enum: LANCE is "spear" and BOW
        /// is "arrow". They can't be derived from the member's name.
        /// </summary>
        public static string GetUnitWeaponTypeSmallIconSpriteName(WeaponType weaponType) => weaponType switch
        {
            WeaponType.SWORD => "icon_proper_sword",
            WeaponType.LANCE => "icon_proper_spear",
            WeaponType.BOW => "icon_proper_arrow",
            _ => "",
        };

        public static string GetUnitBattleTypeIconSpriteName(int battleTypeId) => battleTypeId switch
        {
            1 => "icon_battle_type_attack",
            // Misspelt like the sprite in the atlas that players load.
            2 => "icon_batte_type_support",
            _ => "",
        };
        public static string GetBattleTypeIconName(int battleTypeId) => GetUnitBattleTypeIconSpriteName(battleTypeId);
        /// <summary>
        /// The picture and its text belong together and are padded alike: enemy 12 has "d00000012"
        /// and "txt_boss_battle_00000012".
        /// </summary>
        public static string GetEnemyCutinImgTextureName(int enemyId) => $"d{enemyId:D8}";
        public static string GetEnemyCutinTxtTextureName(int enemyId) => $"txt_boss_battle_{enemyId:D8}";
        public static string GetUnitBuildupMenuBackGroundTextureName() => "bg_unitbuildup";
    }

    public static class Gacha
    {
        /// <summary>
        /// Has the same form as Goods.GetItemDetailImageName, so both ask for the same picture;
        /// change them together.
        /// </summary>
        public static string GetLimitBreakItemImageName(int itemId) => $"item_{itemId}";
        public static string GetTitleBannerName(int titleBannerId) => $"banner_gacha_{titleBannerId}";
        public static string GetSpecialTicketTitleBannerName() => "banner_gacha_specialticket";
    }

    public static class GachaProduction
    {
        public static string GetNewTextName() => "txt_new02";
    }

    public static partial class Home
    {
        public static string BackgroundImageName() => Other.Deck.GetBgName();
        public static string HomeTopBackgroundImageName() => "bg_home";
        /// <summary>
        /// Padded to nine digits, so 12 gives "banner_home_000000012", while the login bonus header
        /// takes its id without padding.
        /// </summary>
        public static string BannerTextureName(int bannerId) => $"banner_home_{bannerId:D9}";
        public static string LoginBonusHeaderTextureABName(int headerTitleImageId) => $"header_loginbonus_{headerTitleImageId}";
    }

    public static partial class Exchange
    {
        /// <summary>
        /// An id of 0 means that the exchange has no such link. The battle area is tested first and
        /// wins when both are set: area 3 and event 5 give "banner_battle_000003". With neither, a
        /// warning names the exchange and the name is empty.
        /// </summary>
        public static string GetExchangeBannerName(MasterExchangeData exchangeData)
        {
            if (exchangeData.big_battle_area_id != 0)
                return BigBattle.BigBattleAreaSelect.BannerTextureNameFromAreaId(exchangeData.big_battle_area_id);
            if (exchangeData.event_id != 0) return GetExchangeEventBannerName(exchangeData.event_id);
            Debug.LogWarning($"合戦場又はイベントが設定されていません。 exchange_id:{exchangeData.exchange_id}");
            return "";
        }

        public static string GetExchangeEventBannerName(int eventId) => $"banner_event_{eventId:D6}";
    }

    public static partial class Tips
    {
        /// <summary>
        /// Seven digits here, but six for the stage picture below: 12 gives "img_loading_0000012"
        /// and "stage_bigbattle_l_000012".
        /// </summary>
        public static string GetOtherTipsTextureName(int imageId) => $"img_loading_{imageId:D7}";
        public static string GetStageLargeTextureName(int areaId) => $"stage_bigbattle_l_{areaId:D6}";
    }

    public static class Tutorial
    {
        public static string GetGuideTextureName(int guideImageId) => $"img_tutorial_{guideImageId}";
        public static string GetNameInputBgName() => Common.GetStartupDownloadBackgroundName();
        public static string GetTutorialStoryName(long storyId) => $"onyr_scenario_tutorial_story_{storyId}_book";
        /// <summary>
        /// Only the face varies: 2 gives "a809999011_2", the same name that GetUnitLargeTextureName
        /// builds for the id 809999011.
        /// </summary>
        public static string GetGuideCharacterTextureName(int facialId) => $"a809999011_{facialId}";
    }

    public static partial class Other
    {
        public static string GetRarityIconSpriteNameFromIconType(RarityIconType iconType) => iconType switch
        {
            RarityIconType.NORMAL => "icon_rarity",
            RarityIconType.ORANGE => "icon_rarity_or",
            RarityIconType.GRAY => "icon_rarity_g",
            _ => "",
        };

        public static string GetLimitBreakLevelIconName(bool isActive) => isActive ? "gauge_limitbreak" : "gauge_limitbreak_g";
        public static string GetNextLimitBreakLevelIconName() => "gauge_limitbreak_yw";

        public static class Deck
        {
            public static string GetBgName() => "bg_deck01";
            public static string GetDeckNumberIconName(int deckNumber) => $"txt_set{deckNumber}";
        }

        /// <summary>Scenario books, by the story's number or its text.</summary>
        public static partial class Story
        {
            /// <summary>
            /// Turns the number into text without padding. An id that needs leading zeros must go
            /// to the overload that takes text, which inserts it unchanged.
            /// </summary>
            public static string GetBigBattleStoryName(long storyId) => GetBigBattleStoryName(storyId.ToString());
            public static string GetBigBattleStoryName(string storyId) => $"onyr_scenario_big_battle_story_{storyId}_book";
            public static string GetUnitStoryName(long storyId) => GetUnitStoryName(storyId.ToString());
            public static string GetUnitStoryName(string storyId) => $"onyr_scenario_unit_story_{storyId}_book";
        }

        public static class Chat
        {
            public static string GetChatGroupIconName(int groupIconId) => $"icon_group_{groupIconId}";
            public static string GetBackgroundImageName() => "bg_chat";
        }
    }

    public static partial class Challenge
    {
        /// <summary>
        /// The event id isn't padded, unlike in GetExchangeEventBannerName: event 5 gives
        /// "banner_common_5_s" here and "banner_event_000005" there.
        /// </summary>
        public static string GetEventBanner(int eventId) => $"banner_common_{eventId}_s";
        /// <summary>
        /// Both sprites are named after other gauges, so changing either picture may show beyond
        /// the challenges.
        /// </summary>
        public static string GetProgressBarSpriteName(bool isComplete) => isComplete ? "gauge_experience" : "gauge_hp";
        public static string GetReceiveButtonTextName(bool isEnable) => isEnable ? "btntxt_receive2" : "btntxt_receive_g";
    }

    public static partial class Common
    {
        public static string GetNaviBalloonImageName() => "common_navi";
        public static string GetNaviBalloon2ImageName() => "common_navi2";
        public static string GetStartupDownloadBackgroundName() => "bg_start";
        public static string GetContentsDownloadForeGroundName() => "bg_download_under";
        public static string GetContentsDownloadBackGroundName() => "bg_download";
        public static string GetPrologueImageName(int pageNum) => $"img_prologue_{pageNum}";
    }

    /// <summary>The tabs of the collection: the sprites "text" and "base" of each.</summary>
    public static partial class DictionaryResource
    {
        public static string GetBackgroundImageName() => Other.Deck.GetBgName();
    }

    public static partial class Atlas
    {
        /// <summary>All ranks are in one.</summary>
        public static string GetRankPlateAtlasName(int rankId) => "RankPlate_Atlas";
    }
}
