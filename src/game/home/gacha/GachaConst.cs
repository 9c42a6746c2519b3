namespace ONYR.UI.Scenes.Myroom.Gacha.Const;

/// <summary>The codes, names, texts and times that the gacha's screens share.</summary>
public static partial class GachaConst
{
    public enum GachaType { COIN = 1, TICKET = 2 }

    /// <summary>Ways to draw: once a day for paid coins, once, ten times, for tickets, and ten times for paid coins.</summary>
    public enum ExecuteType { PLAY_DAY_LIMIT = 1, PLAY_1 = 2, PLAY_10 = 3, PLAY_TICKET = 4, PLAY_10_PAY = 5 }

    /// <summary>Whose odds are shown: the gacha's, those of its guaranteed slot, or of a ticket that comes with a draw.</summary>
    public enum ProvisionPercentageType { GACHA_ID, SPECIAL_FRAME, BONUS_TICKET }

    /// <summary>The question before a draw: about coins that were bought, or about any.</summary>
    public enum ExecuteInformationType { PAYMENT, FREE }

    public enum AppealWeaponViewType { TOP, BOTTOM }

    // Templates
    public const string
        LOADER_NAME = "Gacha",
        GACHA_PAGE_VIEW_PATH = "PageView/",
        GACHA_COIN_PAGE_VIEW_NAME = "GachaCoinPageView",
        GACHA_TICKET_PAGE_VIEW_NAME = "GachaTicketPageView",
        GACHA_PAGE_ITEM_PATH = "PageItem/",
        GACHA_PAGE_ITEM_APPEAL_VIEW_NAME = "GachaPageItemAppealView",
        GACHA_PAGE_ITEM_LINE_NAME = "Line",
        GACHA_PAGE_ITEM_COIN_PANEL_NAME = "GachaPageItemCoinPanel",
        GACHA_PAGE_ITEM_COIN_BUTTON_NAME = "GachaPageItemCoinButton",
        GACHA_PAGE_ITEM_NORMAL_TICKET_BUTTON_NAME = "GachaPageItemNormalTicketButton",
        GACHA_PAGE_ITEM_ONE_DAY_BUTTON_NAME = "GachaPageItemOneDayButton",
        GACHA_PAGE_ITEM_PAY_COIN_10_CONSECUTIVE_BUTTON_NAME = "GachaPageItemPayCoin10ConsecutiveButton",
        GACHA_PAGE_ITEM_PROVISION_PERCENTAGE_BUTTON_NAME = "GachaPageItemProvisionPercentageButton",
        GACHA_PAGE_ITEM_SPECIAL_TICKET_PANEL_NAME = "GachaPageItemSpecialTicketPanel",
        GACHA_PROVIDE_INFORMATION_PATH = "ProvideInformation/",
        GACHA_PROVIDE_INFORMATION_PANEL_NAME = "GachaProvideInformationPanel",
        GACHA_PROVIDE_INFORMATION_ITEM_NAME = "GachaProvideInformationItem",
        GACHA_PROVIDE_CAUTION_PANEL_NAME = "GachaProvideCautionPanel",
        GACHA_COIN_INFORMATION_PANEL_NAME = "GachaCoinInformationPanel",
        GACHA_RESULT_PATH = "Result/",
        GACHA_RESULT_BONUS_LIST_ITEM_NAME = "GachaResultBonusListItem",
        GACHA_RESULT_THUMBNAIL_NAME = "GachaResultThumbnail",
        NEW_ICON_EFFECT_PARTICLE_NODE_NAME = "effect_NewIcon",
        RARITY_EFFECT_PARTICLE_NODE_NAME = "effect_kira",
        MENU_BUTTON_NAME = "MenuButton";

    // Sprites
    public const string
        COIN_GACHA_BUTTON_ACTIVE_SPRITE_NAME = "btnbase1_lll_rd",
        COIN_GACHA_ONE_DAY_BUTTON_ACTIVE_SPRITE_NAME = "btnbase1_lll_or",
        COIN_GACHA_PAY_COIN_10_CONSECUTIVE_BUTTON_ACTIVE_SPRITE_NAME = "btnbase1_lll_or",
        COIN_GACHA_NORMAL_TICKET_BUTTON_ACTIVE_SPRITE_NAME = "btnbase1_lll_gn",
        COIN_GACHA_BUTTON_INACTIVE_SPRITE_NAME = "btnbase1_lll_g",
        COIN_GACHA_SPECIAL_TICKET_BUTTON_ACTIVE_SPRITE_NAME = "btnbase1_l_rd",
        COIN_GACHA_SPECIAL_TICKET_BUTTON_INACTIVE_SPRITE_NAME = "btnbase1_l_g",
        GACHA_PLAY_1_SPRITE_NAME = "btntxt_gacha",
        GACHA_PLAY_10_SPRITE_NAME = "btntxt_gacha_10times",
        RESULT_LIMIT_BREAK_ITEM_SPRITE_NAME_SR = "icon_limitbreakitem1",
        RESULT_LIMIT_BREAK_ITEM_SPRITE_NAME_SSR = "icon_limitbreakitem3";

