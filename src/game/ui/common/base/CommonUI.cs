namespace ONYR.UI.Common.Base;

/// <summary>
/// What all scenes share and no scene change touches: the fader, the input block, the root of the windows that belong to no scene.
/// </summary>
public sealed class CommonUI : SingletonComponentBase<CommonUI>
{
    public const string WINDOW_ROOT_OBJECT_NAME = "Window Root";

    private SceneObject? windowRoot;

    [Authored] public ScreenFader ScreenFader { get; set; } = null!;
    [Authored] private InputBlock InputBlock { get; set; } = null!;
    [Authored("camera")] private Camera UICamera { get; set; } = null!;

    [Authored] private SceneObject? TapEffect { get; set; }

    public static Camera CommonCamera => Instance.UICamera;
    public static bool IsPlayingFadeProcess => Instance.ScreenFader.IsPlaying();

    public static bool IsInputBlocked => Validation() && Instance.InputBlock.IsOn;

    /// <summary>The fader covers the whole screen.</summary>
    public static bool IsDark => Instance.ScreenFader.CurrentState == ScreenFader.State.OutEnd;

    /// <summary>Where windows that belong to no scene are made; missing while there is no common UI.</summary>
    public static SceneObject? WindowRootTransform
    {
        get
        {
            if (Validation()) return Instance.windowRoot.Exists() ? Instance.windowRoot
                : Instance.windowRoot = Instance.SceneObject.Find(WINDOW_ROOT_OBJECT_NAME);
            Debug.LogWarning("CommonUI Object is not found in Hierarchy.");
            return null;
        }
    }

    /// <summary>Takes all touches until somebody disables it, whoever that is. <see cref="BlockInput"/> is the safer way.</summary>
    public static void EnableInputBlock() => Instance.InputBlock.Raise();

    public static void DisableInputBlock() => Instance.InputBlock.Lower();

    /// <summary>Takes all touches until the result is disposed: <c>using var block = CommonUI.BlockInput();</c></summary>
    public static IDisposable BlockInput() => Instance.InputBlock.Open();

    /// <summary>
    /// Runs work that must come to its end: whoever waits for it may be stopped meanwhile, as a call is with the window that sent it.
    /// </summary>
    public static IEnumerator Outlive(Task work)
    {
        yield return Instance.StartRoutine(work);
        yield return work.OrFail();
    }

    /// <summary>For a page that takes another's place: the second click of a double click was meant for the one before.</summary>
    public static IEnumerator OutlastDoubleClick()
    {
        using var block = BlockInput();
        yield return Wait.UnscaledSeconds(TouchTest.DoubleClickSeconds);
    }

    /// <summary>Covers the screen.</summary>
    public static IEnumerator PlayFadeOutAsync(float time) => Instance.ScreenFader.PlayFadeOutAsync(time);

    /// <summary>Uncovers the screen.</summary>
    public static IEnumerator PlayFadeInAsync(float time) => Instance.ScreenFader.PlayFadeInAsync(time);

    public static IEnumerator WaitFadeProcess() => Instance.ScreenFader.Wait();
    public static IEnumerator WaitForFadeStateChange(ScreenFader.State state) => Instance.ScreenFader.WaitForStateChange(state);

    /// <summary>Whether a touch at the object's own place would reach it.</summary>
    public static bool CanCollidedObject(SceneObject? obj) => TouchTest.Reaches(obj);

    /// <summary>The sparks under the player's finger.</summary>
    public static void SetActiveTapEffect(bool isActive)
    {
        if (Validation() && Instance.TapEffect is SceneObject effect) effect.SetActive(isActive);
    }

    /// <summary>
    /// Closes whatever lies over the scene, for those who start over. With the transitions gone, the next change fades again.
    /// </summary>
    public static void ResetAllCommonUI(bool isInvalidateTransition)
    {
        foreach (var window in World.Current.Scenes.Find<UnmanagedWindowBase>(includeInactive: true))
            if (window.IsClosedByReset) window.Close();
        if (isInvalidateTransition) NavigationHelper.InActiveAllTransition();
        NavigationHelper.AllWindowClose();
        DisableInputBlock();
    }

    /// <summary>Hides the open windows, but for those of the given classes, without a word to them.</summary>
    public static void InatciveTheActiveWindow(params Type[]? excludeWindowTypes) => Hide<NavigationWindow>(excludeWindowTypes);

    /// <summary>Hides the shown screens, but for those of the given classes, without a word to them.</summary>
    public static void InactiveTheActiveScreen(params Type[]? excludeScreenTypes) => Hide<NavigationScreen>(excludeScreenTypes);

    private static void Hide<T>(Type[]? kept) where T : NavigationObject
    {
        foreach (var view in FindObjects<T>())
            if (kept?.Contains(view.GetType()) != true) NavigationHelper.SetNavigationObjectState(view, NavigationState.INACTIVE);
    }
}
