namespace ONYR.UI.Scenes.Myroom;

/// <summary>A production that opens windows one after the other, each when the player has closed the one before.</summary>
public abstract class WindowSeriesProduction : ProductionDataBase
{
    private List<IEnumerator> windows = [];
    private ItemGetProductData playProductData = new(0);

    /// <summary>Takes the touches behind the windows meanwhile. No template has one at present.</summary>
    [Authored] private SceneObject? OperationRestrictionObj { get; set; }

    /// <summary>One <see cref="Show"/> for each window.</summary>
    protected abstract IEnumerable<IEnumerator> Windows();

    /// <summary>Shows the next window until it is closed. None when all have been shown.</summary>
    public Task? CreateNewItemGetWindowOpenTask() => playProductData.IsDone ? null : new(windows[playProductData.playDataIndex]);

    public void OpenNewItemGetWindow()
    {
        if (CreateNewItemGetWindowOpenTask() is { } showing) StartRoutine(Present(showing));
        else OnFinishAllProduct();
    }

    public void OnFinishDisplayProduct()
    {
        playProductData.playDataIndex++;
        OpenNewItemGetWindow();
    }

    public void OnFinishAllProduct()
    {
        OperationRestrictionObj.SetShown(false);
        OnFinish();
    }

    protected override void ExecutePlay()
    {
        windows = [.. Windows()];
        playProductData = new(windows.Count);
        OperationRestrictionObj.SetShown(true);
        OpenNewItemGetWindow();
    }

    /// <summary>A window that fails to open is passed over.</summary>
    protected IEnumerator Show<T>(WindowParameter parameter) where T : NavigationWindow
    {
        parameter.disableBackKey = false;
        yield return NavigationHelper.GoToWindowAsync<T>(parameter);
        PlaySE(StartSEName);
        yield return NavigationHelper.WaitCloseWindow<T>();
    }

    private IEnumerator Present(Task showing)
    {
        yield return showing;
        OnFinishDisplayProduct();
    }
}