    // Texts
    public const string
        CHARA_VOICE_PREFIX_TEXT = "CV.",
        PROVISION_PERCENTAGE_BUTTON_TITLE = "提供割合",
        PROVISION_PERCENTAGE_TICKET_BUTTON_TITLE = "セットアイテムについて",
        SPECIAL_FRAME_PROVISION_PERCENTAGE_BUTTON_TITLE = "確定枠提供割合",
        GACHA_CONFIRM_HEAD_INFOMATION_PAYMENT_TEXT_FORMAT = "有償宝玉{0}個を使用して\nガチャを引きますか？",
        GACHA_CONFIRM_HEAD_INFOMATION_FREE_TEXT_FORMAT = "宝玉{0}個を使用してガチャを引きますか？",
        FREE_GACHA_CONFIRM_HEAD_INFOMATION_LACK_TEXT = "所持宝玉が不足しています。\n宝玉を購入しますか？",
        PAYMENT_GACHA_CONFIRM_HEAD_INFOMATION_LACK_TEXT = "有償宝玉が不足しています。\n宝玉を購入しますか？",
        GACHA_PROVISION_INFORMATION_HEADLINE_UNIT = "武将出現率",
        GACHA_PROVISION_INFORMATION_HEADLINE_WEAPON = "武器出現率",
        GACHA_RESULT_BONUS_TITLE_TEXT_FORMAT = "{0}のおまけを獲得しました！",
        GACHA_RESULT_BONUS_INFORMATION_TEXT_FORMAT = "{0}     ×{1}",
        GACHA_RESULT_MULTI_GET_INFORMATION_TEXT_FORMAT = "以下{0}点を獲得しました",
        GACHA_RESULT_MULTI_WEAPON_LIMIT_OVER_INFORMATION_TEXT = "所持上限を超えた武器はプレゼントボックスに送られました",
        GACHA_RESULT_MULTI_UNIT_LIMIT_BREAK_INFORMATION_TEXT = "すでに仲間にしていた武将を獲得すると\n武将限界突破で使用できる特別な刻印を獲得できます",
        GACHA_DISABLED_CAUTION_TEXT = "ガチャの期間が終了しているか、\n\n残り回数が0のため引けません",
        PROVIDE_INFORMATION_RARITY_TEXT_FORMAT = "★{0}",
        DEFAULT_TEXT_COLOR = "[000000]";

    public const char NEW_LINE_CODE = '\n';

    /// <summary>The tab of notices to which a banner leads.</summary>
    public const int NOTIFICATION_REQUEST_ANNOUNCE_TYPE = 1;

    // Pages and buttons

    /// <summary>In place of a gacha's id: the first page, and the page for tickets.</summary>
    public const int DEFAULT_PAGE_TOP = -1, DEFAULT_PAGE_TICKET = -2;

    /// <summary>The number of the first page, and of so many pages that there is nothing to turn.</summary>
    public const int GACHA_PAGE_TOP_NUMBER = 1, GACHA_MINIMUM_PAGE_NUM = 1;

    /// <summary>In place of the number of draws that are left.</summary>
    public const int GACHA_USE_NO_LIMIT = -1;
    public const int TICKET_SELECT_MIN_NUMBER = 1, TICKET_SELECT_MAX_NUMBER = 10, TITLE_BANNER_DEPTH = 4;
    public const float TICKET_ICON_SIZE = 128;

    /// <summary>How far an arrow nudges the pages before they turn, in pages.</summary>
    public const float ARROW_SCROLL_DELTA = 0.01f;

