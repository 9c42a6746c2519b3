/*
 * Builds the game's common UI and navigator in a headless world, for tests of dialogs, the footer
 * and changes of screen. The constructor loads the templates, connects the navigator's events,
 * supplies the scene and goes to it, so a test starts on a settled TownScene. The scene, screens
 * and windows at the end pass their lifecycle calls to GameScreens.Step, which takes one frame or
 * throws if Failing names that step. Do runs a change to its end and AssertFree checks that
 * nothing is left lying over the scene.
 */
using System;
using System.Collections;
using System.Linq;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Libraries.AssetBundles;
using ONYR.Testing;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Depth;
using ONYR.UI.Common.Window;
using Widget.Extensions;
using Xunit;

namespace ONYR.Tests;

/// <summary>The game's common UI and navigator from their templates, with a scene, a screen and windows whose steps can fail.</summary>
internal sealed class GameScreens : IDisposable
{
    /// <summary>No content server stands behind it, so the pictures of packages stay away.</summary>
    public readonly HeadlessWorld World = new HeadlessWorld().WithSounds().Allow(AssetBundleManager.NOT_SETUP_ERROR_MESSAGE);

    public GameScreens()
    {
        // These come first: the pagers below are put under CommonUI.Instance, and Connect reads
        // the transitions of the navigator.
        foreach (var template in new[] { "System/CommonUI", "System/Navigator" }) BuiltIn.Load<SceneObject>(template)!.Instantiate();
        // Guides and windows with pages ask for the dots of their pagers.
        var pagers = SceneObject.Detached("Pager").AddComponent<ONYR.Assets.ObjectLoader>();
        // Both names are set on the detached object before it is copied under the common UI.
        pagers.GroupName = pagers.GroupRootPath = "Pager";
        pagers.SceneObject.Instantiate(CommonUI.Instance.SceneObject);
        Connect();
        // The source ignores the name it is asked for and makes the same scene each time. It has
        // to be set before GoToScene, which needs it.
        World.World.Scenes.Source = _ => () => MakeScene();
        NavigationHelper.GoToScene<TownScene>(new SceneParameterBase());
        Settle();
    }

    /// <summary>
    /// Hooks the transitions into the four phases of scenes, screens and windows. Without this the
    /// navigator would change views without calling them. The transitions are null-forgiven, so the
    /// Navigator template must be there already.
    /// </summary>
    private static void Connect()
    {
        var (scenes, screens, windows) =
            (NavigationHelper.SceneTransition!, NavigationHelper.ScreenTransition!, NavigationHelper.WindowTransition!);
        NavigationHelper.OnSceneActivating += scenes.ActivatingAsync;
        NavigationHelper.OnSceneLoading += scenes.LoadingAsync;
        NavigationHelper.OnSceneLoaded += scenes.LoadedAsync;
        NavigationHelper.OnSceneActivated += scenes.ActivatedAsync;
        NavigationHelper.OnScreenActivating += screens.ActivatingAsync;
        NavigationHelper.OnScreenLoading += screens.LoadingAsync;
        NavigationHelper.OnScreenLoaded += screens.LoadedAsync;
        NavigationHelper.OnScreenActivated += screens.ActivatedAsync;
        NavigationHelper.OnWindowActivating += windows.ActivatingAsync;
        NavigationHelper.OnWindowLoading += windows.LoadingAsync;
        NavigationHelper.OnWindowLoaded += windows.LoadedAsync;
        NavigationHelper.OnWindowActivated += windows.ActivatedAsync;
    }

    private static void MakeScene()
    {
        var scene = BuiltIn.Load<SceneObject>("Common/Scene")!.Instantiate().AddComponent<TownScene>();
        var setting = new SceneObject("LoadSetting", scene.SceneObject).AddComponent<NavigationLoadSetting>();
        // Screens and windows share the scene's own object as their root, and the setting is
        // handed to the scene once its lists are filled.
        setting.ScreenRoot = setting.WindowRoot = scene.SceneObject;
        setting.ScreenResources = [new() { Template = Template<InnScreen>() }, new() { Template = Template<ForgeScreen>() }];
        setting.WindowResources = [new() { Template = Template<MapWindow>() }, new() { Template = Template<NoteWindow>() }];
        scene.LoadSetting = setting;
    }

    /// <summary>
    /// The template stays detached and serves to be copied. The view is added last, when its panel
    /// and depth setting are already on the object.
    /// </summary>
    private static SceneObject Template<T>() where T : Component, new()
    {
        var template = SceneObject.Detached(typeof(T).Name);
        template.AddComponent<Panel>();
        template.AddComponent<OnyrPanelDepthSetting>();
        template.AddComponent<T>();
        return template;
    }

