/*
 * Waits for a running fight, stops the minds of enemies and companions, puts the user in test mode
 * and then carries out one action on the current field. The rest and the test mode come before the
 * words are read, so they remain even when the command is refused. Nothing here undoes them.
 */
using System;
using System.Numerics;
using ONYR.Battle.Stage;
using ONYR.Engine;
using ONYR.Tools;
using ONYR.UI.Scenes.BigBattle;

namespace ONYR.Desktop;

/// <summary>The command that shows a field's gimmicks at work, while all minds rest and nobody can hurt the user.</summary>
internal static class StageRehearsal
{
    public const string Help = "stage (stand X Z | event EVENT_ID | open)";

    private static StageManager Stage => StageManager.Instance;

    public static void Do(RemoteControl control, string what)
    {
        control.Until("the fight", () => RaidRehearsal.IsFighting);
        BigBattleManager.Instance.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: true);
        var (user, field) = (Stage.UserPlayerChara!, Stage.stageInformation.battleFieldDictionary[Stage.currentBattleFieldIndex].data);
        user.testMode = true;
        switch (what.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // Whole numbers, counted from the field's own position: "stand 3 -2" adds (3, 0, -2)
            // to it.
            case ["stand", var x, var z]: user.Transform.Position = field.position + new Vector3(Number(x), 0, Number(z)); break;
            // The condition itself sets off the event. When the call answers false, the default
            // case reports it.
            case ["event", var id] when Stage.eventManager!.ProcessEventDirectCall(Number(id), field.index): break;
            case ["open"] when Stage.eventManager!.ProcessEventDirectly(field.missionData.completeEventId): break;
            default: throw new ArgumentException($"{Help}, with an event that this field has.");
        }
    }

    private static int Number(string text) => int.Parse(text);
}
