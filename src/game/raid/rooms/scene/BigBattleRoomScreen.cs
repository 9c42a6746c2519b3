namespace ONYR.UI.Scenes.Matching;

/// <summary>The raid's side of the waiting room: where the seats stand, and the ways into the battle and back to the menu.</summary>
public sealed class BigBattleRoomScreen : MatchingPlaceScreen
{
    private const int Success = 1;

    [Authored] private Grid UserListGrid { get; set; } = null!;

    public override void SetupJoinUsersView(IReadOnlyList<BigBattleRoomJoinUserCtrl> controlList)
    {
        foreach (var seat in controlList) seat.SceneObject.SetParent(UserListGrid.SceneObject, keepWorld: false);
        UserListGrid.LayOut();
    }

    public override Task UnloadAsync()
    {
        UserData.RequestChatGroupIdList?.Clear();
        UserData.RequestFriendIdList?.Clear();
        UserData.FriendListLite?.Clear();
        return Task.Empty();
    }

    public override void GoToNextScene() => StartRoutine(SetOut());

    private static IEnumerator SetOut()
    {
        var room = BigBattleRoomUI.RoomParameter;
        StartBigBattleResponseData? start = null;
        yield return BigBattleMenuApiClient.StartBigBattle(
            new() { big_battle_room_id = room.RoomId, room_increment_count = room.RoomIncrementCount }, answer => start = answer);
        if (BigBattleRoomUI.IsAlreadyExit()) yield break;
        // Whoever stayed would keep the others waiting.
        if (start?.start_big_battle_result_status != Success)
        {
            BigBattleRoomUI.Instance.ForceLeave(RoomExitMessageType.CONNECTION_FAIL);
            yield break;
        }
        UserData.BigBattleStartData = new() { dropData = start.drop_data, battleData = start.battle_data };
        UserData.BigBattleAreaList.Clear();
        UserData.BigBattleStageDict.Clear();
        while (NavigationHelper.IsTransition()) yield return null;
        if (BigBattleRoomUI.IsAlreadyExit()) yield break;
        NavigationHelper.GoToScene(SceneType.BIG_BATTLE_SCENE, new BigBattleSceneParameter
        {
            isSafeParge = true,
            isEnableLoading = false,
            isPushHistory = false,
            isDirectStartBattle = false,
            needsRoom = true,
        });
    }

    public override void GoBackScene()
    {
        var before = NavigationHelper.CanGoBackScene ? NavigationHelper.GetSceneHistory(1) : null;
        if (before is null || before == NavigationHelper.ToSceneName(SceneType.MYROOM_SCENE)
            || before == NavigationHelper.ToSceneName(SceneType.BIG_BATTLE_RESULT_SCENE))
            BattleEntryCheckWindow.Instance.OnGoToBigBattleMenuTop();
        else NavigationHelper.GoBackScene(new SceneParameterBase { isEnableLoading = false, isEnableTips = false });
    }
}
