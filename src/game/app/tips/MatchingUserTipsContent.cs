/*
 * Setup fills one card per player, destroys the cards left over, and starts a routine that turns
 * to the next card after AutoChangeInterval seconds. The routine and the pager's page callback
 * share changeElapsedTime and nowItemIndex, so a swipe restarts the wait. Realtime events only
 * refresh the two counters; the cards stay as Setup made them. Release must come before another
 * Setup, because the routine runs on CommonUI and doesn't end by itself.
 */
namespace ONYR.UI.Utility.Load;

/// <summary>The players who gather for a raid, one card each, and how many of them are there and ready.</summary>
public sealed class MatchingUserTipsContent : TipsContent, IRealtimeListener
{
    private const float AUTO_CHANGE_INTERVAL = 10;

    private Routine? observeChange;
    private float changeElapsedTime;
    private int nowItemIndex, playerNum, readyPlayerNum;

    [Authored] private SwipePagerController SwipePagerCtrl { get; set; } = null!;

    /// <summary>Enough for the largest room.</summary>
    [Authored] private MatchingUserTipsItem[] ItemArray { get; set; } = [];
    [Authored] private RecyclingList WrapContent { get; set; } = null!;

    /// <summary>Seconds that a card stays.</summary>
    [Authored] private float AutoChangeInterval { get; set; } = AUTO_CHANGE_INTERVAL;
    [Authored] private Label ReadyUserCountLabel { get; set; } = null!;
    [Authored] private Label MatchingUserCountLabel { get; set; } = null!;

    public int ReadyUserCountSetter { set => ReadyUserCountLabel.Text = $"{value}"; }
    public int MatchingUserCountSetter { set => MatchingUserCountLabel.Text = $"{value}"; }

    public override void Setup(TipsContentParameter parameter)
    {
        // Without an array of players nothing is set up, and no routine starts.
        if (parameter.matchingPlayerArray is not { } players) return;
        var shown = Order(players).Take(ItemArray.Length).ToList();
        // The container shows all that it has.
        foreach (var unused in ItemArray.Skip(shown.Count)) unused.SceneObject.DestroyNow();
        // Cards now match the shown players one to one. The array only shrinks, so a later Setup
        // can't show more players than this one.
        ItemArray = ItemArray[..shown.Count];
        for (var i = 0; i < shown.Count; i++)
        {
            ItemArray[i].IsActive = true;
            ItemArray[i].Setup(shown[i]);
        }
        WrapContent.SortByMovement();
        SwipePagerCtrl.Setup(OnChangePage, defaultPageNumber: 1, isChangeFinished: false);
        (changeElapsedTime, nowItemIndex, playerNum) = (0, 0, shown.Count);
        (ReadyUserCountSetter, MatchingUserCountSetter) = (0, playerNum);
        observeChange = CommonUI.Instance.StartRoutine(ObserveChange());
        CheckReadyMember();
    }

    public void CheckReadyMember()
    {
        var ready = RealtimeNetwork.PlayerList.Count(player => PlayerPropertiesData.GetUserStatus(player.CustomProperties)
            is PlayerPropertiesData.UserStatus.BATTLE or PlayerPropertiesData.UserStatus.WAIT_BATTLE_START);
        // The label is written only when the number has changed, since every property change of a
        // player leads here.
        if (ready != readyPlayerNum) ReadyUserCountSetter = readyPlayerNum = ready;
    }

    public void OnRealtimePlayerDisconnected(RealtimePlayer player)
    {
        MatchingUserCountSetter = RealtimeNetwork.PlayerList.Count;
        CheckReadyMember();
    }

    public void OnRealtimePlayerPropertiesChanged(RealtimePlayer player, RealtimeTable changes) => CheckReadyMember();

    /// <summary>The player comes first, the others as they joined.</summary>
    private static IEnumerable<MatchingPlayerData> Order(Player[] players)
    {
        // The player's own entry is found by user_id, and everyone else keeps the array's order.
        // If it is missing, the others start at the first card.
        var self = UserData.Player;
        var others = players.Where(player => player.Status?.user_id != self.Status?.user_id);
        return players.Except(others).Take(1).Select(player => new MatchingPlayerData { player = player })
            .Concat(others.Select(player => new MatchingPlayerData
            {
                player = player,
                isFriend = self.FriendList is not null
                && self.IsFriend(player.Status?.user_id ?? 0)
            }));
    }

    private IEnumerator ObserveChange()
    {
        while (true)
        {
            yield return null;
            changeElapsedTime += Clock.Delta;
            // With fewer than two cards there is nothing to turn to.
            if (changeElapsedTime < AutoChangeInterval || playerNum < 2) continue;
            changeElapsedTime = 0;
            // Wraps round: with 3 cards, index 2 goes to 0, and the pager gets page 1, since its
            // pages count from 1.
            nowItemIndex = (nowItemIndex + 1) % playerNum;
            SwipePagerCtrl.CenteringSelectPage(nowItemIndex + 1, isPlayPageChangeSE: true);
        }
    }

    /// <summary>A card that the player swipes to has the whole time too.</summary>
    private void OnChangePage(SceneObject page) => (changeElapsedTime, nowItemIndex) = (0, SwipePagerCtrl.DisplayPageNumber - 1);

    public override void Release()
    {
        // Stopped first, so that the routine can't turn pages on cards already released.
        observeChange?.Stop();
        foreach (var item in ItemArray)
        {
            item.Release();
            item.IsActive = false;
        }
        SwipePagerCtrl.Release();
    }
}
