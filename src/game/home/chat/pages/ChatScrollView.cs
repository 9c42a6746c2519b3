namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A list of rooms or of people on a page of the chat.</summary>
public abstract class ChatScrollView<TRow> : ComponentBase where TRow : ChatScrollItem
{
    private List<UserChatRoomData> rooms = [];
    private bool isStale;

    [Authored] private ScrollViewController ScrollViewCtrl { get; set; } = null!;
    [Authored] private TRow ScrollItemBase { get; set; } = null!;

    protected List<TRow> ItemList { get; } = [];

    public void CreateItemList(int createNum, SceneObject parent)
    {
        for (var i = 0; i < createNum; i++) ItemList.Add(Util.Instantiate(ScrollItemBase, parent));
    }

    public void OnInitializeItem(SceneObject itemObj, int wrapIndex, int realIndex)
    {
        if (rooms.ElementAtOrDefault(-realIndex) is { } room) Fill(itemObj.GetComponent<TRow>()!, room);
    }

    public void Release()
    {
        foreach (var row in ItemList) row.Release();
        DestroyImmediateSceneObject(ItemList);
        ItemList.Clear();
        (rooms, isStale) = ([], false);
    }

    protected abstract void Fill(TRow row, UserChatRoomData room);

    /// <summary>Pages are prepared while they are hidden, so the rows are made when the list is first seen.</summary>
    protected void Show(IEnumerable<UserChatRoomData> entries)
    {
        Release();
        (rooms, isStale) = ([.. entries], true);
    }

    protected override void AfterFrame()
    {
        if (!isStale) return;
        isStale = false;
        ScrollViewCtrl.Setup(rooms.Count, CreateItemList, OnInitializeItem);
    }
}
