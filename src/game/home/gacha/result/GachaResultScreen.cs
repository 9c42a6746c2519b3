/*
 * Runs the screen that follows a draw. OnScreenActive takes the result from UserData, brings the
 * player's coins up to date, sets up the common view and starts Load, which fetches the background
 * and the changed lists and then opens the view for one item or for several. OnScreenFrameIn hands
 * the bonus to the common view, and OnScreenInactive releases what was set up. A return without a
 * parameter goes through the same steps with the result that UserData kept.
 */
using static ONYR.Data.WebAPI.Gacha.Response.ExecuteGachaResponseData;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>
/// A missing ReceiveList counts as an empty draw: neither result view opens, but the common view
/// does.
/// </summary>
public sealed class GachaResultScreenParameter : ScreenParameterBase
{
    /// <summary>
    /// Replaces the player's free and paid coins after a draw with coins. Null leaves them as they
    /// are.
    /// </summary>
    public UserCoin? UserCoin { get; set; }
    public GachaResultCommonParameter CommonParameter { get; set; } = new();
    public ReceiveData[]? ReceiveList { get; set; }
}

/// <summary>What was drawn from, and what is left for drawing again.</summary>
public sealed class GachaResultCommonParameter
{
    public int GachaSettingId { get; set; }
    /// <summary>
    /// UseCount matters only if this is set. Otherwise the button for the next draw gets
    /// GACHA_USE_NO_LIMIT.
    /// </summary>
    public bool IsUseLimit { get; set; }
    public int UseCount { get; set; }
    public int TicketAmount { get; set; }
    public ReceiveBonusData[]? ReceiveBonusList { get; set; }
    /// <summary>
    /// Makes the first attempt to leave open the review window instead.
    /// </summary>
    public bool isReview { get; set; }
}

/// <summary>Shows what a draw has brought, and offers the same draw again.</summary>
public sealed class GachaResultScreen : MyroomScreenBase, IReturningScreen
{
    private SceneObject? menuButtonObject;
    /// <summary>
    /// Load sets it, and OnScreenInactive reads it to release the view that was filled.
    /// </summary>
    private bool isViewSingle;

    [Authored] private TextureLoader BgTextureLoader { get; set; } = null!;
    [Authored] private string BgTextureName { get; set; } = "";
    [Authored] private GachaResultGoodsUpdator GoodsUpdator { get; set; } = null!;
    [Authored] private GachaResultMultiScreenController MultiCtrl { get; set; } = null!;
    [Authored] private GachaResultSingleScreenController SingleCtrl { get; set; } = null!;
    [Authored] private ResultCommonView CommonView { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        var result = (GachaResultScreenParameter)UserData.GetUseScreenParameter(parameter, isUpdateCache: true)!;
        var own = base.OnScreenActive(result)!;
        menuButtonObject = MyroomUI.ScreenTitleHeader.SceneObject.FindDeep(GachaConst.MENU_BUTTON_NAME);
        menuButtonObject.SetShown(false);

        // A return to the screen comes without a parameter, and the coins may have changed since the draw.
        var setting = MasterData.GachaSetting[result.CommonParameter.GachaSettingId];
        // A draw with tickets leaves the coins alone.
        if (parameter is not null && !setting.Is(GachaConst.ExecuteType.PLAY_TICKET) && result.UserCoin is { } left)
            (UserData.Player.Status!.coin_data!.free, UserData.Player.Status.coin_data.payment) = (left.free, left.payment);
        CommonView.Setup(result.CommonParameter);
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.Gacha());
        // After a unit's story its episodes don't open again over the result.
        UserData.DictionaryDetailTransitionParameter = null;
        // The base class and the loading run side by side, and the screen's task ends when both
        // have.
        return WhenAllTask(own, new Task(Load(result.ReceiveList ?? [], result.CommonParameter.ReceiveBonusList)));
    }

    private IEnumerator Load(ReceiveData[] items, ReceiveBonusData[]? bonuses)
    {
        yield return BgTextureLoader.LoadAsync(BgTextureName);
        // A change of date is held back only while the lists are fetched. The using block ends
        // when the routine resumes after the yield.
        using (DateChangeManager.Instance.Postpone()) yield return GoodsUpdator.Setup(items, bonuses);
        // This comes after the refresh because a bonus may have changed a list even if no item was
        // drawn.
        if (items.Length == 0) yield break;
        isViewSingle = items.Length == GachaConst.RESULT_ITEM_NUM_SINGLE;
        (SingleCtrl.IsActive, MultiCtrl.IsActive) = (isViewSingle, !isViewSingle);
        yield return isViewSingle ? SingleCtrl.Setup(items[GachaConst.GACHA_RESULT_SINGLE_RECEIVE_INDEX]) : MultiCtrl.Setup(items);
    }

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter)
    {
        var result = (GachaResultScreenParameter)UserData.GetUseScreenParameter(parameter, isUpdateCache: false)!;
        var own = base.OnScreenFrameIn(result);
        // Only a result that was just handed over may open the bonus window. On a return the
        // common view merely lifts its input block.
        CheckBonus(result.CommonParameter, isFirstTime: parameter is not null);
        return own;
    }

    public void CheckBonus(GachaResultCommonParameter commonParameter, bool isFirstTime) =>
        CommonView.CheckBonus(commonParameter, isFirstTime);

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        menuButtonObject.SetShown(true);
        CommonView.Release();
        if (isViewSingle) SingleCtrl.Release();
        else MultiCtrl.Release();
        BgTextureLoader.Release();
        SingleCtrl.IsActive = MultiCtrl.IsActive = false;
        // Unused assets are unloaded last, once the views and the background have let go of theirs
        // and the base class is done.
        return base.OnScreenInactive(parameter)!.OnComplete(_ => BuiltIn.UnloadUnused());
    }

    public void OnClickReturnButton() => CommonView.CloseGachaResult();

    protected override bool OnBackKey()
    {
        // The key takes the same way out as the button, so the input block and the review request
        // hold for it too.
        CommonView.CloseGachaResult();
        return false;
    }
}