    /// <summary>The step that fails, once, such as "InnScreen load".</summary>
    public static string? Failing { get => ONYR.Engine.World.State<Fault>().Step; set => ONYR.Engine.World.State<Fault>().Step = value; }

    /// <summary>
    /// Held in the world's state and not in a static field. Failing writes out the full name of the
    /// engine's World, because within GameScreens the bare name means the field.
    /// </summary>
    private sealed class Fault { public string? Step; }

    /// <summary>
    /// The name is built from the runtime type, so a ForgeScreen answers to "ForgeScreen load"
    /// although InnScreen makes the call. Failing is cleared before the throw, so that the same
    /// step succeeds when it is tried again. The exception leaves this method directly and not
    /// through the returned task.
    /// </summary>
    public static Task? Step(object view, string name)
    {
        if (Failing == $"{view.GetType().Name} {name}")
        {
            Failing = null;
            throw new InvalidOperationException($"{view.GetType().Name} {name}");
        }
        return new Task(OneFrame());

        static IEnumerator OneFrame() { yield return null; }
    }

    /// <summary>Steps frames until nothing changes any more.</summary>
    public void Settle() => World.Until(() => !NavigationHelper.IsTransition() && !CommonUI.IsPlayingFadeProcess
        && LoadingWindow.Instance!.State is WindowState.Inactive or WindowState.Active, "the screens");

    /// <summary>Starts the change and steps frames until it has ended, however it ends. Nothing covers the screen then.</summary>
    public Task Do(Task change)
    {
        var run = CommonUI.Instance.StartRoutine(change);
        // Waits for the routine and not for success, so a failed change comes back as well and the
        // caller can read its Error.
        World.Until(() => !run.IsRunning, "the change");
        // The routine may end before the fader and the loading window do. Unlike Settle, this
        // doesn't accept a loading window that is still active.
        World.Until(() => !NavigationHelper.IsTransition() && CommonUI.Instance.ScreenFader.CurrentState == ScreenFader.State.InEnd
            && LoadingWindow.Instance!.State == WindowState.Inactive, "an uncovered screen");
        return change;
    }

    /// <summary>No curtain is left, and a finger reaches what lies at the back.</summary>
    public void AssertFree()
    {
        World.Frames(2);
        Assert.Empty(ComponentBase.FindObjects<BackgroundWindow>());
        // The floor is a touch area in the scene itself, behind the common UI, so whatever still
        // lies over it and takes touches makes the check fail.
        var floor = new SceneObject("Floor", ComponentBase.FindObject<TownScene>()!.SceneObject);
        floor.Layer = LayerNames.Find("UI");
        (floor.AddComponent<ONYR.Engine.Widget>().Width, floor.AddComponent<TouchArea>().Enabled) = (600, true);
        try { Assert.True(CommonUI.CanCollidedObject(floor), $"{TouchTest.At(GameScreen.Size / 2)?.Object} takes the touches."); }
        finally { floor.DestroyNow(); }
    }

    public void Dispose() => World.Dispose();
}

/// <summary>
/// A scene has only the steps "load" and "unload"; the frame steps "in" and "out" belong to screens
/// and windows.
/// </summary>
internal sealed class TownScene : SceneBase
{
    protected override Task? OnSceneActive(SceneParameter? parameter) => GameScreens.Step(this, "load");
    protected override Task? OnSceneInactive(SceneParameter? parameter) => GameScreens.Step(this, "unload");
}

internal class InnScreen : ScreenBase
{
    protected override Task? OnScreenActive(ScreenParameter? parameter) => GameScreens.Step(this, "load");
    protected override Task? OnScreenInactive(ScreenParameter? parameter) => GameScreens.Step(this, "unload");
    protected override Task? OnScreenFrameIn(ScreenParameter? parameter) => GameScreens.Step(this, "in");
    protected override Task? OnScreenFrameOut(ScreenParameter? parameter) => GameScreens.Step(this, "out");
}

/// <summary>
/// Adds nothing but its type name, which gives a second screen to change to and its own steps to
/// fail.
/// </summary>
internal sealed class ForgeScreen : InnScreen;

internal class MapWindow : WindowBase
{
    /// <summary>
    /// Asks for a background behind the window, so that AssertFree can find one that was left over.
    /// </summary>
    public MapWindow() => IsEnableBackgroundWindow = true;

    protected override Task? OnWindowActive(WindowParameter? parameter) => GameScreens.Step(this, "load");
    protected override Task? OnWindowInactive(WindowParameter? parameter) => GameScreens.Step(this, "unload");
    protected override Task? OnWindowFrameIn(WindowParameter? parameter) => GameScreens.Step(this, "in");
    protected override Task? OnWindowFrameOut(WindowParameter? parameter) => GameScreens.Step(this, "out");
}

internal sealed class NoteWindow : MapWindow;
