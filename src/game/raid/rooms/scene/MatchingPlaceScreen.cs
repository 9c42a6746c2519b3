namespace ONYR.UI.Scenes.Matching;

/// <summary>The part of a waiting room that depends on what its members gather for.</summary>
public abstract class MatchingPlaceScreen : ComponentBase
{
    public virtual Task LoadAsync() => Task.Empty();
    public virtual Task UnloadAsync() => Task.Empty();

    /// <summary>A raid has none: its stage's banner opens a screen instead.</summary>
    public virtual Task GoToStageDetailWindow() => Task.Empty();

    public abstract void SetupJoinUsersView(IReadOnlyList<BigBattleRoomJoinUserCtrl> controlList);
    public abstract void GoToNextScene();
    public abstract void GoBackScene();
}
