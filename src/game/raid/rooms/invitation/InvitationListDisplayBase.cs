/*
 * Loads the chat rooms of one type and shows them as rows to tick; the two subclasses supply the
 * type and its wording. SetupAsync must have finished before Show, which builds the rows from the
 * loaded array. Rows report ticks by index, and Selected turns the ticked ids into a list for the
 * caller. MarkInvited adds the ticks to the invited set and redraws, and Release empties the rows,
 * the invited ids and the rooms.
 */
using FriendStatus = ONYR.UI.Scenes.Myroom.OtherPlayerInformationWindow.FriendStatus;

namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>The chat rooms of one kind, to be ticked for an invitation.</summary>
public abstract class InvitationListDisplayBase : ComponentBase
{
    private readonly List<BigBattleInvitationSelectScrollItemBase> rows = [];
    /// <summary>
    /// Both hold chat_room_id values and not indices, so they still fit when the rooms are loaded
    /// again in another order.
    /// </summary>
    private readonly HashSet<int> invited = [], ticked = [];
    private UserChatRoomData[] chatRoomArray = [];

    [Authored] private ScrollViewController ScrollViewCtrl { get; set; } = null!;
    [Authored] private BigBattleInvitationSelectScrollItemBase Item { get; set; } = null!;
    [Authored] private SceneObject EmptyDisplay { get; set; } = null!;

    /// <summary>Keeps the rows in step as they show two things in turn.</summary>
    [Authored] public InfomationSwitchAnimationController AnimationCtrl { get; private set; } = null!;

    /// <summary>What the player is told has been invited.</summary>
    public abstract string InvitedTypeText { get; }

    public bool IsRoomExist => chatRoomArray.Length > 0;

    /// <summary>The ticked chat rooms, in the order of the list.</summary>
    public List<int> Selected => [.. chatRoomArray.Select(room => room.chat_room_id).Where(ticked.Contains)];

    public Action? OnUpdateWindowState { get; set; }

    protected abstract ChatRoomType ChatRoomType { get; }

    public IEnumerator SetupAsync(int[] invitationIdArray)
    {
        // Adds to the set instead of replacing it, so the empty array that Reload passes keeps the
        // ids known before.
        invited.UnionWith(invitationIdArray);
        yield return ChatApiClient.GetChatRoomList(
            new() { chat_room_type = (int)ChatRoomType }, answer => chatRoomArray = [.. (answer.chat_room_list ?? []).Where(CanCome)]);
    }

    /// <summary>Those who have never signed in belong to the game.</summary>
    private bool CanCome(UserChatRoomData room) => ChatRoomType != ChatRoomType.FRIEND || room.last_login_time.Length > 0;

    /// <summary>Shows the list from its start, with nothing ticked.</summary>
    public void Show()
    {
        ticked.Clear();
        // The old rows must go first, since OnCreateItem appends to the same list.
        DropRows();
        EmptyDisplay.SetActive(!IsRoomExist);
        if (IsRoomExist) ScrollViewCtrl.Setup(chatRoomArray.Length, OnCreateItem, OnInitializeItem);
        AnimationCtrl.Setup(null);
        AnimationCtrl.RestartAnimation();
        OnUpdateWindowState?.Invoke();
    }

    public void MarkInvited()
    {
        // Must come before Show, which clears the ticks.
        invited.UnionWith(ticked);
        Show();
    }

    private void OnCreateItem(int count, SceneObject parent)
    {
        for (var i = 0; i < count; i++)
        {
            rows.Add(Util.Instantiate(Item, parent));
            rows[^1].OnClickSelect = OnCliskSelect;
            if (rows[^1] is BigBattleInvitationFriendSelectScrollItem friend) friend.OnUpdateFriendStatus = OnUpdateFriendStatus;
        }
    }

    private void OnInitializeItem(SceneObject row, int wrapIndex, int realIndex)
    {
        // The scroll view counts downwards: a realIndex of -3 is room 3. An index outside the
        // array leaves the row untouched.
        var index = -realIndex;
        if (chatRoomArray.ElementAtOrDefault(index) is not { } room) return;
        row.GetComponent<BigBattleInvitationSelectScrollItemBase>()!.Setup(room, index, ticked.Contains(room.chat_room_id), invited);
    }

    private void OnCliskSelect(int index, bool isSelect)
    {
        if (isSelect) ticked.Add(chatRoomArray[index].chat_room_id);
        else ticked.Remove(chatRoomArray[index].chat_room_id);
        OnUpdateWindowState?.Invoke();
    }

    private void OnUpdateFriendStatus(bool isChatBlockChanged, bool isFriendStatusChanged, FriendStatus friendStatus, int userId)
    {
        // A change of the chat block alone reloads nothing, nor does any change while the list is
        // hidden.
        if (isFriendStatusChanged && SceneObject.ActiveInHierarchy) StartRoutine(Reload());

        IEnumerator Reload()
        {
            // Holds until the routine ends, so no row can be touched between the request and the
            // redraw.
            using var block = CommonUI.BlockInput();
            ChatProfiles.ForgetFriends();
            yield return SetupAsync([]);
            Show();
        }
    }

    private void DropRows()
    {
        DestroyImmediateSceneObject(rows);
        rows.Clear();
    }

    /// <summary>
    /// The ticks stay until the next Show, yet Selected is empty at once because it is drawn from
    /// chatRoomArray.
    /// </summary>
    public void Release()
    {
        DropRows();
        invited.Clear();
        chatRoomArray = [];
    }
}

public sealed class FriendInvitationListDisplay : InvitationListDisplayBase
{
    public override string InvitedTypeText => "フレンド";
    protected override ChatRoomType ChatRoomType => ChatRoomType.FRIEND;
}

public sealed class GroupInvitationListDisplay : InvitationListDisplayBase
{
    public override string InvitedTypeText => "グループ";
    protected override ChatRoomType ChatRoomType => ChatRoomType.GROUP;
}
