using System;
using System.Linq;
using System.Numerics;
using ONYR.Battle.Stage;
using ONYR.Engine;
using ONYR.Tools;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;

namespace ONYR.Desktop;

/// <summary>
/// The command that shows an enemy's moves at once, without the fight that leads up to them. Nobody can hurt the user from then on.
/// </summary>
internal static class EnemyRehearsal
{
    public const string Help = "enemy ENEMY_ID (move GROUP | dizzy | beaten)";

    private static StageManager Stage => StageManager.Instance;

    public static void Do(RemoteControl control, string what)
    {
        if (what.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var id, .. var deed]) throw new ArgumentException(Help);
        var enemy = Meet(control, Number(id));
        switch (deed)
        {
            case ["move", var group]:
                var attackId = enemy.ConvertAttackId(Number(group));
                // An attack that calls an event of the field calls the first.
                enemy.AIController!.SetCallEventSetting(attackId, new() { eventIdArray = [1] });
                if (!enemy.Attack(attackId)) throw new InvalidOperationException($"{enemy.Name} refuses to attack.");
                break;
            case ["dizzy"]: enemy.SetDizzy(0, isSynchro: false); break;
            case ["beaten"]: enemy.Damage(new() { value = enemy.Parameter.Hp }, Stage.UserPlayerChara); break;
            default: throw new ArgumentException(Help);
        }
    }

    /// <summary>Goes to its field, and stands a few steps before it while all minds rest.</summary>
    private static BattleEnemyController Meet(RemoteControl control, int enemyId)
    {
        var enemy = Stage.AllEnemyList.Find(placed => placed.EnemyParameter.EnemyId == enemyId && !placed.IsDead);
        if (!enemy.Exists()) throw new ArgumentException($"This stage has no enemy {enemyId}.");
        var (user, field) = (Stage.UserPlayerChara!, enemy.enemyData.battleFieldIndex);
        var isNew = field != Stage.currentBattleFieldIndex || !enemy.IsActiveAndEnabled;
        user.testMode = true;
        if (field != Stage.currentBattleFieldIndex)
        {
            var start = Stage.stageInformation.playerSetPositionDictionary.First(group => group.Value.battleFieldIndex == field).Key;
            BigBattleManager.Instance.StartRoutine(BigBattleManager.Instance.ChangeBattleField(start));
            control.Until("its field", () => field == Stage.currentBattleFieldIndex && RaidRehearsal.IsFighting);
        }
        control.Until("its appearance", () => enemy.IsActiveAndEnabled && Clock.Scale > 0 && !UI.Common.Base.CommonUI.IsPlayingFadeProcess);
        // Banners and first words would hide it.
        var calmAt = Clock.Time + (isNew ? 4 : 0);
        control.Until("its rest", () =>
        {
            BigBattleManager.Instance.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: true);
            return enemy.IsWait && user.IsWait && Clock.Time >= calmAt;
        });
        user.Transform.Position = enemy.Transform.Position + new Vector3(1.5f, 0, -2.5f - enemy.AppearanceSize);
        enemy.TargetChara = user;
        control.Do("wait 0.6");
        return enemy;
    }

    private static int Number(string text) => int.Parse(text);
}
