/*
 * Runs the member page of a raid result. Setup keeps the parameter that praise and regrouping read
 * later, fills the prepared rows and hands each active one the callbacks for its two buttons. A
 * friend request reports only a refusal, while a praise acts on the buttons of the whole list.
 * Regrouping enters the room again under the next increment count, and the routine it runs in also
 * holds back the exit button.
 */
using Answer = ONYR.UI.Scenes.Myroom.Menu.Friend.RequestFriendApiResponseStatus;

namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>Fills the list of members, sends friend requests, and gathers the room again.</summary>
public sealed class BigBattleMemberListScreenController : ComponentBase
{
    private const string NoRoomText = "同じ合戦ルームに参加することが出来ませんでした";

    private BigBattleMemberListScreenParameter raid = new();
    /// <summary>
    /// Both buttons test IsRunning on this, so a second tap starts no second entry and the player
    /// can't leave in the middle of one.
    /// </summary>
    private Routine? entering;

    [Authored] private List<BigBattleMemberDataDisplay> MemberDataDisplayList { get; set; } = [];
    [Authored] private Grid Rows { get; set; } = null!;
    [Authored] private SceneObject ExplanationObject { get; set; } = null!;
    [Authored] private SceneObject CheerUPTextObject { get; set; } = null!;
    [Authored] private SceneObject Alone { get; set; } = null!;
    [Authored] private UnitTextureMask Hero { get; set; } = null!;

    public void Setup(BigBattleMemberListScreenParameter parameter)
    {
        raid = parameter;
        ExplanationObject.SetActive(!raid.isLose);
        CheerUPTextObject.SetActive(raid.isLose);
        // One negative point marks the whole list: with 300, -1 and 120 all three rows are told
        // that counting goes on.
        var isCounting = Array.Exists(raid.battleMembers, member => member.assessment_point < 0);
        // Rows are authored, not created here. With five rows and three members, rows 0 to 2 are
        // set up and rows 3 and 4 are switched off.
        foreach (var (index, row) in MemberDataDisplayList.Index())
        {
            row.IsActive = index < raid.battleMembers.Length;
            if (row.IsActive) row.Setup(raid.battleMembers[index], OnClickPraiseButton, OnClickRequestButton, isCounting, raid.isLose);
        }
        Rows.LayOut();
        Alone.SetActive(raid.battleMembers.Length == 1);
        Rows.Transform.LocalPosition = new(0, Alone.ActiveSelf ? -230 : 72, 0);
        if (raid.battleMembers is [var own]) Hero.Setup(ScreenType.HOME, own.unit_id);
    }

    public void Release()
    {
        // Goes through all rows, also those that Setup left inactive, so a row's Release must bear
        // a call without a Setup before it.
        foreach (var row in MemberDataDisplayList) row.Release();
        Hero.Release();
        // The raid may have opened stages and raised grades.
        UserData.BigBattleStageDict.Clear();
    }

    public void OnClickRequestButton(int userId) => StartRoutine(RequestFriend(userId));

    public void OnClickPraiseButton(int userId) => StartRoutine(new Task(BigBattleMenuApiClient.ExecutePraise(
        new() { praise_user_id = userId, big_battle_room_id = raid.bigBattleRoomId, room_increment_count = raid.roomIncrementCount }))
        .OnComplete(_ => MemberDataDisplayList.ForEach(row => row.SetEnablePraiseButton(false))));

    /// <summary>Another round with the same members.</summary>
    [Callable]
    public void OnClickOKButton()
    {
        if (entering is not { IsRunning: true }) entering = StartRoutine(Regroup());
    }

    [Callable]
    public void OnClickExitRoom()
    {
        if (entering is not { IsRunning: true }) BigBattleMenuTopScreen.Open();
    }

    /// <summary>
    /// BECAME_FRIEND counts as success like OK. Null means that there is nothing to tell, and the
    /// caller then opens no dialog.
    /// </summary>
    private static string? RefusalOf(Answer answer) => answer is Answer.OK or Answer.BECAME_FRIEND ? null : FriendConst.TextOf(answer);

    private IEnumerator RequestFriend(int userId)
    {
        var request = FriendApiClient.RequestFriend(new() { request_user_id = userId });
        // The block ends with this statement, before the dialog below needs the player's tap.
        using (CommonUI.BlockInput()) yield return request;
        if (request.Succeeded && RefusalOf((Answer)request.Response.result_status) is { } text)
            yield return Dialogs.TellAsync(text, parent: SceneObject);
    }

    /// <summary>However the room is missed, the player is told once and goes home.</summary>
    private IEnumerator Regroup()
    {
        // Shared with the local functions below: the entry's callbacks set it, and it is read once
        // the entry task has ended.
        var isMissed = false;
        yield return RoomEntryTask.Create(new RoomEntryParameter
        {
            EntryStatus = RoomEntryStatus.REASSEMBLY,
            StageId = raid.bigBattleStageId,
            RoomId = raid.bigBattleRoomId,
            RoomIncrementCount = raid.roomIncrementCount + 1,
            DeckNumber = UserData.CurrentDeckNumber,
            OnNotFoundError = Miss,
            OnErrorRealtimeConnect = Miss,
            RealtimeRoomNotFoundErrorPopupTask = new Task(MissLater()),
            // No room is found then, which tells the player.
            OnErrorEntryRoom = code => Debug.LogError("ルーム参加・作成失敗 / ErrorCode: " + code),
        }, SceneObject);
        if (!isMissed) yield break;
        yield return LoadingWindow.Instance!.CloseAsync();
        RealtimeRoom.Disconnect();
        yield return Dialogs.TellAsync(NoRoomText, parent: SceneObject);
        BigBattleResultScene.GoToMyroom();

        void Miss() => isMissed = true;

        // A task is wanted here instead of a callback. Calling this only creates the iterator, and
        // the flag is set when the task first advances it.
        IEnumerator MissLater()
        {
            Miss();
            yield break;
        }
    }
}
