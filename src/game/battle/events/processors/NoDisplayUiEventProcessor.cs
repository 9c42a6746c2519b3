/*
 * Hides the HUD parts that the shown field's wave-start record lists. On each field change the
 * inherited CallChangeField first runs Undo and then ExecuteEvent, so the lists of two fields
 * don't add up. Both go through Display, which picks the manager for a part.
 */
namespace ONYR.Battle.Events;

/// <summary>Hides parts of the HUD for a wave.</summary>
public sealed class NoDisplayUiEventProcessor : WaveStartEventProcessor<NoDisplayUiEventData>
{
    public override void Init(EventManagerBase eventManager)
    {
        base.Init(eventManager);
        WatchEveryField();
    }

    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        foreach (var part in RecordOf(battleEventData).noDisplayUIStateValueArray)
            Display((NoDisplayUiEventDefine.NoDisplayUIStateType)part, false);
    }

    protected override bool IsAtWaveStart(NoDisplayUiEventData record) =>
        record.noDisplayUITimingValue == (int)NoDisplayUiEventDefine.NoDisplayUITimingType.WAVE_START;

    /// <summary>
    /// Nothing remembers what was hidden, so these three are shown whether or not the last wave hid
    /// them.
    /// </summary>
    protected override void Undo()
    {
        Display(NoDisplayUiEventDefine.NoDisplayUIStateType.STAMP_ICON, true);
        Display(NoDisplayUiEventDefine.NoDisplayUIStateType.MENU_ICON, true);
        Display(NoDisplayUiEventDefine.NoDisplayUIStateType.SKILL_ICON_ALL, true);
    }

    /// <summary>
    /// The menu and the stamps have managers of their own, and any other value goes to the status
    /// UI. A part whose manager isn't there is passed over.
    /// </summary>
    private static void Display(NoDisplayUiEventDefine.NoDisplayUIStateType part, bool isShown)
    {
        if (part == NoDisplayUiEventDefine.NoDisplayUIStateType.MENU_ICON)
        {
            if (BattleMenuManager.Validation()) BattleMenuManager.Instance.ChangeDisplay(isShown);
        }
        else if (part == NoDisplayUiEventDefine.NoDisplayUIStateType.STAMP_ICON)
        {
            if (StampWindowManager.Validation()) StampWindowManager.Instance.ChangeDisplay(isShown);
        }
        else if (BattleStatusUIManager.Validation()) BattleStatusUIManager.Instance.DisplayBadgeStatusUI(part, isShown);
    }
}
