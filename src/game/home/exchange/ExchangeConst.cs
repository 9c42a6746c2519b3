namespace ONYR.UI.Scenes.Myroom.Exchange;

public static class ExchangeConst
{
    /// <summary>The loader group of the exchange's templates, and their names.</summary>
    public const string LOADER_NAME = "Exchange";
    public const string EXCHANGE_SELECT_TARGET_ITEM_NAME = "ExchangeSelectTargetItem", EXCHANGE_ITEM_ICON_NAME = "ExchangeItemIcon";
    public const string EXCHANGE_ITEM_COUNTER_LABEL_NAME = "ExchangeItemCounterLabel";
    public const string EXCHANGE_ABILITY_CONTENT_NAME = "ExchangeAbilityContent", EXCHANGE_ABILITY_ITEM_NAME = "ExchangeAbilityItem";

    public const int MIN_EXCHANGE_NUM = 1, MAX_EXCHANGE_NUM = 99;
    public const string EXECUTE_ANOTHER = "あと", EXCHANGE_ENABLED_NUM = "個交換可能です";

    /// <summary>The titles of the counters under an icon.</summary>
    public const string HAVE_TEXT = "所持 ", NEED_TEXT = "必要 ", STOCK_TEXT = "在庫 ";

    internal static SceneObject Template(string name) => ObjectLoader.Load<SceneObject>(LOADER_NAME, name)!;
}
