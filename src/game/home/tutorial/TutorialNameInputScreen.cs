/*
 * Takes a name from the player, cleans and checks it, has it confirmed and sent to the server, and
 * only then moves the initial tutorial on. The decide button cleans the field and starts
 * SetPlayerNameProcessAsync, which opens the confirm window and hands it SetPlayerNameAsync as its
 * callback. The callback gives no result of its own: it sets isDecideName, which is cleared before
 * the window opens and read after it has closed. The helper for refusal messages lives from
 * OnScreenActive to OnScreenInactive, so the process needs an active screen.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>Here a new player chooses the name by which others know him.</summary>
public sealed class TutorialNameInputScreen : MyroomScreenBase
{
    private CommonWindowHelper? commonWindowHelper;

    /// <summary>The server knows the name.</summary>
    private bool isDecideName;

    [Authored] private TextInput NameInput { get; set; } = null!;
    [Authored] private Label DisplayLabel { get; set; } = null!;
    [Authored] private Label DefaultLabel { get; set; } = null!;
    [Authored] private TextureLoader BackgroundTextureLoader { get; set; } = null!;
    [Authored] private UnitTextureMask MainNaviCharacterMask { get; set; } = null!;
    [Authored] private TextureLoader SubNaviCharacterLoader { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.Title());
        IsEnableAutoUpMenuAnimation = false;
        // Called by hand so that both labels agree with the field before the player has typed
        // anything.
        OnChangeNameInput();
        StartRoutine(WriteKeptName());
        commonWindowHelper = new() { BackkeyActionResult = CommonWindow.ButtonActionResult.OUT_CENTER };
        // Within the first two chains the order counts: the background waits for the base screen,
        // and the second character for the first. The third builds the window that later shows why
        // a name is refused.
        return WhenAllTask(
            base.OnScreenActive(parameter)!.ContinueWith(() =>
                BackgroundTextureLoader.LoadAsync(ImageResourceSetting.Tutorial.GetNameInputBgName())),
            Task.Empty().ContinueWithTask(() =>
                MainNaviCharacterMask.SetupTask(ScreenType.UNIT_DETAIL, TutorialConst.MAIN_NAVI_CHARACTER_ID))
                .ContinueWith(() => SubNaviCharacterLoader.LoadAsync(TutorialConst.SUB_NAVI_CHARACTER_TEXTURE_NAME)),
            new Task(commonWindowHelper.CreateSystemWindow(SceneObject.Parent)));
    }

    /// <summary>Who left the game between choosing a name and reading that it is his finds it in the field.</summary>
    private IEnumerator WriteKeptName()
    {
        var call = UserApiClient.GetKeptUserData();
        yield return call;
        // The length is tested after the answer has come, so a name the player began to type in
        // the meantime is not overwritten. A failed call leaves the field as it is.
        if (call.Succeeded && NameInput.Value.Length == 0) NameInput.Value = call.Response.user_data?.name ?? "";
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        StartRoutine(Focus());
        return base.OnScreenFrameInEnd(parameter);
    }

    /// <summary>A click during the fade would take the focus away again.</summary>
    private IEnumerator Focus()
    {
        yield return NavigationHelper.WaitSceneTransition();
        yield return NavigationHelper.WaitAllTransition();
        NameInput.Select();
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        commonWindowHelper?.Release();
        commonWindowHelper = null;
        BackgroundTextureLoader.Release();
        return base.OnScreenInactive(parameter);
    }

    [Callable]
    public void OnChangeNameInput()
    {
        // Only a field of length 0 shows the default label; a single space already hides it.
        DefaultLabel.SceneObject.SetActive(NameInput.Value.Length == 0);
        DisplayLabel.Text = NameInput.Value;
    }

    /// <summary>
    /// The cleaned text goes to the field and the label alike, so the player sees what was taken
    /// out: "A[b]nn" becomes "Ann".
    /// </summary>
    [Callable] public void OnSubmitNameInput() => DisplayLabel.Text = NameInput.Value = PlayerNameFilter.Clean(NameInput.Value);

    [Callable]
    public void OnClickDecideButton()
    {
        // On a desktop nobody presses Enter first.
        OnSubmitNameInput();
        StartRoutine(SetPlayerNameProcessAsync(NameInput.Value));
    }

    public IEnumerator SetPlayerNameProcessAsync(string name)
    {
        EnableInputBlock();
        try
        {
            // Clean leaves ordinary spaces alone, so a name of two spaces becomes empty only here
            // and is then refused. The trimmed name is the one that is checked, shown, sent and
            // kept.
            name = name.Trim();
            if (Refusal(name) is { } why)
            {
                yield return OpenCommonWindow(why);
                StartRoutine(Focus());
                yield break;
            }
            // Nothing else clears the flag. Left true from an earlier round, it would make a
            // cancelled window look like an accepted name.
            isDecideName = false;
            yield return Open<TutorialNameConfirmWindow>(
                new TutorialNameConfirmWindowParameter { userName = name, onDecideAsync = SetPlayerNameAsync, disableBackKey = false });
            // Still false after a cancel and after a failed call; both lead back to the field.
            if (!isDecideName)
            {
                StartRoutine(Focus());
                yield break;
            }
            yield return Open<TutorialNameDecideWindow>(new TutorialNameDecideWindowParameter { userName = name });
            if (InitialTutorial.Row is { } row)
            {
                // UpdateProgress sends what stands in the row, so the step is written there first.
                // TutorialScreen, opened below with isUpdateProgress set, finds this step and adds
                // one to it.
                row.progress_id = (int)TutorialConst.TutorialProgress.NAME_REGISTERD;
                yield return InitialTutorial.UpdateProgress(row);
            }
            NavigationHelper.GoToScreen<TutorialScreen>(
                new TutorialScreenParameter { isEnableFade = true, isUpdateProgress = true, isPushHistory = false });
        }
        finally { DisableInputBlock(); }
    }

    /// <summary>
    /// Gives the text to show, or null for a name that may be used. Emptiness is tested first, so
    /// the word check gets at least one character.
    /// </summary>
    private static string? Refusal(string name) =>
        name.Length == 0 ? TutorialConst.INPUT_NAME_VALUE_ZERO_TEXT
        : UserData.IsContainsNGWord(name) ? TutorialConst.INPUT_NAME_USE_NG_WORD_TEXT
        : null;

    private Task OpenCommonWindow(string text)
    {
        commonWindowHelper!.SetButtonsOutFrameOk();
        return commonWindowHelper.OpenWindowAsync("", text, isAddContextSpace: true);
    }

    /// <summary>Opens a window and ends when it has closed.</summary>
    private static IEnumerator Open<T>(WindowParameter parameter) where T : NavigationWindow
    {
        yield return NavigationHelper.GoToWindow<T>(parameter);
        // Without a window the wait ends at once. For the confirm window isDecideName is then
        // still false, which counts as a cancel.
        if (NavigationHelper.FindWindow<T>(includeInactive: true) is not T window) yield break;
        // It has been found, and is now on its way.
        while (window.State == NavigationState.PREVIOUS_LOAD || window.IsOpening()) yield return null;
        yield return window.WaitClosing();
    }

    private IEnumerator SetPlayerNameAsync(string name)
    {
        var call = MenuApiClient.SetUserName(new() { name = name });
        yield return call;
        // The local name and the flag change only once the call has succeeded, so a failure leaves
        // the player's old name in place.
        if (!call.Succeeded) yield break;
        UserData.Player.Status!.name = name;
        isDecideName = true;
    }
}
