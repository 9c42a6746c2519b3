/*
 * Turns one ProductData into a row of the shop. TypeOf picks the kind of row, and Setup fills the
 * matching entry of FieldList and keeps the product. The click handlers work from that kept
 * product: one passes its id to the CoinShopController above in the hierarchy, the other looks for
 * a lucky box with the same item id.
 */
using Plovak.Brova.Client.Purchase;

namespace ONYR.UI.Scenes.Myroom.Shop;

/// <summary>One product: a heap of coins with its amount, or a campaign's banner.</summary>
public sealed class CoinShopTopItem : ComponentBase
{
    public enum ItemType { NORMAL, BONUS, CAMPAIGN_S, CAMPAIGN_L }

    /// <summary>The widgets of one kind of row. It needs only those that it shows.</summary>
    public sealed class ItemUIField
    {
        [Authored] public ItemType ItemType { get; set; }
        [Authored] public SceneObject FieldRoot { get; set; } = null!;
        [Authored] public Label? PriceLabel { get; set; }
        [Authored] public SceneObject? ImageRoot { get; set; }
        [Authored] public Label? BalloonLabel { get; set; }
        [Authored] public SceneObject? BalloonObject { get; set; }
        [Authored] public Label? AmountLabel { get; set; }
        [Authored] public Label? TimeLimitLabel { get; set; }
        [Authored] public SceneObject? TimeLimitObject { get; set; }
        [Authored] public Label? AdditionalInformationLabel { get; set; }
        [Authored] public Button? PurchaseButton { get; set; }
        [Authored] public Sprite? PurchaseButtonSprite { get; set; }
        [Authored] public Sprite? PurchaseButtonLabelSprite { get; set; }
    }

    private const int ICON_DEPTH = 1, IconSize = 128;
    /// <summary>
    /// The second is used when the product has an end time, the first when it has none.
    /// </summary>
    private static readonly Vector3 purchaseButtonNormalPosition = new(190, 0, 0), purchaseButtonTimeLimitPosition = new(190, 20, 0);

    private ProductData? userProduct;

    [Authored] private List<ItemUIField> FieldList { get; set; } = [];

    /// <summary>
    /// Empty until Setup has run, and the controller ignores a click with an empty id.
    /// </summary>
    public string ProductId => userProduct?.product_id ?? "";

    /// <summary>
    /// A bonus counts only in the ICON layout: layout 0 with bonus 5 gives BONUS, with bonus 0
    /// NORMAL. Banners keep their type whatever the bonus, and an unknown layout becomes NORMAL.
    /// </summary>
    public static ItemType TypeOf(ProductData product) => (CoinShopConst.LayoutType)product.layout_type_id switch
    {
        CoinShopConst.LayoutType.CAMPAIGN_BANNER_L => ItemType.CAMPAIGN_L,
        CoinShopConst.LayoutType.CAMPAIGN_BANNER_S => ItemType.CAMPAIGN_S,
        CoinShopConst.LayoutType.ICON when product.bonus >= 1 => ItemType.BONUS,
        _ => ItemType.NORMAL,
    };

    public void Setup(ProductData product)
    {
        userProduct = product;
        var type = TypeOf(product);
        // Without an entry for this type the row stays as authored, though the product is already
        // kept.
        if (FieldList.Find(each => each.ItemType == type) is not { } field) return;
        var (isCampaign, hasEnd) = (type is ItemType.CAMPAIGN_S or ItemType.CAMPAIGN_L, !string.IsNullOrEmpty(product.end_time));
        // Null means no limit. With a limit of 3 and one purchase made, 2 are left.
        var left = product.limit_number - product.user_execute_number;
        // Other entries aren't switched off here, so the row relies on being a fresh instance.
        field.FieldRoot.SetActive(true);
        if (field.ImageRoot.Exists()) ShowPicture(field.ImageRoot, product.image, isCampaign);
        field.AmountLabel.Write($"{product.amount}");
        field.PriceLabel.Write(string.Format(CoinShopConst.PRICE_FORMAT, product.price));
        if (type == ItemType.BONUS) field.AdditionalInformationLabel.Write($"[271a0a]宝玉増量！ [cc1a1a]{product.bonus} [271a0a]個お得！");
        // Clears the text when nothing is left, and also when there is no limit, since null > 0 is
        // false.
        if (isCampaign) field.AdditionalInformationLabel.Write(left > 0 ? $"[271a0a]あと [cc1a1a]{left} [271a0a]回限定！" : "");

        // A campaign with an end names the period, and a bonus product with a limit names that
        // limit. This is the whole limit, not the rest: 3 stays 3 after a purchase. In other cases
        // null hides the balloon.
        var balloon = isCampaign && hasEnd ? "期間限定！" : type == ItemType.BONUS && left is not null ? $"{product.limit_number}回限定！" : null;
        field.BalloonObject.SetShown(balloon is not null);
        field.BalloonLabel.Write(balloon);
        // A campaign without an end still shows the line, reading that there is no time limit.
        // Other products without an end hide it.
        field.TimeLimitObject.SetShown(hasEnd || isCampaign);
        field.TimeLimitLabel.Write(!hasEnd ? "期限なし"
            : DateTimeHelper.ParseExact(product.end_time).ToString("期限：MM/dd HH:mm まで"));

        // No limit, or at least one left. At 0 the button and both its sprites are switched off.
        var canBuy = left is null or > 0;
        if (field.PurchaseButton is not Button button) return;
        // Banner rows keep the button where the template has it.
        if (!isCampaign) button.Transform.LocalPosition = hasEnd ? purchaseButtonTimeLimitPosition : purchaseButtonNormalPosition;
        button.Enabled = canBuy;
        foreach (var sprite in (Sprite?[])[field.PurchaseButtonSprite, field.PurchaseButtonLabelSprite])
            if (sprite.Exists()) sprite.SetEnable(canBuy);
    }

    private void ShowPicture(SceneObject root, string name, bool isBanner)
    {
        // A banner is a texture on the root itself, while coins get an icon created beneath it.
        if (isBanner) root.GetComponent<TextureLoader>().Show(name);
        else ObjectFactory.Icon.Create<CoinIcon>(root)!.SetupAsync(IconSize, ICON_DEPTH, name);
    }

    [Callable] public void ExecutePurchase() => GetComponentInParent<CoinShopController>()!.OnClickPurchaseCoinButton(ProductId);

    /// <summary>Explains a lucky box. Other products have nothing to explain.</summary>
    [Callable]
    public void OnClickImage()
    {
        // The first box with the product's item id is taken, and without one the click does
        // nothing.
        if (MasterData.LuckyBox.Values.FirstOrDefault(box => box.google_item_id == userProduct?.item_id) is { } box)
            StartRoutine(Dialogs.OpenAsync<LuckyBoxDetailWindow>(new LuckyBoxDetailWindowParameter
            {
                title = box.title,
                explanation = box.explanation,
                expire = box.expire,
                maxTimes = MasterData.GetLuckyBoxMaxTimes(box.luckybox_id, isCountPurchase: true),
            }));
    }
}
