/*
 * Turns the player's answer into navigation or a server call. Declining passes the interruption
 * window the same parameter it had before, so raid data and return callback carry over. Confirming
 * runs Retire on CommonUI, which reports the exit, closes the window and then loads MYROOM_SCENE.
 */
namespace ONYR.UI.FirstLoading;

/// <summary>Answers the two buttons of the question whether to give up an interrupted raid.</summary>
public sealed class BigBattleInterruptionRetireConfirmWindowController : ComponentBase
{
    public BigBattleInterruptionWindowParameter interruptionWindowParam { get; set; } = null!;

    [Callable]
    public void OnClickQuitButton() => NavigationHelper.ChangeWindow<BigBattleInterruptionWindow>(toParameter: interruptionWindowParam);

    /// <summary>The work outlasts the window.</summary>
    [Callable]
    public void OnClickOKButton() => CommonUI.Instance.StartRoutine(Retire(interruptionWindowParam.apiResponseData));

    private static IEnumerator Retire(CheckJoinRoomResponseData raid)
    {
        // Input stays blocked until both the exit call and the closing have finished; the scene
        // change comes after the block is lifted.
        using (CommonUI.BlockInput())
        {
            yield return BigBattleMatchingApiClient.CheckExitRoom(
                new() { big_battle_room_id = raid.big_battle_room_id, room_increment_count = raid.room_increment_count });
            yield return NavigationHelper.GoBackWindowAsync();
        }
        NavigationHelper.GoToScene(SceneType.MYROOM_SCENE, SceneParameterBase.DefaultParam);
    }
}
