using static ONYR.Data.Const.TutorialConst;

namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// The end of a new player's beginning: at home he is shown his first unit and the way to the raids, and all menus are his.
/// </summary>
public sealed class HomeTopTutorialController : Component
{
    /// <summary>What the measurement of advertisements calls this moment.</summary>
    private const string CompleteEventName = "onyr_Android_チュートリアル完了";
    private const int CompletePointId = 9137;

    /// <summary>The player has yet to read it all.</summary>
    public static bool IsDue => UserData.TutorialList is not null && !UserData.IsEndHomeTopTutorial();

    /// <summary>Called once, when the player has read everything.</summary>
    public Action? OnCompleteInitialTutorial { get; set; }

    /// <summary>Begins when the unit on the screen has come to rest. Nothing happens for players who know it all.</summary>
    public void Setup(Tween targetTween)
    {
        if (IsDue) StartRoutine(Guide(targetTween));
    }

    private IEnumerator Guide(Tween targetTween)
    {
        while (targetTween.IsActiveAndEnabled) yield return Wait.EndOfFrame;
        if (InitialTutorial.Row is { } first) yield return TutorialMyroomGuide.ShowAsync(first, GuideWindowType.UNIT_GET);
        if (UserData.GetScreenTutorialData(ScreenTutorialCategory.BATTLE_INVITATION) is { } invitation)
            yield return TutorialMyroomGuide.ShowAsync(invitation);
        using (CommonUI.BlockInput()) yield return InitialTutorialCompleteTask();
        MyroomUI.Header.SetupPlayerInfo();
        var completed = OnCompleteInitialTutorial;
        OnCompleteInitialTutorial = null;
        completed?.Invoke();
    }

    private static Task InitialTutorialCompleteTask() => new Task(Complete()).OnEnd(() => LoadingWindow.Instance!.Close());

    private static IEnumerator Complete()
    {
        yield return LoadingWindow.Instance!.OpenAsync().OrFail();
        foreach (var category in (ScreenTutorialCategory[])[ScreenTutorialCategory.BATTLE_INVITATION, ScreenTutorialCategory.CHAT_UNLOCK])
            if (UserData.GetScreenTutorialData(category) is { } due) yield return InitialTutorial.Finish(due).OrFail();
        yield return RealRoster.LoadWhenDue();
        Debug.Log($"LTV point {CompletePointId}");
        Debug.Log(CompleteEventName);
        AdMeasureService.Current.TrackEvent(CompleteEventName, CompletePointId);
    }
}
