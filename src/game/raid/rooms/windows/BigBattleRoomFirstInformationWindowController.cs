namespace ONYR.UI.Scenes.Matching;

/// <summary>The guide's portrait in a new room, and the two ways to members that she offers.</summary>
public sealed class BigBattleRoomFirstInformationWindowController : ComponentBase
{
    [Authored] private UnitTextureMask MainNaviCharacterMask { get; set; } = null!;
    [Authored] private Button UiRoomOpenButton { get; set; } = null!;

    public Task SetupTask()
    {
        UiRoomOpenButton.SetEnableEx(RoomPropertiesData.GetRoomStatus() != RoomPropertiesData.RoomStatus.OPEN);
        return MainNaviCharacterMask.SetupTask(ScreenType.UNIT_DETAIL, TutorialConst.MAIN_NAVI_CHARACTER_ID);
    }

    public void Release() => MainNaviCharacterMask.Release();

    // The window that opens takes the place of this one.
    [Callable] public void OnClickAutoMatchingEnableButton() => BigBattleRoomUI.Instance.OpenAutoMatchingPopup();
    [Callable] public void OnClickInvitationButton() => BigBattleRoomUI.Instance.OpenInvitationPopup();
}
