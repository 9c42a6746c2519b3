namespace ONYR.Libraries.Purchase;

/// <summary>The texts of the purchases' notices. "%a" stands for the error's code.</summary>
public static partial class PurchaseErrorConst
{
    public const string
        ERROR_TITLE = "エラー",
        ERROR_TEXT = "購入に失敗しました。\nエラーコード：%a",
        SETUP_ERROR_TEXT = "商品情報の取得に失敗しました\nエラーコード：%a",
        PURCHASE_REQUEST_RETRY_TEXT = "\n時間をおいてもう一度お試しください\n※改善しないようなら、エラーコードをご記入の上、メニューからお問い合わせください",
        REPLACE_ERROR_CODE = "%a",
        TIME_OVER_ERROR_TEXT = "その商品は現在購入する事ができません",
        AGE_AUTH_ERROR_TEXT = "年齢認証エラー";

    public const long SERVICE_CLOSE_CODE = Plovak.Brova.Client.Purchase.ErrorCode.Closed;
}
