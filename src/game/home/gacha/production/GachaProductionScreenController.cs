/*
 * Takes a draw from loading to the results. Setup resets the flags and loads the presentation;
 * PlayProduction waits for that, then for a touch, and starts the control animation. Its end, or a
 * touch on the cover, hands the touches over to the GachaProductionManager found inside it. The
 * manager's last item or the skip button leads to End, and from there to the caller's action or
 * the results screen. Setup comes first, and Release clears the presentation when the screen goes.
 */
using ONYR.UI.Scenes.Myroom.GachaProduction.Const;
using static ONYR.Data.WebAPI.Gacha.Response.ExecuteGachaResponseData;

namespace ONYR.UI.Scenes.Myroom.GachaProduction.Logic;

/// <summary>Loads the presentation of a draw, starts it at a touch, lets the player skip it, and leads to the results.</summary>
public sealed class GachaProductionScreenController : ComponentBase
{
    private GachaProductionScreenParameter screenParameter = new();
    private GachaProductionManager? productManager;
    /// <summary>
    /// isStartGetProduction tells whether touches skip rewards or still the control animation;
    /// isPushSkipButton ends up as the argument of the end action.
    /// </summary>
    private bool isEndLoad, isPushSkipButton, isStartGetProduction, isOver;
    /// <summary>
    /// Kept from the chosen table for Play, which needs it for the night sky's sound.
    /// </summary>
    private int bgId;

    [Authored] private ProductionAnimator GachaControlAnimator { get; set; } = null!;

    /// <summary>Covers the screen; a touch on it skips one step.</summary>
    [Authored] private SceneObject SkipObject { get; set; } = null!;
    [Authored] private SceneObject SkipButton { get; set; } = null!;
    [Authored] private SceneObject TapTextObj { get; set; } = null!;

    /// <summary>Any sprite of the atlas that has the mark for new items.</summary>
    [Authored] private Sprite CommonAtlas { get; set; } = null!;

    private static string AuroraSound => SoundResourceSetting.SE.OutGame.GetResourceName(OutGameSEKind.GACHA_ENV_AURORA);

    /// <summary>0 when none of the items is known.</summary>
    public static int SearchMaximumRarity(IEnumerable<ReceiveData> receives) => receives.Max(GachaParts.RarityOf) ?? 0;

    public Task Setup(GachaProductionScreenParameter parameter)
    {
        screenParameter = parameter;
        isPushSkipButton = isStartGetProduction = isEndLoad = isOver = false;
        ShowSkips(false);
        TapTextObj.SetActive(false);
        // One four-star item among ten is enough for the chances of four stars, as the highest
        // rarity decides. A table in the parameter leaves chance out.
        var table =
            parameter.probabilityTable ?? GachaProductionProbabilityTable.DetermineProbability(SearchMaximumRarity(parameter.receiveList));
        return new Task(Load(table)).OnComplete(_ => (bgId, isEndLoad) = (table.bg, true));
    }

    private IEnumerator Load(GachaProductionProbabilityTable.ProbabilityTable table)
    {
        yield return GachaControlAnimator.SetupAsync(
            ResourceSetting.Animation.Outgame.GetGachaControllerName(), OnEndGachaControlAnimation);
        yield return Wait.Seconds(GachaProductionConst.SETUP_WAIT_SECONDS);
        // Found only now, because the manager comes with the loaded presentation; inactive objects
        // are searched too, as it may not be shown yet.
        productManager = GachaControlAnimator.GetComponentsInChildren<GachaProductionManager>(includeInactive: true).FirstOrDefault();
        if (productManager.Exists())
            yield return productManager.SetupAsync(table, screenParameter.receiveList, End, CommonAtlas.Atlas!).OrFail();
    }

    public Task PlayProduction() => new(Play());

    private IEnumerator Play()
    {
        while (!isEndLoad) yield return null;
        // Without a manager there is nothing to reveal, so the draw goes the way of the skip
        // button. Running transitions come first, as that way may itself change the screen.
        if (!productManager.Exists())
        {
            yield return NavigationHelper.WaitAllTransition();
            OnClickSkipButton();
            yield break;
        }

        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.GachaProduction());
        if (bgId == (int)BgProduction.NIGHT_SKY) GachaControlAnimator.PlaySE(AuroraSound);
        TapTextObj.SetActive(true);
        yield return WaitForTap();

        GachaControlAnimator.PlaySE(SoundResourceSetting.SE.OutGame.GetResourceName(OutGameSEKind.GACHA_TAP_START));
        productManager.WaitTapObject = false;
        GachaControlAnimator.Play();
        // Shown only after the starting touch, and only with a manager, on which
        // OnClickSkipDisplay relies.
        ShowSkips(true);
        TapTextObj.SetActive(false);
        yield return CommonUI.OutlastDoubleClick();
    }

    private static IEnumerator WaitForTap()
    {
        // Waits a frame before looking, so a touch that began in the current frame doesn't count.
        // Only the first touch is checked.
        do yield return null;
        while (Input.Touches is not [{ Phase: TouchPhase.Began }, ..]);
    }

    private void ShowSkips(bool isShown)
    {
        SkipObject.SetActive(isShown);
        SkipButton.SetActive(isShown);
    }

    public void OnEndGachaControlAnimation() => isStartGetProduction = true;

    [Callable]
    public void OnClickSkipDisplay()
    {
        // The first touch during the control animation skips that alone; from the second on,
        // touches go to the rewards.
        if (isStartGetProduction) productManager!.SkipGetProduction();
        else GachaControlAnimator.Skip();
        isStartGetProduction = true;
    }

    [Callable]
    public void OnClickSkipButton()
    {
        // Set before End, which passes it on.
        isPushSkipButton = true;

        // Wound back, it would show its beginning again under the fade.
        GachaControlAnimator.Stop();
        End();
    }

    /// <summary>Once for a draw: after the skip button the last reward still plays to its end.</summary>
    private void End()
    {
        if (isOver) return;
        isOver = true;
        ShowSkips(false);
        (screenParameter.onEndProduction ?? OnEndProduction)(isPushSkipButton);
    }

    public void OnEndProduction(bool isSkip) => StartRoutine(GoToResult(isSkip));

    private IEnumerator GoToResult(bool isSkip)
    {
        // After the skip button the results come at once, otherwise at the next touch.
        if (!isSkip)
        {
            TapTextObj.SetActive(true);
            yield return WaitForTap();
        }

        var drawn = screenParameter;
        NavigationHelper.GoToScreen<GachaResultScreen>(new GachaResultScreenParameter
        {
            isEnableFade = true,
            isEnableTips = false,
            isPushHistory = false,
            UserCoin = drawn.userCoin,
            ReceiveList = drawn.receiveList,
            CommonParameter = new()
            {
                GachaSettingId = drawn.gachaSettingId,
                IsUseLimit = drawn.isUseLimit,
                UseCount = drawn.useCount,
                TicketAmount = drawn.ticketAmount,
                ReceiveBonusList = drawn.receiveBonusList,
                isReview = drawn.isReview,
            },
        });
    }

    public void Release()
    {
        TapTextObj.SetActive(false);
        GachaControlAnimator.StopSE(AuroraSound);
        // A skipped fanfare would play on for seconds over the results' own music.
        OnyrSound.Instance.StopJingle();
        // Released before the control animator, under which the manager lives.
        if (productManager.Exists()) productManager.Release();
        GachaControlAnimator.Release();
        productManager = null;
    }
}
