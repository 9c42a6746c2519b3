namespace ONYR.UI.Scenes.Matching;

/// <summary>The guide tells the host of a new room how to find members.</summary>
public sealed class BigBattleRoomFirstInformationWindow : RoomWindow
{
    private const int GuideUnitId = 809998011;

    [Authored] private UnitTextureMask MainNaviCharacterMask { get; set; } = null!;
    [Authored] private Button UiRoomOpenButton { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        UiRoomOpenButton.SetEnableEx(RoomPropertiesData.GetRoomStatus() != RoomPropertiesData.RoomStatus.OPEN);
        return MainNaviCharacterMask.SetupTask(ScreenType.UNIT_DETAIL, GuideUnitId);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        MainNaviCharacterMask.Release();
        return null;
    }

    // The window that opens takes the place of this one.
    [Callable] public void OnClickAutoMatchingEnableButton() => BigBattleRoomUI.Instance.OpenAutoMatchingPopup();
    [Callable] public void OnClickInvitationButton() => BigBattleRoomUI.Instance.OpenInvitationPopup();
}
