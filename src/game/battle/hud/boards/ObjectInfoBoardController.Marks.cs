/*
 * Switches the board's icons and rescue gauge in answer to events. Watch and AddEnemyEvent hook
 * the handlers up through the shared events field, which is cleared when the board is destroyed.
 * Changes in who watches whom drive the two target icons, and a rescue zone leads the gauge from
 * StartRescue through UpdateRescueRevivalTime to FinishRescue. The exclamation mark and the
 * gauge's late fade are routines, and a new run stops the one before.
 */
namespace ONYR.UI.Utility.Battle;

// The marks on a board: who targets whom, an enemy's surprise, and how far a rescue has come.
public sealed partial class ObjectInfoBoardController
{
    public const float EXCLAMATION_MARK_DISPLAY_TIME = 3;

    /// <summary>Small enemies that start like the strong ones when they notice somebody: the one that runs off with the loot.</summary>
    private static readonly int[] displayExclamationMarkLesserEnemyIdArray = [20800016];
    /// <summary>
    /// One scale per frame, so the mark swells past its full size and settles. The first value also
    /// serves for the single frame before it is hidden.
    /// </summary>
    private static readonly float[] exclamationScales = [0.8f, 1, 1.2f, 1];

    /// <summary>Enemies in the middle of an attack, which don't light the target icon meanwhile.</summary>
    private readonly List<BattleEnemyController> unlitEnemies = [];

    private Routine? exclamation, rescueInterval;

    /// <summary>On a player: a strong enemy is after this one.</summary>
    [Authored] public SceneObject? EnemyTargetIcon { get; set; }

    /// <summary>On an enemy: it is after the own character.</summary>
    [Authored] public SceneObject? PlayerTargetIcon { get; set; }

    /// <summary>
    /// The classes whose enemies light EnemyTargetIcon; while it is empty, none do.
    /// </summary>
    [Authored] private EnemyClass[] EnemyTargetIconDispClassArray { get; set; } = [];
    [Authored] private SceneObject? ExclamationMark { get; set; }
    [Authored] private DoubleGaugeController? RescueGaugeController { get; set; }

    /// <summary>One on each sprite of the rescue gauge, which it fades out.</summary>
    [Authored] private TweenAlpha[] RescueGaugeTweens { get; set; } = [];

    /// <summary>The rescue gauge shows only for a moment after each change. At present it stays.</summary>
    [Authored] private bool IsRescueGaugeIntervalViewSetting { get; set; }

    /// <summary>
    /// The alpha that the gauge's sprites jump back to when a fade is undone.
    /// </summary>
    [Authored] private float RescueGaugeDisplayAlphaValue { get; set; } = 1;
    /// <summary>
    /// Seconds between StartFadeOutRescueGauge and the fade itself; matters only with the interval
    /// setting on.
    /// </summary>
    [Authored] private float RescueGaugeDisplayTime { get; set; } = 0.5f;

    private void Watch(BattlePlayerController player)
    {
        events.Add(() => player.EnemyWatcherUpdated += UpdateEnemyTargetIcon, () => player.EnemyWatcherUpdated -= UpdateEnemyTargetIcon);
        // Comes before the zone check, so that a player without a rescue zone doesn't keep an
        // empty gauge on show.
        RescueGaugeController.SetShown(false);
        if (player.RescueZone is not RescueZoneController zone) return;
        events.Add(() => zone.OpenEvent += StartRescue, () => zone.OpenEvent -= StartRescue);
        events.Add(() => zone.UpdateRevivalTimeEvent += UpdateRescueRevivalTime,
            () => zone.UpdateRevivalTimeEvent -= UpdateRescueRevivalTime);
        events.Add(() => zone.CloseEvent += FinishRescue, () => zone.CloseEvent -= FinishRescue);
    }

    /// <summary>
    /// The undo step goes through RemoveEnemyEvent, which may also be called earlier: removing a
    /// handler that is already gone does nothing.
    /// </summary>
    public void AddEnemyEvent(BattleEnemyController enemy) =>
        events.Add(() => enemy.PlayerWatcherUpdated += UpdatePlayerTargetIcon, () => RemoveEnemyEvent(enemy));

    public void RemoveEnemyEvent(BattleEnemyController enemy) => enemy.PlayerWatcherUpdated -= UpdatePlayerTargetIcon;

    /// <summary>The enemy no longer lights the target icon.</summary>
    public void AddDisplayEnemyTargetIconList(BattleEnemyController enemy)
    {
        if (!unlitEnemies.Contains(enemy)) unlitEnemies.Add(enemy);
    }

    /// <summary>The enemy may light it again.</summary>
    public void RemoveDisplayEnemyTargetIconList(BattleEnemyController enemy) => unlitEnemies.Remove(enemy);

