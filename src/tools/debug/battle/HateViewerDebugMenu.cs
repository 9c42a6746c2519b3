/*
 * Lists the stage's active enemies as buttons and hands the chosen id to the _HateViewer
 * singleton, which then refreshes itself. Watch first ends the earlier watch, so only one chain of
 * refreshes runs.
 */
namespace ONYR.AppDebug.Menu;

/// <summary>Chooses the enemy whose hate the <see cref="_HateViewer"/> shows.</summary>
public sealed class HateViewerDebugMenu : DebugMenuItem
{
    private Vector2 scroll;

    public override float Veil => 0.4f;

    private static _HateViewer Viewer => _HateViewer.Instance;

    public override void OnDebugGUI()
    {
        if (ButtonIf(_HateViewer.HateViewerDisplay, "表示をやめる", CATEGORY_BUTTON_SIZE)) Stop();
        GUIHelper.Space(VERTICAL_SPACE);
        if (!StageManager.Validation()) return;
        using var list = GUI.ScrollView(GUI.Next(CATEGORY_BUTTON_SIZE.X + GUI.BarWidth, 480), ref scroll);
        // NameOf may give null, and then the button shows the id alone.
        foreach (var (id, enemy) in StageManager.Instance.EnemyDictionary)
            if (enemy.IsActiveAndEnabled && GUIHelper.Button($"{id} : {_HateViewer.NameOf(enemy)}", CATEGORY_BUTTON_SIZE with { Y = 48 }))
                Watch(id);
    }

    private static void Watch(int uniqueId)
    {
        // The order counts. Stop leaves the status OFF, so the toggle below gives ON, and the
        // first refresh must find it ON or it would end the watch at once.
        Stop();
        Viewer.UniqueId = uniqueId;
        Viewer.ChangeHateViewerStatus();
        _HateViewer.HateViewerDisplay = true;
        Viewer.UpdateUserHateViewerEntryList();
    }

    private static void Stop()
    {
        // Ends the pending wait. Left running, it would find the status OFF and flip the display
        // on again.
        Viewer.StopAllRoutines();
        (Viewer.NowHateViewerStatus, _HateViewer.HateViewerDisplay) = (_HateViewer.HateViewerStatus.OFF, false);
    }
}
