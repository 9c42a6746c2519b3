/*
 * Builds a small game in a headless world for the navigation tests. Scenes maps a name to the
 * action that makes the scene, and the navigator reaches it through the world's scene source. The
 * hooks of the test scenes, screens and windows pass through Work, which writes a line to the
 * shared Events, throws if that line is the one set in Failing, and otherwise takes one frame.
 * Tests request a change, let Settle step frames until the navigator is idle, and then compare
 * Events, Errors and states.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Testing;

namespace ONYR.Tests;

/// <summary>A small game: two scenes, screens and windows that tell what happens to them, and a navigator that outlives all.</summary>
internal sealed class NavigatorFixture : IDisposable
{
    public readonly HeadlessWorld World = new();
    public readonly NavigationHelper Navigator;
    public readonly List<Exception> Errors = [];

    public NavigatorFixture()
    {
        Navigator = World.Make<NavigationHelper>("Navigator");
        // This scene is passed through when a change asks for isSafeParge; its entry in Scenes
        // makes nothing and only leaves the line "bridge".
        Navigator.SafePargeBridgeSceneName = "BridgeScene";
        // Without this the navigator would go down with the scene it was made in.
        Navigator.SceneObject.Keep();
        NavigationHelper.OnNavigationError += (_, error) => Errors.Add(error);
        // Looked up at each request, so a test may swap an entry of Scenes later on. An unknown
        // name gives null, which the navigator reports as a failure.
        World.World.Scenes.Source = name => Scenes.GetValueOrDefault(name);
    }

    public Dictionary<string, Action> Scenes { get; } = new()
    {
        ["TitleScene"] = () => MakeScene<TitleScene>(),
        ["MyroomScene"] = () => MakeScene<MyroomScene>(Template<HomeScreen>(), Template<ShopScreen>(), Template<Dialog>(),
            Template<Notice>()),
        ["BridgeScene"] = () => Say("bridge"),
        ["ExtraScene"] = () => Say("extra"),
    };

    /// <summary>
    /// The list belongs to the current world, so static helpers and components reach the same one
    /// without a reference to the fixture. The full name is needed because the field World hides
    /// the class here.
    /// </summary>
    public static List<string> Events => ONYR.Engine.World.State<List<string>>();
    public static void Say(string text) => Events.Add(text);

    /// <summary>
    /// Puts a scene together from code: a root with the scene component, a load setting below it,
    /// and separate parents for screens and windows.
    /// </summary>
    public static T MakeScene<T>(params SceneObject[] templates) where T : NavigationScene, new()
    {
        var scene = new SceneObject(typeof(T).Name).AddComponent<T>();
        var setting = new SceneObject("LoadSetting", scene.SceneObject).AddComponent<NavigationLoadSetting>();
        setting.ScreenRoot = new SceneObject("Screens", scene.SceneObject);
        setting.WindowRoot = new SceneObject("Windows", scene.SceneObject);
        // Both lists get the same templates, whatever their kind, so callers needn't sort screens
        // from windows.
        setting.ScreenResources = [.. templates.Select(t => new NavigationLoadSetting.ScreenResource { Template = t })];
        setting.WindowResources = [.. templates.Select(t => new NavigationLoadSetting.WindowResource { Template = t })];
        scene.LoadSetting = setting;
        return scene;
    }

    /// <summary>
    /// The template is detached, so it isn't part of a scene itself; what the game shows is made
    /// from it.
    /// </summary>
    public static SceneObject Template<T>() where T : Component, new()
    {
        var template = SceneObject.Detached(typeof(T).Name);
        template.AddComponent<T>();
        return template;
    }

    /// <summary>Steps frames until nothing changes any more.</summary>
    public void Settle() => World.Until(() => !NavigationHelper.IsTransition(), "the navigator");

    public void GoTo<T>(SceneParameter? parameter = null) where T : NavigationScene
    {
        NavigationHelper.GoToScene<T>(parameter);
        Settle();
    }

    public void Show<T>(ScreenParameter? parameter = null) where T : NavigationScreen
    {
        NavigationHelper.GoToScreen<T>(parameter);
        Settle();
    }

    /// <summary>
    /// The window is looked up after settling, when the request is over. The lookup can find none
    /// if the window didn't open, and the caller then gets null in spite of the type.
    /// </summary>
    public T Open<T>(WindowParameter? parameter = null) where T : NavigationWindow
    {
        NavigationHelper.GoToWindow<T>(parameter);
        Settle();
        return NavigationHelper.FindWindow<T>()!;
    }

    public void Dispose() => World.Dispose();

    /// <summary>
    /// The line is written before the check, so a failing step shows up in Events too. For a
    /// HomeScreen that loads, the line and the text to put into Failing are both "HomeScreen load".
    /// </summary>
    public static Task Work(object who, string what)
    {
        Say($"{who.GetType().Name} {what}");
        if (Failing == Events[^1])
        {
            // Cleared before the throw, so the same step succeeds at the next attempt.
            Failing = null;
            throw new InvalidOperationException(Events[^1]);
        }
        // One frame of work makes each step span frames, which leaves room for other requests to
        // come in between.
        return new Task(OneFrame());

        static IEnumerator OneFrame() { yield return null; }
    }

    /// <summary>The step that is to fail, once.</summary>
    public static string? Failing
    {
        get => ONYR.Engine.World.State<Fault>().Step;
        set => ONYR.Engine.World.State<Fault>().Step = value;
    }

    private sealed class Fault { public string? Step; }
}

internal abstract class TestScene : NavigationScene
{
    public override Task LoadSceneAsync(SceneParameter? parameter) => NavigatorFixture.Work(this, "load");
    public override Task UnloadSceneAsync(SceneParameter? parameter) => NavigatorFixture.Work(this, "unload");
}

internal sealed class TitleScene : TestScene;

internal sealed class MyroomScene : TestScene
{
    /// <summary>
    /// The additive scene is brought up with this one: "extra" appears before "MyroomScene load".
    /// </summary>
    protected override void Created() => RegistAdditiveScene("ExtraScene");
}

internal abstract class TestScreen : NavigationScreen
{
    /// <summary>
    /// Keeps what the last load was given, so a test can see which parameter a return brought
    /// along.
    /// </summary>
    public ScreenParameter? Given;

    public override Task LoadScreenAsync(ScreenParameter? parameter)
    {
        Given = parameter;
        return NavigatorFixture.Work(this, "load");
    }

    public override Task UnloadScreenAsync(ScreenParameter? parameter) => NavigatorFixture.Work(this, "unload");
    public override Task FrameInScreenAsync(ScreenParameter? parameter) => NavigatorFixture.Work(this, "in");
    public override Task FrameOutScreenAsync(ScreenParameter? parameter) => NavigatorFixture.Work(this, "out");
}

internal sealed class HomeScreen : TestScreen;
internal sealed class ShopScreen : TestScreen;

internal abstract class TestWindow : NavigationWindow
{
    public override Task LoadWindowAsync(WindowParameter? parameter) => NavigatorFixture.Work(this, "load");
    public override Task UnloadWindowAsync(WindowParameter? parameter) => NavigatorFixture.Work(this, "unload");
}

internal sealed class Dialog : TestWindow;
internal sealed class Notice : TestWindow;
internal sealed class Sheet : TestWindow;

/// <summary>Finishes what it has begun, whoever waits for it.</summary>
internal sealed class SlowLoader : ComponentBase, IObjectLoader
{
    public IEnumerator LoadAsync(string resourceName, Action<EngineObject?> completed)
    {
        // The steps run as a routine of the loader itself, so they go on to the end even if the
        // one waiting here is stopped.
        yield return StartRoutine(Steps());

        IEnumerator Steps()
        {
            for (var i = 0; i < 5; i++) yield return null;
            NavigatorFixture.Say($"loads {resourceName}");
            // Names that aren't listed, such as ShopScreen, give null after the same five frames;
            // the navigator then turns to the resource lists of the load setting.
            completed(resourceName switch
            {
                nameof(HomeScreen) => NavigatorFixture.Template<HomeScreen>(),
                nameof(Dialog) => NavigatorFixture.Template<Dialog>(),
                nameof(Sheet) => NavigatorFixture.Template<Sheet>(),
                _ => null,
            });
        }
    }
}
