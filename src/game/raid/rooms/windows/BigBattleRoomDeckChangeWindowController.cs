/*
 * Makes one page for each of the player's decks and opens the pager on the deck in use. Setup must
 * come before CurrentDeckNumber is read, and Relase must clear the pages before the next Setup,
 * which only adds.
 */
namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>The player's decks as pages.</summary>
public sealed class BigBattleRoomDeckChangeWindowController : ComponentBase
{
    private readonly List<BigBattleRoomDeckChangeScrollItem> deckItemList = [];

    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private Grid Grid { get; set; } = null!;
    [Authored] private BigBattleRoomDeckChangeScrollItem DeckItemResource { get; set; } = null!;
    [Authored] private SwipePagerController SwipePagerCtrl { get; set; } = null!;

    /// <summary>
    /// Pages count from 1 and the list from 0, so page 3 is deckItemList[2].
    /// </summary>
    public int CurrentDeckNumber => deckItemList[SwipePagerCtrl.DisplayPageNumber - 1].DeckNumber;

    public Task Setup(int prevDeckNumber)
    {
        foreach (var deck in UserData.Player.DeckDataList!)
        {
            deckItemList.Add(Util.Instantiate(DeckItemResource, Grid.SceneObject));
            deckItemList[^1].Setup(deck, UserData.Player);
        }
        Grid.LayOut();
        ScrollView.ResetPosition();
        // A deck that is not found gives -1, which Math.Max turns into 0, and so the first page
        // opens.
        var page = Math.Max(0, deckItemList.FindIndex(item => item.DeckNumber == prevDeckNumber)) + 1;
        return SwipePagerCtrl.SetupAsync(null, page, isChangeFinished: false);
    }

    public void DisableNotCenterObject() => SwipePagerCtrl.DisableNotCenterObject();

    public void Relase()
    {
        SwipePagerCtrl.Release();
        DestroyImmediateSceneObject(deckItemList);
        deckItemList.Clear();
    }
}
