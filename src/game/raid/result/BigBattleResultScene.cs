/*
 * Fetches the outcome of a raid and opens the screen that fits it. While the scene becomes active,
 * the background loads alongside Open, which requests the data, stores it in bigBattleResultData
 * and fills the result screen or the member list. After activation the music starts, and
 * StartProductionAsync waits for the transition before it plays the result. Raids with and without
 * a room use different requests, but both answers end up in the same response type, so the later
 * steps needn't tell them apart.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>Where every raid ends: a won one with its result, a lost one with the list of its members.</summary>
public sealed class BigBattleResultScene : SceneBase
{
    /// <summary>
    /// Filled by the request's answer. While it is null, Open stops early and StartProductionAsync
    /// leads home.
    /// </summary>
    private GetBigBattleResultResponseData? bigBattleResultData;
    /// <summary>
    /// Stays null for a lost raid, whose member list has no production to start.
    /// </summary>
    private BigBattleResultScreen? resultScreen;

    [Authored] private TextureLoader BackGround { get; set; } = null!;

    /// <summary>Without a parameter it goes to the home's first screen.</summary>
    public static void GoToMyroom(MyroomSceneParameter? parameter = null) =>
        NavigationHelper.GoToScene(SceneType.MYROOM_SCENE, parameter ?? new());

    /// <summary>What the first tutorial has won comes with the player's real data after it.</summary>
    public static void UpdateUserData(BigBattleResultUserData? won)
    {
        // Nothing is added without winnings, before the first tutorial has ended, or while the
        // player's status is missing.
        if (won is null || !UserData.IsEndInitialTutorial() || UserData.Player.Status is not { } status) return;
        var most = OnyrConst.MaxValue!.goods!;
        // Added as long, since 2,000,000,000 plus 500,000,000 would exceed an int's 2,147,483,647.
        // The lower of sum and limit is then cast back.
        status.money = (int)Math.Min((long)status.money + won.total_get_money, most.money);
        status.soul = (int)Math.Min((long)status.soul + won.total_get_soul, most.soul);
    }

    protected override Task? OnSceneActive(SceneParameter? parameter) => WhenAllTask(
        new Task(BackGround.LoadAsync(ImageResourceSetting.Battle.BattleResult.GetBigBattleResultBackgroundImageName())),
        new Task(Open(parameter as BigBattleResultSceneParameter ?? new())));

    protected override Task? OnSceneActivated(SceneParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.BigBattleResult());
        // Runs as a routine of its own, because it waits for the transition to end; the returned
        // task doesn't wait for it.
        StartRoutine(StartProductionAsync());
        StartRoutine(TidyUp());
        return Task.Empty();
    }

    protected override Task? OnSceneInactive(SceneParameter? parameter)
    {
        OnyrSound.Instance.StopBGM();
        BackGround.Release();
        return Task.Empty();
    }

    public IEnumerator RequestGetResult(int bigBattleRoomId, int roomIncrementCount)
    {
        // Room id 0 means a raid without a room. It is looked up by the selected stage, and
        // AsResult reshapes the answer.
        yield return bigBattleRoomId != 0
            ? BigBattleMenuApiClient.GetBigBattleResult(
                new() { big_battle_room_id = bigBattleRoomId, room_increment_count = roomIncrementCount },
                answer => bigBattleResultData = answer)
            : BigBattleMenuApiClient.GetSingleBigBattleResult(
                new() { big_battle_stage_id = UserData.SelectBigBattleStageId }, answer => bigBattleResultData = AsResult(answer));
        // Comes after the request, as it needs the stored answer. If there is none, null is passed
        // on and the player's money and souls stay as they are.
        UpdateUserData(bigBattleResultData?.user_data);
    }

    /// <summary>
    /// Fills in only the stage and the members, which is what the member list's parameter takes
    /// from a result. No points are copied: rows of a lost raid show dashes instead.
    /// </summary>
    public IEnumerator RequestLoserList(int bigBattleRoomId, int roomIncrementCount) => BigBattleMenuApiClient.GetBigBattleLoserList(
        new() { big_battle_room_id = bigBattleRoomId, room_increment_count = roomIncrementCount }, answer => bigBattleResultData = new()
        {
            big_battle_stage_id = answer.big_battle_stage_id,
            room_member_data = Array.ConvertAll(answer.room_member_data ?? [], member => new BigBattleResultRoomMemberData
            {
                user_id = member.user_id,
                user_name = member.user_name,
                unit_id = member.unit_id,
                rank = member.rank,
                friend_status = member.friend_status,
            }),
        });

    /// <summary>Without a result there would be no way on from here, so the player is led home.</summary>
    public IEnumerator StartProductionAsync()
    {
        // Waits for the scene change, the fade and any remaining transition in turn, so that the
        // production doesn't start behind them.
        yield return NavigationHelper.WaitSceneTransition();
        yield return CommonUI.WaitForFadeStateChange(ScreenFader.State.InEnd);
        while (NavigationHelper.IsTransition()) yield return null;
        // For a lost raid neither branch applies, and the member list simply stays open.
        if (bigBattleResultData is null) GoToMyroom();
        else if (resultScreen.Exists()) resultScreen.StartProduction();
    }

    /// <summary>
    /// Leaves the members unset. After a won raid without a room the controller goes home, so no
    /// member list asks for them.
    /// </summary>
    private static GetBigBattleResultResponseData AsResult(GetSingleBigBattleResultResponseData single) => new()
    {
        big_battle_stage_id = single.big_battle_stage_id,
        remaining_time = single.remaining_time,
        grade = single.grade,
        clear_time = single.clear_time,
        clear_time_record_update_flag = single.clear_time_record_update_flag,
        mission_result_data = single.mission_result_data,
        user_data = single.user_data,
        reward_data = single.reward_data,
        big_battle_stage_first_clear_reward_data = single.big_battle_stage_first_clear_reward_data,
        release_big_battle_story_id = single.release_big_battle_story_id,
        big_battle_condition = single.big_battle_condition,
    };

    /// <summary>Fills the screen; the change of scenes then brings it in.</summary>
    private IEnumerator Open(BigBattleResultSceneParameter raid)
    {
        var (room, count) = (raid.bigBattleRoomId, raid.roomIncrementCount);
        yield return raid.isLose ? RequestLoserList(room, count) : RequestGetResult(room, count);
        // Ends without a screen; StartProductionAsync then finds the same null and goes home.
        if (bigBattleResultData is not { } result) yield break;
        var type = raid.isLose ? typeof(BigBattleMemberListScreen) : typeof(BigBattleResultScreen);
        yield return NavigationHelper.PreloadScreen(type);
        var screen = NavigationHelper.ActivateScreen(type)!;
        // The cast gives null for the member list, which keeps StartProductionAsync from playing
        // anything.
        resultScreen = screen as BigBattleResultScreen;
        yield return screen.LoadScreenAsync(raid.isLose
            ? BigBattleMemberListScreenParameter.Of(result, room, count, isLose: true)
            : new BigBattleResultScreenParameter { resultData = result, bigBattleRoomId = room, roomIncrementCount = count }).OrFail();
    }
}