    public void OffEnemyTargetIconToAttackEvent(List<BattleEnemyController> watcherList, BattleEnemyController enemy)
    {
        // Puts the icon out at once, whoever else is watching; the next UpdateEnemyTargetIcon
        // works it out anew from the whole list.
        if (watcherList.Contains(enemy)) EnemyTargetIcon.SetShown(false);
    }

    public void UpdateEnemyTargetIcon(List<BattleEnemyController> watcherList)
    {
        // One watcher that is not in unlitEnemies and has a listed class is enough. An empty list
        // puts the icon out.
        var isTargeted = false;
        foreach (var enemy in watcherList)
            isTargeted |= !unlitEnemies.Contains(enemy) && EnemyTargetIconDispClassArray.Contains(enemy.enemyData.enemyClass);
        EnemyTargetIcon.SetShown(isTargeted);
    }

    public void UpdatePlayerTargetIcon(BattlePlayerController? watcher)
    {
        if (!PlayerTargetIcon.Exists()) return;
        // A null watcher or another user's character hides the icon.
        PlayerTargetIcon.SetActive(watcher.Exists() && watcher.isUser);
        // ActiveSelf is what was just set, so the effect plays on each update that leaves the icon
        // on, not only when it first lights.
        if (PlayerTargetIcon.ActiveSelf && ObjectInfoBoardManager.Validation())
            ObjectInfoBoardManager.Instance.PlayEnemyTargetIconImpactEffect(
                PlayerTargetIcon.Transform, PlayerTargetIcon.Transform.Position);
    }

    public void DisplayExclamationMark()
    {
        if (!ExclamationMark.Exists() || !CharaInfo.Exists())
        {
            Debug.LogError("exclamationMarkが未設定です");
            return;
        }
        // The class test binds tighter than the or: an inactive board shows no mark, a LESSER
        // enemy needs its id in the array, and other owners pass.
        if (!SceneObject.ActiveInHierarchy || CharaInfo is BattleEnemyController { enemyData.enemyClass: EnemyClass.LESSER } small
            && !displayExclamationMarkLesserEnemyIdArray.Contains(small.EnemyParameter.EnemyId)) return;
        StopRoutine(exclamation);
        exclamation = StartRoutine(Exclaim(ExclamationMark));
    }

    private static IEnumerator Exclaim(SceneObject mark)
    {
        var shown = Wait.Seconds(EXCLAMATION_MARK_DISPLAY_TIME);
        mark.SetActive(true);
        foreach (var scale in exclamationScales)
        {
            mark.Transform.LocalScale = new(scale);
            yield return null;
        }
        yield return shown;
        mark.Transform.LocalScale = new(exclamationScales[0]);
        yield return null;
        mark.SetActive(false);
    }

    public void StartRescue()
    {
        if (Hud.IsDecided) return;
        // Sends the hit point gauge away to make room. With no delay it starts to fade in the next
        // Fade, and from alpha 1 at 3 per second it is gone in about a third of a second.
        FadeOut(delay: 0);
        RescueGaugeController.SetShown(true);
    }

    public void UpdateRescueRevivalTime(float revivalTimeCount)
    {
        if (!RescueGaugeController.Exists()) return;
        // Undoes a fade that the previous change may have started, before the new value is drawn.
        if (IsRescueGaugeIntervalViewSetting) ChangeDisplayRescueGauge(true);
        // The share of the needed time that has passed: half of RESCUE_REVIVAL_TIME gives 0.5.
        var ratio = revivalTimeCount / LevelDefine.RESCUE_REVIVAL_TIME;
        RescueGaugeController.UpdateFillAmount(ratio, IsRescueGaugeIntervalViewSetting ? StartFadeOutRescueGauge : null);
    }

    public void FinishRescue()
    {
        RescueGaugeController.SetShown(false);
        // Empties both fills at once, so that the next rescue doesn't open with the last one's
        // progress.
        if (RescueGaugeController.Exists()) RescueGaugeController.SetDirectFillAmount(0, 0);
    }

    private void ChangeDisplayRescueGauge(bool isDisplay)
    {
        foreach (var tween in RescueGaugeTweens)
        {
            // The tween is switched off before the alpha is set, or it could go on writing over
            // it.
            if (isDisplay) (tween.Enabled, tween.Value) = (false, RescueGaugeDisplayAlphaValue);
            else tween.PlayAnew();
        }
    }

    private void StartFadeOutRescueGauge()
    {
        // Starts the countdown again, so the gauge fades only once no change has come for
        // RescueGaugeDisplayTime.
        StopRoutine(rescueInterval);
        rescueInterval = StartRoutine(FadeLater());

        IEnumerator FadeLater()
        {
            yield return Wait.Seconds(RescueGaugeDisplayTime);
            ChangeDisplayRescueGauge(false);
        }
    }
}
