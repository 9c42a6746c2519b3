/*
 * Holds what the gacha debug page shares with its scene: the enumerations of the choices, the row
 * titles and button texts, the preference keys and the sizes. GachaProductionDebugMenu derives
 * from it and does the drawing and storing.
 */
namespace ONYR.AppDebug.Menu;

/// <summary>The texts, keys and sizes of the page that sets up a gacha's presentation.</summary>
public class GachaProductionDebugMenuConst : DebugMenuItem
{
    public enum GatewayProduction { NORMAL = 0, GORGEOUS = 1 }
    /// <summary>
    /// The numbers are stored in the preferences and also index BgTexts, so reordering them changes
    /// both saved choices and titles.
    /// </summary>
    public enum BgProduction { BLUE_SKY = 0, SUNSET = 1, NIGHT_SKY = 2 }
    public enum ReverseProduction { NONE = 0, THUNDER = 1, FAILURE = 2, SUCCESS = 3 }
    /// <summary>
    /// The page subtracts a button's number from RARE_4, which needs values without gaps.
    /// </summary>
    public enum Rarity { RARE_4 = 4, RARE_3 = 3, RARE_2 = 2 }
    public enum RewardType { UNIT = 0, WEAPON = 1 }

    /// <summary>The gateway has no row: it follows the background.</summary>
    public const string ITEM_NAME_TEXT_GATEWAY = "鳥居 ： ";
    public const string ITEM_NAME_TEXT_BG = "背景 ： ";
    public const string ITEM_NAME_TEXT_REVERSE_PRODUCTION = "逆転演出 ： ", ITEM_NAME_TEXT_REWARD_NUM = "報酬数 ： ";
    public const string ITEM_NAME_TEXT_NEW_GET = "新規獲得 ： ", ITEM_NAME_TEXT_RARITY = "レアリティ ： ";
    public const string ITEM_NAME_TEXT_REWARD_TYPE = "報酬タイプ ： ";
    public const int SETTING_FONT_SIZE = 20, RECEIVE_NUM_MAX = 10;

    /// <summary>
    /// Renaming a key loses the choice stored under the old one.
    /// </summary>
    protected const string GatewayKey = "GachaDebugGateway", BgKey = "GachaDebugBg", ReverseKey = "GachaDebugReverseProduction";
    protected const string RewardNumKey = "GachaDebugRewardNum", NewGetKey = "GachaDebugNewGet", RarityKey = "GachaDebugRarity";
    protected const string RewardTypeKey = "GachaDebugRewardType";

    public static readonly Vector2 SETTING_BUTTON_SIZE = new(150, 40), SETTING_LABEL_SIZE = new(640, 48);

    /// <summary>In the order of their enumerations.</summary>
    protected static readonly IReadOnlyList<string> BgTexts = ["青空", "夕日", "夜空"],
        RewardTypeTexts = ["武将", "武器"], ReverseTexts = ["演出無し", "雷", "八咫烏(失敗) ", "八咫烏(成功) "];

    public override void OnDebugGUI() { }
}
