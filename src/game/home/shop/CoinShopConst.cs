/*
 * Supplies the shop with numbers that are matched against ids in product and bonus data, and with
 * text templates that its windows fill in.
 */
namespace ONYR.UI.Scenes.Myroom.Shop.Const;

/// <summary>The codes and texts of the coin shop.</summary>
public static class CoinShopConst
{
    public enum SelectAgeButtonType { NONE, UNDER_FIFTEEN, UNDER_NINETEEN, OVER_TWENTY }

    /// <summary>
    /// Cast from a product's layout_type_id, so the order counts: ICON is 0, CAMPAIGN_BANNER_S 1,
    /// CAMPAIGN_BANNER_L 2.
    /// </summary>
    public enum LayoutType { ICON, CAMPAIGN_BANNER_S, CAMPAIGN_BANNER_L }

    public enum BonusType { LUCKY_BOX = 1, GOOD_VALUE_PACK = 2 }

    public const int ADULT_AGE = 20;

    /// <summary>
    /// The two alert texts carry %a, not {0}: the window formats the amount first, say 30000 to
    /// 30,000, and then replaces the mark.
    /// </summary>
    public const string
        REMAIN_TEXT = "今月の残り購入可能額：{0:#,0}円",
        COIN_PAYMENT_TEXT = "(有償：{0})",
        PURCHASE_ALERT_TEXT = "今月の宝玉購入額が%a円を超えます\n購入を続けますか？",
        PURCHASE_ALERT_OVER_TEXT = "今月の宝玉購入額が%a円を超えています\n購入を続けますか？",
        REPLACE_PURCHASE_ALERT_TEXT = "%a",
        PURCHASE_ALERT_AMOUNT_FORMAT = "{0:#,0}",
        PRICE_FORMAT = "￥{0}",
        AGE_RANGE_TEXT_MIN = "{0}歳以下　月額{1:#,0}円（税込み）まで",
        AGE_RANGE_TEXT_MID = "{0}歳以上{1}歳以下　月額{2:#,0}円（税込み）まで",
        AGE_RANGE_TEXT_MAX = "20歳以上　購入限度額なし",
        BIRTH_DATE_TEXT = "{0}  年          {1}  月",
        REGISTER_INPUT_AGE_TEXT = "{0}年{1}月生まれの宝玉購入限度額",
        AGE_REGISTER_TEXT = "設定ありがとうございます\n生年月日確認を完了しました",
        INDEX_SQUARE = "■";

    /// <summary>The parameter of windows that need nothing but the back key.</summary>
    internal static WindowParameterBase Closable => new() { disableBackKey = false };
}
