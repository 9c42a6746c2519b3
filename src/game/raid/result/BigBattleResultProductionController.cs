namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>Plays the parts of the result in the template's order, hurries one at a tap, and leaves after the last.</summary>
public sealed class BigBattleResultProductionController : ComponentBase
{
    private GetBigBattleResultResponseData resultData = new();
    private int bigBattleRoomId, roomIncrementCount;
    private BattleResultProductionBase? playProductData;

    [Authored] private List<BattleResultProductionBase> ResultProductList { get; set; } = [];

    public void Setup(GetBigBattleResultResponseData resultData, int bigBattleRoomId, int roomIncrementCount)
    {
        (this.resultData, this.bigBattleRoomId, this.roomIncrementCount, playProductData) =
            (resultData, bigBattleRoomId, roomIncrementCount, null);
        foreach (var production in ResultProductList)
        {
            production.OnFinishProduction = OnFinishedProduction;
            production.ExecuteSetup(resultData);
        }
    }

    public void StartProduction() => Play(0);

    /// <summary>Only the playing part can end, so a double click on its button skips nothing.</summary>
    public void OnFinishedProduction(BattleResultProductionBase finished)
    {
        if (finished == playProductData) Play(ResultProductList.IndexOf(finished) + 1);
    }

    [Callable]
    public void OnClickScreen()
    {
        if (playProductData.Exists()) playProductData.Skip();
    }

    public void Release()
    {
        foreach (var production in ResultProductList) production.Release();
    }

    /// <summary>Fetches what the rewards have changed, and goes on whether that works or not.</summary>
    public Task GoToNextScreenAsync() => new Task(RefreshPossessions()).OnComplete(_ =>
    {
        if (bigBattleRoomId == 0) GoHome();
        else NavigationHelper.GoToScreen<BigBattleMemberListScreen>(
            BigBattleMemberListScreenParameter.Of(resultData, bigBattleRoomId, roomIncrementCount, isLose: false));
    });

    private static IEnumerator RefreshPossessions()
    {
        using var block = CommonUI.BlockInput();
        yield return Roster.Refresh(GoodsTypeKind.WEAPON, GoodsTypeKind.MATERIAL_ITEM);
        // Rewards for first times also bring coins, money and souls.
        yield return Wait.For(UserApiClient.GetUserData(answer => UserData.Player.Status = answer.user_data));
    }

    private static void GoHome()
    {
        var home = new MyroomSceneParameter();
        if (InitialTutorial.Row?.progress_id == (int)TutorialConst.TutorialProgress.BATTLE_RESULT)
            UserData.CacheScreenParam = new TutorialScreenParameter { isUpdateProgress = true };
        if (BigBattleMenuTopScreenParameter.AfterTraining(UserData.SelectBigBattleStageId) is { } trainings)
            (home.bootScreenType, UserData.CacheScreenParam) = (typeof(BigBattleMenuTopScreen), trainings);
        BigBattleResultScene.GoToMyroom(home);
    }

    private void Play(int index)
    {
        playProductData = ResultProductList.ElementAtOrDefault(index);
        if (playProductData.Exists()) playProductData.StartProduction();
        else StartRoutine(GoToNextScreenAsync());
    }
}
