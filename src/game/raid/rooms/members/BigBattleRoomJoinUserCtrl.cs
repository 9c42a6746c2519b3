/*
 * Shows one seat and holds its member's data, switching between the accepting view and the joined
 * view. Setup numbers the seat and empties it, Join fills it, UpdateJoinUser renews the member's
 * data and Accepting empties it again. Whether the member is ready is kept only in ReadyMark,
 * which AreYouReady reads back. Touches go out through OnDeckChange, OnDeckDetail and OnInvite,
 * and are dropped while these are unset.
 */
namespace ONYR.UI.Scenes.Matching;

/// <summary>One seat of the waiting room: empty, or with a member and whether it is ready.</summary>
public sealed partial class BigBattleRoomJoinUserCtrl : ComponentBase
{
    private const string CallForMembers = "参戦要請を送りましょう";

    [Authored] private SceneObject JoinedView { get; set; } = null!;
    [Authored] private SceneObject AcceptingView { get; set; } = null!;
    [Authored] private Label AcceptingLabel { get; set; } = null!;

    /// <summary>Only the player's own seat has one.</summary>
    [Authored] private Button? DeckChangeButton { get; set; }
    [Authored] private Button DeckDetailButton { get; set; } = null!;
    [Authored] private SceneObject LoadingIcon { get; set; } = null!;
    [Authored] private SceneObject ReadyMark { get; set; } = null!;
    [Authored] private SceneObject HostMark { get; set; } = null!;
    [Authored] private BigBattleRoomJoinUserChatBalloon ChatBalloon { get; set; } = null!;
    [Authored] public MatchingPlayerStatusDisplay StatusDisplay { get; set; } = null!;
    [Authored] public ScreenActivateAnimation ActivateAnimation { get; set; } = null!;

    public int MemberID { get; private set; }

    /// <summary>0 while the seat is empty.</summary>
    public int RealtimePlayerID { get; private set; }
    public Player? PlayerData { get; private set; }
    public int UserId => PlayerData?.Status?.user_id ?? 0;
    /// <summary>
    /// An empty seat has UserId 0, so the null test keeps it from passing for the player's own if
    /// UserContext.UserId is 0 too.
    /// </summary>
    public bool IsMyControl => PlayerData is not null && UserId == UserContext.UserId;

    /// <summary>Matching fills the seats, on the conditions that the room has set. Nobody reads it at present.</summary>
    public bool IsAutoMatchingSettingCondition { get; set; }
    public Action? OnDeckChange { get; set; }
    public Action<Player>? OnDeckDetail { get; set; }

    /// <summary>The host has touched the seat while it was empty.</summary>
    public Action? OnInvite { get; set; }

    public void Setup(int memberId, bool isRoomOpen)
    {
        MemberID = memberId;
        AcceptingLabel.Text = !RealtimeNetwork.IsMasterClient ? BigBattleRoomConst.GUEST_WAIT_MEMBER_TEXT
            : isRoomOpen ? BigBattleRoomConst.HOST_ROOM_OPEN_AFTER_TEXT
            : CallForMembers;
        // Set only here, so after a change of host the button keeps its state until Setup runs
        // again, which also empties the seat.
        AcceptingView.GetComponent<Button>()!.SetEnable(RealtimeNetwork.IsMasterClient);
        Accepting();
    }

    public void Accepting()
    {
        (PlayerData, RealtimePlayerID) = (null, 0);
        // Makes the display forget its unit and weapon, so the next member's icons are loaded even
        // when the ids are the same.
        StatusDisplay.Release();
        LoadingIcon.SetActive(false);
        JoinedView.SetActive(false);
        AcceptingView.SetActive(true);
    }

    /// <summary>A seat that is taken stays as it is.</summary>
    public void Join(Player playerData, int realtimePlayerId)
    {
        // To seat somebody else, Accepting must run first; to renew the same member's data, call
        // UpdateJoinUser.
        if (PlayerData is not null) return;
        RealtimePlayerID = realtimePlayerId;
        AcceptingView.SetActive(false);
        // Comes before UpdateJoinUser because StatusDisplay.Setup does nothing while its object is
        // inactive in the hierarchy.
        JoinedView.SetActive(true);
        ReadyMark.SetActive(false);
        // Without a master client the comparison is with null and fails, so the mark is hidden.
        HostMark.SetActive(realtimePlayerId == RealtimeNetwork.MasterClient?.ID);
        UpdateJoinUser(playerData);
    }

    public void UpdateJoinUser(Player playerData)
    {
        PlayerData = playerData;
        StatusDisplay.Setup(playerData);
    }

    public void ReceiveAutoMatchingEnable()
    {
        if (RealtimeNetwork.IsMasterClient) AcceptingLabel.Text = BigBattleRoomConst.HOST_ROOM_OPEN_AFTER_TEXT;
    }

    public void ChangeDeckOrganizationButton(bool isActive)
    {
        if (DeckChangeButton.Exists()) DeckChangeButton.SetEnableEx(isActive);
    }

    /// <summary>The member is busy with its deck.</summary>
    public void Prepare()
    {
        ReadyMark.SetActive(false);
        LoadingIcon.SetActive(!IsMyControl);
    }

    public void FinishPrepare(Player playerData)
    {
        LoadingIcon.SetActive(false);
        // Data of another user is ignored, but the loading icon has gone by then all the same.
        if (playerData.Status?.user_id == UserId) UpdateJoinUser(playerData);
    }

    public void Ready() => ShowReady(true);

    public void ReadyCancel() => ShowReady(false);

    private void ShowReady(bool isReady)
    {
        ReadyMark.SetActive(isReady);
        // The deck can't be changed while the member is ready; cancelling gives the button back.
        // Seats without the button skip this.
        ChangeDeckOrganizationButton(!isReady);
    }

    public void StartBattle() => DeckDetailButton.SetEnable(false);

    public void StartBattleSuspension() => DeckDetailButton.SetEnable(true);

    /// <summary>An empty seat holds nobody up.</summary>
    public bool AreYouReady() => PlayerData is null || ReadyMark.ActiveSelf;

    public void DisplayChatBalloon() => ChatBalloon.Setup();

    [Callable]
    public void OnClickDeckChangeButton()
    {
        if (IsMyControl) OnDeckChange?.Invoke();
    }

    [Callable] public void OnClickEmptySeat() => OnInvite?.Invoke();

    [Callable]
    public void OnClickDeckDetailButton()
    {
        if (PlayerData is { } member) OnDeckDetail?.Invoke(member);
    }
}
