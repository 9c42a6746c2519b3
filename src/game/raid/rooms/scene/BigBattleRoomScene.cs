/*
 * Drives the room scene from loading to the battle, leaving the work to BigBattleRoomUI.
 * OnSceneActive loads the waiting room and lets it go live; OnSceneActivated then starts the
 * welcome and a first look at the battle status. Later changes of that status arrive as room
 * properties and lead to the same check.
 */
namespace ONYR.UI.Scenes.BigBattleRoom;

public sealed class BigBattleRoomSceneParameter : SceneParameterBase;

/// <summary>The scene in which a raid's members gather. It goes on to the battle when the room says that the raid has started.</summary>
public sealed class BigBattleRoomScene : SceneBase, IRealtimeListener
{
    [Authored] private BigBattleRoomUI MeetingPlace { get; set; } = null!;

    protected override Task? OnSceneActive(SceneParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.BigBattleMenu());
        return MeetingPlace.LoadAsync().OnComplete(_ => MeetingPlace.OnCompleteSceneTransition());
    }

    protected override Task? OnSceneActivated(SceneParameter? parameter)
    {
        StartRoutine(Welcome());
        // The raid may have started already, in which case no further change of the status need
        // come.
        StartRoutine(ExecuteGoBattle());
        return null;
    }

    protected override Task? OnSceneInactive(SceneParameter? parameter) => MeetingPlace.UnloadAsync();

    private IEnumerator Welcome()
    {
        while (NavigationHelper.IsTransition()) yield return null;
        if (BigBattleRoomUI.IsAlreadyExit() || !MeetingPlace.DefaultScreen.Exists()) yield break;
        MeetingPlace.StartUIAnimation();
        using var block = CommonUI.BlockInput();
        while (MeetingPlace.IsPlaySlideAnimation()) yield return null;
        // Asked again, since the room may have been left or lost during the slide.
        if (RealtimeNetwork.InRoom && RealtimeNetwork.IsMasterClient && !BigBattleRoomUI.IsAlreadyExit()
            && RoomPropertiesData.GetIsRoomNewCreate())
            yield return Dialogs.OpenAsync<BigBattleRoomFirstInformationWindow>(new());
    }

    public void OnRealtimeCustomRoomPropertiesChanged(RealtimeTable changes)
    {
        if (changes.ContainsKey(RoomMatchingPropertyKey.ROOM_BATTLE_STATUS.Key())) StartRoutine(ExecuteGoBattle());
    }

    private IEnumerator ExecuteGoBattle()
    {
        while (NavigationHelper.IsTransition()) yield return null;
        if (RoomPropertiesData.GetRoomBattleStatus() != RoomPropertiesData.RoomBattleStatus.BATTLE_STARTED) yield break;
        if (!PlayerPropertiesData.IsJoinFixed(RealtimeNetwork.LocalPlayer)) yield break;
        // Must come before the next call, which ignores the start unless the user status is
        // ROOM_LOCK. Repeated runs do no harm, as GoToNextScene acts once.
        PlayerPropertiesData.SetUserStatus(PlayerPropertiesData.UserStatus.ROOM_LOCK);
        MeetingPlace.OnRpcReceiveBattleStart();
    }
}
