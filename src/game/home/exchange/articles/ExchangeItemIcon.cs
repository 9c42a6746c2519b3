/*
 * Draws the picture of some goods and keeps the counters under it in a dictionary by title. The
 * picture and the counters are set up separately; SetupLabelAsync is a coroutine, and until it has
 * made a counter, GetCounterLabel returns null for that title. A label size passes from
 * SetLabelSize to the counters, the grid's cells and the grid's position.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>The icon of goods with counters under it: how many are owned, needed or in stock.</summary>
public sealed class ExchangeItemIcon : ComponentBase
{
    private const int IconDepth = 3, LabelGap = 8;

    private readonly Dictionary<string, ExchangeItemCounterLabel> counterLabelDic = [];

    [Authored] private GoodsIcon Icon { get; set; } = null!;
    [Authored] private Grid LabelGrid { get; set; } = null!;
    [Authored] private int CellHeightOffset { get; set; }
    [Authored] public int IconDrawSize { get; set; } = ThumbnailIcon.TEMPLATE_SIZE;
    [Authored] private Vector2 LabelSize { get; set; }

    /// <summary>A touch tells what the goods are.</summary>
    [Authored] public bool IsHoldPress { get; set; } = true;

    /// <summary>
    /// A type id without a definition gives INVALID.
    /// </summary>
    public GoodsTypeKind GoodsType => MasterData.GetGoodsTypeDefine(Icon.GoodsTypeId)?.Kind ?? GoodsTypeKind.INVALID;
    public int GoodsId => Icon.GoodsId;

    /// <summary>Makes a counter for each title that has none yet.</summary>
    public IEnumerator SetupLabelAsync(params string[] labelNameArray)
    {
        SceneObject? template = null;
        yield return ObjectLoader.LoadAsync<SceneObject>(
            ExchangeConst.LOADER_NAME, ExchangeConst.EXCHANGE_ITEM_COUNTER_LABEL_NAME, loaded => template = loaded);
        // The filter runs as the loop goes, so a title given twice in one call still gets a single
        // counter.
        foreach (var title in labelNameArray.Where(title => !counterLabelDic.ContainsKey(title)))
            (counterLabelDic[title] = Instantiate<ExchangeItemCounterLabel>(template!, LabelGrid.SceneObject)).SetTitle(title);
        SetLabelSize((int)LabelSize.X, (int)LabelSize.Y);
    }

    public ExchangeItemCounterLabel? GetCounterLabel(string labelName) => counterLabelDic.GetValueOrDefault(labelName);

    public void SetLabelSize(int size_x, int size_y)
    {
        // Stored first, because UpdateGridPosition reads the height from it, and a later
        // SetupLabelAsync applies it to new counters.
        LabelSize = new(size_x, size_y);
        foreach (var label in counterLabelDic.Values) label.SetSize(size_x, size_y);
        LabelGrid.CellHeight = size_y + CellHeightOffset;
        LabelGrid.LayOut();
        // Half the picture, half a label and the gap: a picture of 100 with labels 24 high puts
        // the grid at -(100 + 24) / 2 - 8 = -70.
        UpdateGridPosition();
    }

    /// <summary>Hangs the counters under the picture.</summary>
    public void UpdateGridPosition() => LabelGrid.Transform.LocalPosition = new(0, -(IconDrawSize + LabelSize.Y) / 2 - LabelGap, 0);

    public void LoadIcon(GoodsTypeKind goodsType, int goodsId) => LoadIcon(GoodsDetail.TypeIdOf(goodsType), goodsId);

    public void LoadIcon(int goodsTypeId, int goodsId)
    {
        Icon.IsTouchable = IsHoldPress;
        Icon.Setup(goodsTypeId, goodsId, IconDrawSize, IconDepth, OnyrPanelDepth.OverlayScreen, IsHoldPress, null);
    }

    public void SetTextureEnabed(bool isEnabled) => Icon.IsActive = isEnabled;

    /// <summary>
    /// Releases the picture only; the counters stay in the dictionary and are used again.
    /// </summary>
    public void Release() => Icon.Release();
}
