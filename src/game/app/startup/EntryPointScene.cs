namespace ONYR.Common;

/// <summary>The head of the first scene: it leads to the title as soon as the game is set up.</summary>
public sealed partial class EntryPointScene : ComponentBase
{
    [Authored] public SceneType ProductBootSceneType { get; set; } = SceneType.TITLE_SCENE;

    /// <summary>Asks for what the device doesn't grant by itself.</summary>
    [Authored] public SceneObject AndroidPermissionScreen { get; set; } = null!;

    /// <summary>Where the start ends.</summary>
    [PerWorld(SceneType.TITLE_SCENE)] public static partial SceneType BootSceneType { get; private set; }

    protected override void Created() => BootSceneType = ProductBootSceneType;

    protected override void Started()
    {
        AndroidPermissionPlugIn.InitialPlugIn(AndroidPermissionScreen);
        AndroidPermissionPlugIn.CallBackResistered(Initialize, 0);
        StartRoutine(WaitInitialize());
    }

    private IEnumerator WaitInitialize()
    {
        Debug.Log("WaitInitialize");
        yield return AndroidPermissionPlugIn.SetCallBackAsync();
        if (AndroidPermissionPlugIn.CheckDisplayAndroidPermission()) AndroidPermissionScreen.SetActive(true);
        else AndroidPermissionPlugIn.CallSceneInitialize();
    }

    private void Initialize() => StartRoutine(GoToBootScene());

    private static IEnumerator GoToBootScene()
    {
        NextPictures.Expect(BootSceneType);
        yield return CommonManager.Instance.WaitInitStartup();
        NavigationHelper.GoToScene(BootSceneType, new SceneParameterBase { isEnableLoading = false, isEnableFade = false });
    }
}
