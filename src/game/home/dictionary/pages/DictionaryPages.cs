using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>Entries as pages of four rows. The rows are made once, and filled anew for every page.</summary>
public abstract class DictionaryPages<TEntry>(string rowTemplate) : DictionaryView where TEntry : class
{
    private List<TEntry> shown = [];

    [Authored] private Grid ItemParentGrid { get; set; } = null!;
    [Authored] private PagerController PagerController { get; set; } = null!;

    /// <summary>How many of all entries the player has met.</summary>
    [Authored] private Label? CountLabel { get; set; }

    protected List<DictionaryRow<TEntry>> Rows { get; } = [];
    protected int Page => PagerController.NowPageNum;

    public virtual void OnSetPageData(int pageNum)
    {
        FillRows(pageNum);
        if (AnimationCtrl.Exists()) AnimationCtrl.RestartAnimation();
    }

    public override void Release()
    {
        base.Release();
        foreach (var row in Rows)
        {
            row.Release();
            row.SceneObject.DestroyNow();
        }
        Rows.Clear();
        PagerController.Release();
        if (AnimationCtrl.Exists()) AnimationCtrl.Release();
    }

    protected void Build(List<TEntry> entries, Func<TEntry, bool> isMet)
    {
        while (Rows.Count < VERTICAL_ITEM_NUM) Rows.Add(Create<DictionaryRow<TEntry>>(rowTemplate, ItemParentGrid.SceneObject));
        ItemParentGrid.LayOut();
        CountLabel.Write($"{entries.Count(isMet)} / {entries.Count}");
        PagerController.SetFlickEvent(OnSetPageData);
        PagerController.SetPageNum(entries.Count, ITEM_OBJECT_MAX_NUM_ALLY_UNIT);
        if (AnimationCtrl.Exists()) AnimationCtrl.Setup(null);
        IsEndSetup = true;
    }

    /// <summary>Shows the page, or the last one when the list is too short for it.</summary>
    protected void Show(List<TEntry> entries, int page)
    {
        shown = entries;
        PagerController.SetPageNum(entries.Count, ITEM_OBJECT_MAX_NUM_ALLY_UNIT);
        PagerController.SetFirstPageData(Math.Min(page, PageOf(entries.Count - 1)));
    }

    protected void FillRows(int pageNum)
    {
        var first = (pageNum - 1) * ITEM_OBJECT_MAX_NUM_ALLY_UNIT;
        foreach (var (index, row) in Rows.Index())
            row.Setup([.. shown.Skip(first + index * HORIZONTAL_ICON_NUM).Take(HORIZONTAL_ICON_NUM)]);
    }

    /// <summary>The first page for an entry that isn't there.</summary>
    protected static int PageOf(int index) => Math.Max(0, index) / ITEM_OBJECT_MAX_NUM_ALLY_UNIT + 1;
}
