namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A screen of the workshop: a fixed set of windows, which the player goes through step by step and back again.</summary>
public abstract partial class WeaponScreenBase : EnhanceScreenBase, IReturningScreen
{
    /// <summary>One of the screen's windows. It is made when the screen comes, and destroyed when that goes.</summary>
    public abstract class Window(string screenTitle)
    {
        protected UnmanagedWindowBase? Made { get; set; }

        public bool IsActive { get; private set; }

        /// <summary>Empty for pop-ups, which leave the title as it is.</summary>
        public string ScreenTitle { get; } = screenTitle;

        public abstract Task WindowInstance(ObjectLoader ol, Transform parent);

        public abstract Type WindowType();

        public UnmanagedWindowBase? GetWindow() => Made;

        public void WindowDestroy()
        {
            if (Made.Exists()) Made.SceneObject.Destroy();
            (Made, IsActive) = (null, false);
        }

        public Task GoToWindowAsync(WindowParameter? parameter)
        {
            IsActive = Made!.IsActive = true;
            return Made.OpenAsync(parameter);
        }

        public Task CloseWindowAsync(WindowParameter? parameter)
        {
            if (!IsActive) return Task.Empty();
            IsActive = false;
            return Made!.CloseAsync(parameter);
        }
    }

    /// <summary>Its template is called like its class.</summary>
    public sealed class Window<WINDOW_CLASS>(string screenTitle = "") : Window(screenTitle) where WINDOW_CLASS : UnmanagedWindowBase
    {
        public override Type WindowType() => typeof(WINDOW_CLASS);

        public override Task WindowInstance(ObjectLoader ol, Transform parent) =>
            new(ol.InstantiateAsync<WINDOW_CLASS>(WindowType().Name, parent.SceneObject, window =>
            {
                Made = window!;
                (Made.SceneObject.Name, Made.IsActive) = (WindowType().Name, false);
            }));
    }

    private readonly Stack<Window> windowHistory = [];

    [Authored] public ObjectLoader WindowObjectLoader { get; private set; } = null!;
    [Authored] private bool HideBuildupButtonInDetailWindow { get; set; } = true;

    public bool IsTransition { get; set; }
    public bool IsShowBuildupButtonInDetailWindow => !HideBuildupButtonInDetailWindow;

    /// <summary>A window's type is its place here.</summary>
    protected Window[] WindowList { get; private set; } = [];

    public T? GetWindow<T>() where T : UnmanagedWindowBase =>
        Array.Find(WindowList, entry => entry.WindowType() == typeof(T))?.GetWindow() as T;

    public void PushWindowHistory(int windowType) => windowHistory.Push(WindowList[windowType]);

    public void GoToWindow(int windowType, WindowParameter? parameter, bool isClose) => Begin(Forward(windowType, parameter, isClose));

    public void GoBackWindow(WindowParameter? parameter) => Begin(Back(parameter));

    /// <param name="isAgainActive">A window that has stayed open is closed and opened anew. Nobody asks for it at present.</param>
    public void GoBackWindow(int windowType, WindowParameter? parameter, bool isAgainActive) =>
        Begin(BackTo(windowType, parameter, isAgainActive));

    /// <summary>Windows that are closed for it stay on the way back.</summary>
    public Task GoToWindowAsync(int windowType, WindowParameter? parameter, bool isClose) => new(Forward(windowType, parameter, isClose));

    /// <summary>None when no window is on the way back.</summary>
    public Task? AllCloseTask(ScreenParameter? parameter)
    {
        if (windowHistory.Count == 0) return null;
        var closing = new WindowParameterBase { transitionType = (parameter as ScreenParameterBase)?.transitionType ?? default };
        var all = Close([.. windowHistory], closing);
        windowHistory.Clear();
        return all;
    }

    /// <summary>The back key and the title bar's arrow belong to the window on top.</summary>
    public void OnClickReturnButton()
    {
        if (!IsTransition && windowHistory.TryPeek(out var top) && top.GetWindow() is WorkshopWindow window) window.PressBackKey();
    }

