namespace ONYR.UI.Scenes.Myroom;

/// <summary>A production that opens windows one after the other, each when the player has closed the one before.</summary>
public abstract class WindowSeriesProduction : ProductionDataBase
{
    /// <summary>Takes the touches behind the windows meanwhile.</summary>
    [Authored] private SceneObject? OperationRestrictionObj { get; set; }

    /// <summary>One <see cref="Show"/> for each window.</summary>
    protected abstract IEnumerable<IEnumerator> Windows();

    protected override void ExecutePlay() => StartRoutine(ShowAll());

    /// <summary>A window that fails to open is passed over.</summary>
    protected IEnumerator Show<T>(WindowParameter parameter) where T : NavigationWindow
    {
        parameter.disableBackKey = false;
        yield return NavigationHelper.GoToWindowAsync<T>(parameter);
        PlaySE(StartSEName);
        yield return NavigationHelper.WaitCloseWindow<T>();
    }

    private IEnumerator ShowAll()
    {
        if (OperationRestrictionObj.Exists()) OperationRestrictionObj.SetActive(true);
        foreach (var window in Windows()) yield return window;
        if (OperationRestrictionObj.Exists()) OperationRestrictionObj.SetActive(false);
        OnFinish();
    }
}
