using Core.Extensions;

namespace Engine.Extensions;

// Scenes. One change runs at a time, unless a parameter forces another.
public sealed partial class NavigationHelper
{
    private static Navigator State => Navigator.Current;

    private static Routine Run(IEnumerator change) => Instance.StartRoutine(change);

    /// <summary>The lock that the last change to a scene asked for.</summary>
    public static bool DisableSceneBackKey => State.DisableSceneBackKey;

    public static bool CanGoBackScene => State.SceneHistory.Count > 0;

    public static bool IsSceneTransition() => State.IsSceneTransition;

    /// <summary>Made once: fights ask for their scene with every sound.</summary>
    private static readonly Dictionary<int, string> sceneNames = [];

    static NavigationHelper()
    {
        foreach (var type in Enum.GetValues<SceneType>()) sceneNames[(int)type] = type.ToString().SnakeToPascalCase();
    }

    public static string ToSceneName(SceneType sceneType) => sceneNames.GetValueOrDefault((int)sceneType) ?? sceneType.ToString();

    public static bool CompareScene(SceneType sceneType) => World.Current.Scenes.Active.Name == ToSceneName(sceneType);

    /// <summary>The scene that many changes ago, "" before the first; 0 is the current one.</summary>
    public static string GetSceneHistory(int goBackCount) =>
        goBackCount <= 0 ? State.CurrentSceneName : State.SceneHistory.ElementAtOrDefault(goBackCount - 1) ?? "";

    public static void GoToScene(SceneType sceneType, SceneParameter? parameter = null) => Go(ToSceneName(sceneType), parameter);

    public static void GoToScene<T>(SceneParameter? parameter = null) where T : NavigationScene => Go(typeof(T).Name, parameter);

    private static void Go(string name, SceneParameter? parameter)
    {
        parameter ??= new SceneParameter();
        State.DisableSceneBackKey = parameter.disableBackKey;
        Run(GoToSceneAsync(name, parameter));
    }

    public static void GoBackScene(SceneParameter? parameter = null)
    {
        if (!State.SceneHistory.TryPop(out var name))
        {
            Log.Error("シーンの履歴が空のため前のシーンに戻れません。");
            return;
        }
        parameter ??= FindObject<NavigationScene>() is NavigationScene scene && scene.Name == name
            ? scene.GoBackParameter : new SceneParameter();
        parameter.isPushHistory = false;
        Run(GoToSceneAsync(name, parameter));
    }

    internal static Task GoToSceneAsync(string name, SceneParameter parameter)
    {
        if (State.IsSceneTransition && !parameter.isForceSceneTransition)
        {
            Log.Warning("シーン遷移の呼び出しが重複しています。コードに問題がないか確認してください。");
            return Task.Empty();
        }
        // Those who voted on the back key go with the old scene.
        State.OnBackKeyInterrupt = null;
        return State.Report(new SceneChange(parameter).To(name));
    }

    /// <summary>Sets up a first scene that the engine has loaded by itself. At present the game enters its first by a change.</summary>
    public static Task InitializeAsync(SceneParameter? parameter)
    {
        State.IsChangeWindow = State.IsWaitingToOpenWindow = false;
        return new SceneChange(parameter).Initialize();
    }
}
