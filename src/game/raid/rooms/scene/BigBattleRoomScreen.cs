namespace ONYR.UI.Scenes.Matching;

/// <summary>The raid's side of the waiting room: where the seats stand, and the ways into the battle and back to the menu.</summary>
public sealed class BigBattleRoomScreen : MatchingPlaceScreen
{
    public const float HALF_SIZE_MULTIPLY = 0.5f;

    /// <summary>Seats in a row.</summary>
    public const int HORIZON_ITEM_COUNT = 2;

    private const int Success = 1;

    [Authored] private Panel UserListPanel { get; set; } = null!;
    [Authored] private ScrollView UserListScrollView { get; set; } = null!;
    [Authored] private Grid UserListGrid { get; set; } = null!;
    [Authored] private UIWidget DragScrollView { get; set; } = null!;

    /// <summary>The corners between which the members' characters are drawn.</summary>
    [Authored] private SceneObject ViewRectLT { get; set; } = null!;
    [Authored] private SceneObject ViewRectRB { get; set; } = null!;

    public override Task LoadAsync()
    {
        SetupCameraViewport();
        return Task.Empty();
    }

    private void SetupCameraViewport()
    {
        if (Camera.All.LastOrDefault(one => one.SceneObject.Layer == LayerValue.UIPrerender) is not Camera camera)
        {
            Debug.LogError("The room needs a camera on the layer UIPrerender for its members' characters.");
            return;
        }
        // The middle between the corners, also when the list is scrolled.
        camera.Transform.LocalPosition = UserListPanel.Transform.GetLocalPositionRecursively() - UserListPanel.Transform.LocalPosition;
        if (camera.GetComponent<CameraViewport>() is not CameraViewport viewport)
            Debug.LogError("The characters' camera needs a CameraViewport.");
        else (viewport.TopLeft, viewport.BottomRight) = (ViewRectLT, ViewRectRB);
    }

    public override void SetupJoinUsersView(IReadOnlyList<BigBattleRoomJoinUserCtrl> controlList)
    {
        foreach (var seat in controlList) seat.SceneObject.SetParent(UserListGrid.SceneObject, keepWorld: false);
        UserListGrid.LayOut();
        UserListScrollView.ResetPosition();
        // It covers all rows but the last. The four seats of a raid fit without scrolling.
        DragScrollView.Pivot = Pivot.Top;
        DragScrollView.SetSize(new(
            UserListGrid.CellWidth * HORIZON_ITEM_COUNT, (int)((controlList.Count - 1) * HALF_SIZE_MULTIPLY) * UserListGrid.CellHeight));
    }

    public override Task UnloadAsync()
    {
        UserData.RequestChatGroupIdList?.Clear();
        UserData.RequestFriendIdList?.Clear();
        UserData.FriendListLite?.Clear();
        return Task.Empty();
    }

    /// <summary>Sets out, also from the stage's details, which cover this screen.</summary>
    public override void GoToNextScene() => BigBattleRoomUI.Instance.StartRoutine(SetOut());

    private static IEnumerator SetOut()
    {
        var room = BigBattleRoomUI.RoomParameter;
        StartBigBattleResponseData? start = null;
        var call = BigBattleMenuApiClient.StartBigBattle(
            new() { big_battle_room_id = room.RoomId, room_increment_count = room.RoomIncrementCount }, answer => start = answer);
        try { yield return call; }
        finally
        {
            if (call.Error is IHandledFailure && BigBattleRoomUI.Validation()) BigBattleRoomUI.Instance.EndForServiceNotice();
        }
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
        // No other scene leads into rooms at present.
        else NavigationHelper.GoBackScene(new SceneParameterBase { isEnableLoading = false, isEnableTips = false });
    }
}
