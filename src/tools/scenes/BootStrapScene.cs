namespace ONYR.UI.Scenes.Tools.BootStrap;

/// <summary>The developers' first scene. It lies below the page of settings, and leads to the title when the start-up has run.</summary>
public sealed class BootStrapScene : SceneBase
{
    protected override Task? OnSceneActive(SceneParameter? parameter)
    {
        DebugMenu.Instance.IsEnableMenuControl = false;
        return null;
    }

    protected override Task? OnSceneInactive(SceneParameter? parameter) => null;

    protected override void Started()
    {
        // No change of scenes leads here, which would call it.
        OnSceneActive(null);
        LoadingWindow.Instance!.Close();
        StartRoutine(GoToTitle());
    }

    protected override void Destroyed() => ToolScenes.GiveMenuBack();

    private static IEnumerator GoToTitle()
    {
        ToolScenes.BlackenCameras();
        yield return CommonManager.Instance.WaitInitStartup();
        // The debug page of sounds may have run the start-up, while the developer still makes the settings.
        while (FindObject<BootButton>() is BootButton { Enabled: true }) yield return null;
        NavigationHelper.GoToScene(SceneType.TITLE_SCENE, new SceneParameterBase { isEnableLoading = false });
    }
}
