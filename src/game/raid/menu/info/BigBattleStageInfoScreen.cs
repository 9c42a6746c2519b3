/*
 * Loads the backdrop, creates the stage information and fills it, strictly one after another, and
 * releases both when the screen is left. The back button, the return button and the back key all
 * end in OnClickBackButton, which reopens the screen before with its stored parameter.
 */
namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

public sealed class BigBattleStageInfoScreenParameter : ScreenParameterBase
{
    public int stageId { get; set; }

    /// <summary>The parameter with which the screen before is opened again.</summary>
    public ScreenParameterBase? backScreenParam { get; set; }
}

/// <summary>A stage's information as a screen, at home or in the waiting room.</summary>
public sealed class BigBattleStageInfoScreen : ScreenBase, IReturningScreen
{
    private BigBattleStageInfoScreenParameter screenParam = new();
    private BigBattleStageInfo? stageInfo;

    [Authored] private RaidBackdrop Backdrop { get; set; } = null!;
    [Authored] private SceneObject StageInfoRoot { get; set; } = null!;
    [Authored] private string ScreenTitle { get; set; } = "";

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // Without a parameter of its own type the screen keeps the last one, along with its way
        // back.
        screenParam = parameter as BigBattleStageInfoScreenParameter ?? screenParam;
        if (FindObject<ScreenTitleHeader>() is ScreenTitleHeader header) header.ScreenTitleLabel.Text = ScreenTitle;
        return new Task(Backdrop.LoadAsync())
            .ContinueWith(() => BigBattleStageInfo.InstantiateAsync(StageInfoRoot, made => stageInfo = made))
            .ContinueWithTask(() => stageInfo!.CreateSetupTask(screenParam.stageId, isWindow: false, OnyrPanelDepth.FrontUI));
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        // If the screen is left while the backdrop is still loading, no stage information exists
        // yet.
        if (stageInfo.Exists()) stageInfo.Release();
        Backdrop.Release();
        return null;
    }

    [Callable]
    public void OnClickBackButton()
    {
        // Without a stored parameter a plain one with a fade is made, and kept for the next time.
        var back = screenParam.backScreenParam ??= new() { isEnableFade = true };
        // The menu comes back without its entry animation. The flag is set on the stored object
        // itself and not on a copy.
        if (back is BigBattleMenuTopScreenParameter menu) menu.isPlayActivateAnimation = false;
        NavigationHelper.GoBackScreen(back);
    }

    void IReturningScreen.OnClickReturnButton() => OnClickBackButton();

    protected override bool OnBackKey()
    {
        OnClickBackButton();
        return false;
    }
}