    protected abstract Task OnWeaponScreenActive(ScreenParameter? parameter);
    protected abstract Task OnWeaponScreenInactive(ScreenParameter? parameter);
    protected abstract Task OnWeaponScreenFrameOutEnd(ScreenParameter? parameter);

    /// <summary>Reads the parameter before anything else happens.</summary>
    protected abstract void SetScreenState(ScreenParameter? parameter);

    protected virtual Window[] SetUpWindowList() => [];

    /// <summary>Leaves the parameter with which the screen is rebuilt when the player comes back.</summary>
    protected abstract void UpdateGoBackWeaponScreenParam();

    /// <summary>A window that is no pop-up has come to the top.</summary>
    protected virtual void OnStep(int windowType, WindowParameter? parameter) { }

    protected override void Created() => WindowList = SetUpWindowList();

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        SetScreenState(parameter);
        var loads = WindowList.Select(entry => entry.WindowInstance(WindowObjectLoader, Transform))
            .Append(base.OnScreenActive(parameter)!);
        if (parameter is WeaponScreenParameter { isLoadingBG: true })
            loads = loads.Append(
                MyroomUI.CreateLoadBgTextureTask(ImageResourceSetting.Weapon.GetWeaponBuildupMenuBackGroundTextureName()));
        return WhenAllTask(loads).ContinueWith(Enhancement.FetchMaterials).ContinueWithTask(() => OnWeaponScreenActive(parameter));
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter) =>
        Lifecycle.Chain(base.OnScreenInactive(parameter), OnWeaponScreenInactive(parameter), AllCloseTask(parameter)).OnEnd(() =>
        {
            UpdateGoBackWeaponScreenParam();
            foreach (var entry in WindowList) entry.WindowDestroy();
            DestroySceneObject(GetComponentsInChildren<BackgroundWindow>(includeInactive: true));
        });

    protected override Task? OnScreenFrameOutEnd(ScreenParameter? parameter) => OnWeaponScreenFrameOutEnd(parameter);

    protected override bool OnBackKey()
    {
        OnClickReturnButton();
        return false;
    }

    private void Begin(IEnumerator move)
    {
        if (!IsTransition) StartRoutine(move);
    }

    private Task Close(List<Window> entries, WindowParameter? parameter) =>
        WhenAllTask(entries.Select(entry => entry.CloseWindowAsync(parameter)));

    private IEnumerator Forward(int windowType, WindowParameter? parameter, bool isClose)
    {
        if (windowType < 0 || windowType >= WindowList.Length) yield break;
        List<Window> closed = isClose ? [.. windowHistory] : [];
        PushWindowHistory(windowType);
        // The screen's first window comes while the screen itself is still covered.
        try { yield return Move(closed, parameter, parameter); }
        finally { LoadingWindow.Instance!.Close(); }
    }

    private IEnumerator Back(WindowParameter? parameter)
    {
        if (windowHistory.Count < 2) EnhanceDoors.GoToWeaponTop(isBack: true);
        else yield return Move([windowHistory.Pop()], null, parameter);
    }

    private IEnumerator BackTo(int windowType, WindowParameter? parameter, bool isAgainActive)
    {
        var (target, closed) = (WindowList[windowType], new List<Window>());
        while (windowHistory.TryPeek(out var top) && top.WindowType() != target.WindowType()) closed.Add(windowHistory.Pop());
        if (windowHistory.Count == 0) windowHistory.Push(target);
        if (isAgainActive) closed.Add(target);
        yield return Move(closed, null, parameter);
    }

    /// <summary>Closes some windows, then shows the one on top.</summary>
    private IEnumerator Move(List<Window> closed, WindowParameter? closing, WindowParameter? opening)
    {
        using var block = CommonUI.BlockInput();
        IsTransition = true;
        try
        {
            if (closed.Count > 0) yield return Close(closed, closing);
            var top = windowHistory.Peek();
            if (top.ScreenTitle.Length > 0)
            {
                MyroomUI.Instance.SetScreenTitleName(top.ScreenTitle);
                OnStep(Array.IndexOf(WindowList, top), opening);
            }
            if (!top.IsActive) yield return top.GoToWindowAsync(opening);
        }
        finally { IsTransition = false; }
    }
}
