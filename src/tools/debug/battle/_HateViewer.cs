/*
 * Gathers how much one enemy hates each player and draws it as a text box. HateViewerDebugMenu
 * sets UniqueId, turns the status ON and calls UpdateUserHateViewerEntryList. That fills the list
 * and starts UpdateHateViewerData, which waits half a second and calls it again, until the status
 * is OFF or the enemy is gone. Drawing runs apart from this: OnGUI shows the latest list while
 * HateViewerDisplay is on. Status and display are two switches, so whoever starts or stops the
 * viewer has to set both.
 */
using System.Text;

namespace ONYR.AppDebug.Menu;

/// <summary>Shows in a corner of the screen how much one enemy hates each player.</summary>
public sealed partial class _HateViewer : SingletonComponentBase<_HateViewer>, IGUIRenderer
{
    public enum HateViewerStatus { OFF = 0, ON = 1 }

    public sealed record EnemyHateViewerEntry(int uniqueId, string enemyName);
    public sealed record UserHateViewerEntry(string userName, int hate);

    private const float HATE_VIEWER_UPDATE_TIME = 0.5f;
    private const int FONT_SIZE = 18, FONT_HEIGHT_SIZE = 22, LABEL_POSITION_OFFSET_X = 5, DISPLAY_SIZE = 350;
    private const string Rule = "---------------------------------\n";

    private EnemyHateViewerEntry nowSelectedEnemy = new(0, "");
    private int guiHeightOffset;

    [PerWorld] public static partial bool HateViewerDisplay { get; set; }

    public HateViewerStatus NowHateViewerStatus { get; set; }
    public List<UserHateViewerEntry> UserHateViewerEntryList { get; } = [];

    /// <summary>The enemy that is watched. One that the stage doesn't know keeps the last name.</summary>
    public int UniqueId
    {
        get => nowSelectedEnemy.uniqueId;
        set
        {
            // The id is stored first, because Enemy looks itself up through UniqueId. The name
            // follows only when the enemy and its master data are found.
            nowSelectedEnemy = nowSelectedEnemy with { uniqueId = value };
            if (Enemy.Exists() && NameOf(Enemy) is { } name) nowSelectedEnemy = new(value, name);
        }
    }

    /// <summary>
    /// Gives the CurrentForm, not the dictionary's entry itself, so hate and activity are read from
    /// the form that the enemy has now.
    /// </summary>
    private BattleEnemyController? Enemy =>
        StageManager.Validation() && StageManager.Instance.EnemyDictionary.TryGetValue(UniqueId, out var enemy) ? enemy.CurrentForm : null;

    /// <summary>
    /// The name takes two lookups: the resource name, read as a number, is the key in EnemyStatus,
    /// and that row's enemy_id is the key in Enemy. A resource name that is no number, or a missing
    /// row, gives null.
    /// </summary>
    public static string? NameOf(BattleEnemyController enemy) =>
        int.TryParse(enemy.enemyData.resourceName, out var statusId) && MasterData.EnemyStatus?.GetValueOrDefault(statusId) is { } status
            ? MasterData.Enemy.GetValueOrDefault(status.enemy_id)?.name : null;

    public static void SwitchHateViewerDisplay() => HateViewerDisplay = !HateViewerDisplay;

    public void ChangeHateViewerStatus() =>
        NowHateViewerStatus = NowHateViewerStatus == HateViewerStatus.ON ? HateViewerStatus.OFF : HateViewerStatus.ON;

    /// <summary>Goes on by itself. The refresh that finds it off, or the enemy gone, turns the display's switch.</summary>
    public void UpdateUserHateViewerEntryList()
    {
        if (NowHateViewerStatus == HateViewerStatus.OFF || !Enemy.Exists() || !Enemy.IsActive)
        {
            NowHateViewerStatus = HateViewerStatus.OFF;
            // This flips the display rather than clearing it, so it must be on when the watch ends
            // here. A caller that turns the display off itself has to stop the routines as well.
            SwitchHateViewerDisplay();
            return;
        }
        UserHateViewerEntryList.Clear();
        foreach (var player in StageManager.Instance.ExistPlayerList)
        {
            // A game played alone takes the name from the user's own data. In a multiplayer game
            // it is found through the owner of the player's RealtimeView, and without a view the
            // name stays blank.
            var name = !StageManager.IsMulti ? UserData.Player.Status?.name
                : player.RealtimeView is RealtimeView view ? PlayerPropertiesData.IdToPlayerName(view.OwnerId) : null;
            UserHateViewerEntryList.Add(new(name ?? "", Enemy.EnemyParameter.GetHate(player)));
        }
        // Each refresh starts one wait, and that wait ends in the next refresh. A call from
        // outside while one is pending would start a second chain beside it.
        StartRoutine(UpdateHateViewerData());
    }

    public IEnumerator UpdateHateViewerData()
    {
        yield return Wait.Seconds(HATE_VIEWER_UPDATE_TIME);
        UpdateUserHateViewerEntryList();
    }

    protected override void Created() => GUICanvas.Add(this, order: 2);

    public void OnGUI()
    {
        // OnTextBoxGUI adds each box's result to the offset, so without this reset the box would
        // be placed differently in every pass.
        guiHeightOffset = 0;
        if (HateViewerDisplay) OnHateViewerGUI();
    }

    public void OnHateViewerGUI()
    {
        var text = new StringBuilder($"【 指定した敵情報 】\n敵のユニークID：    {UniqueId}\n敵の名前：    {nowSelectedEnemy.enemyName}\n{Rule}");
        foreach (var (name, hate) in UserHateViewerEntryList) text.Append($"ユーザ名：    {name}\nヘイト：    {hate}\n{Rule}");
        OnTextBoxGUI(text.ToString(), DISPLAY_SIZE);
    }

    /// <summary>At the bottom right, above the boxes of this pass.</summary>
    public void OnTextBoxGUI(string text, float boxWidth) => guiHeightOffset += CornerBox.Draw(
        text, GUI.ScreenSize.X - (int)(boxWidth * GUIHelper.LayoutScale.X), boxWidth, guiHeightOffset, FONT_HEIGHT_SIZE,
        LABEL_POSITION_OFFSET_X, FONT_SIZE);
}