    /// <summary>Seconds until a button for coins shows its price and can be pressed.</summary>
    public const float GACHA_BUTTON_SETUP_WAIT = 0.5f;
    public const float PAGE_PANEL_FADEIN_DELAY = 0.5f, PAGE_PANEL_FADEIN_DURATION = 0.25f;
    public const float PAGE_PANEL_DEFAULT_ALPHA = 0, PAGE_PANEL_TARGET_ALPHA = 1;
    public const float BG_BRUSH_ACTIVE_ALPHA = 1, BG_BRUSH_INACTIVE_ALPHA = 0;
    public const float BG_BRUSH_FADE_DURATION = 0.2f, BG_BRUSH_FADEOUT_DELAY_TIME = 0, BG_BRUSH_FADEIN_DELAY_TIME = 0.5f;

    // Featured units and weapons
    public const int SKELETAL_CHARACTOR_DEPTH_OFFSET = 1;
    public const float APPEAL_PANEL_INITIAL_ALPHA = 0, APPEAL_PANEL_ACTIVE_ALPHA = 1;
    public const float APPEAL_IMAGE_INITIAL_ALPHA = 0, APPEAL_UNIT_IMAGE_MOVE_DELAY = 0, APPEAL_UNIT_IMAGE_MOVE_DURATION = 0.3f;
    public const float GACHA_APPEAL_UNIT_STATUS_DELAY = 0.2f, GACHA_APPEAL_WEAPON_STATUS_DELAY = 0.15f;

    /// <summary>Seconds that each of them stays.</summary>
    public const float GACHA_APPEAL_VIEW_UPDATE_INTERVAL_TIME = 6;
    public const float GACHA_APPEAL_VIEW_ALPHA_ANIMATION_DURATION = 0.3f, GACHA_APPEAL_VIEW_SLIDE_ANIMATION_DURATION = 0.2f;

    public static readonly Vector3
        APPEAL_UNIT_IMAGE_INITIAL_POSITION = new(1000, -74, 0),
        APPEAL_UNIT_IMAGE_IN_TARGET_POSITION = new(-60, -74, 0),
        APPEAL_UNIT_IMAGE_OUT_TARGET_POSITION = new(-2000, -74, 0),
        APPEAL_UNIT_RIGHT_STATUS_INITIAL_POSITION = new(1000, 0, 0),
        APPEAL_UNIT_LEFT_STATUS_INITIAL_POSITION = new(-1000, 0, 0),
        APPEAL_UNIT_STATUS_TARGET_POSITION = Vector3.Zero,
        APPEAL_STATUS_OUT_POSITION = new(1000, 0, 0),
        APPEAL_WEAPON_RIGHT_STATUS_INITIAL_POSITION = new(1000, 0, 0),
        APPEAL_WEAPON_LEFT_STATUS_INITIAL_POSITION = new(-1000, 0, 0),
        APPEAL_IMAGE_INITIAL_SCALE = new(2, 2, 1),
        APPEAL_IMAGE_TARGET_SCALE = Vector3.One;

    // Results
    public const int RESULT_ITEM_NUM_SINGLE = 1, GACHA_RESULT_SINGLE_RECEIVE_INDEX = 0, RESULT_INVALID_ID = 0;
    public const int RESULT_THUMBNAIL_ICON_SIZE = 100, RESULT_THUMBNAIL_ICON_DEPTH = 3, GET_WEAPON_INITIAL_LEVEL = 1;

    /// <summary>Where the particles of the two marks are drawn among the result's panels.</summary>
    public const int RESULT_NEW_ICON_PARTICLE_RENDER_OFFSET = 10, RESULT_RARITY_PARTICLE_RENDER_OFFSET = 26;
    public const int RESULT_PARTICLE_SORTING_ORDER = 0;

    /// <summary>The distance of lines in the note below the items: for one note, and for several.</summary>
    public const int GACHA_RESULT_MULTI_ACCOMPANYING_INFORMATION_SPACE_SINGLE_LINE = 13;
    public const int GACHA_RESULT_MULTI_ACCOMPANYING_INFORMATION_SPACE_MULTI_LINE = 6;
    public const float RESULT_BONUS_POPUP_DELAY = 0.5f;

    /// <summary>Whether only coins that were bought pay for a draw.</summary>
    public static bool TakesPaidCoins(this MasterGachaSettingData setting) =>
        (ExecuteType)setting.execute_type is ExecuteType.PLAY_DAY_LIMIT or ExecuteType.PLAY_10_PAY;

    public static bool Is(this MasterGachaSettingData setting, ExecuteType type) => setting.execute_type == (int)type;
}
