/*
 * Offers the battle pages as one list: the array is registered with DebugMenu when the page is
 * created and drawn as buttons in each GUI pass, so the name that a press hands to OpenMenu has
 * been registered before.
 */
namespace ONYR.AppDebug.Menu;

/// <summary>Leads to the pages that act on a running fight.</summary>
public sealed class BattleDebugMenu : DebugMenuItem
{
    /// <summary>
    /// A new page needs only an entry here. The second value is the page's class name, and nameof
    /// keeps it right when the class is renamed.
    /// </summary>
    private static readonly DebugMenu.Config[] menuConfigArray =
    [
        new("バトル全般", nameof(BattleGeneralDebugMenu)), new("バトルクリアデータ", nameof(BattleClearDataDebugMenu)),
        new("カメラ調整", nameof(BattleCameraDebugMenu)), new("他ユーザーエフェクト表示切り替え", nameof(OtherPlayerLightweightDebugMenu)),
        new("UI関連", nameof(DebugUIParameter)), new("Realtime関連", nameof(RealtimeDebugMenu)),
    ];

    protected override void Created()
    {
        base.Created();
        foreach (var config in menuConfigArray) DebugMenu.Instance.AddConfig(config);
    }

    public override void OnDebugGUI()
    {
        foreach (var config in menuConfigArray)
            if (GUIHelper.Button(config.itemName, BUTTON_SIZE_L)) OpenMenu(config.itemName);
    }
}
