/*
 * Adds up the hit points of all characters and gimmicks in a record's caller groups and fires when
 * their share is low enough. The constructor reads groups and limit by the record's type, fixes
 * the maximum and subscribes to every member. Each change then makes OnChangeHpOfTarget sum anew.
 * The derived classes add nothing but their type.
 */
namespace ONYR.Battle.Events;

/// <summary>Hands its event to a callback once, when some groups together are down to a share of their hit points.</summary>
public abstract class HpPercentageTrigger : EventObserver
{
    private readonly List<BattleCharacterController> characters;
    private readonly List<GimmickControllerBase> gimmicks;
    private readonly int hpPercentage, sumMaxHP;
    private bool hasFired;

    protected HpPercentageTrigger(BattleEventData entry, Action<BattleEventData, EventTable?> callback) : base(entry, callback)
    {
        (var groupIds, hpPercentage) = entry.originalData switch
        {
            AppearEventData appear => (appear.callerGroupIds, appear.hpPercentage),
            RetreatEventData retreat => (retreat.callerGroupIds, retreat.hpPercentage),
            GimmickInstructionsEventData order => (order.callerGroupIds, order.hpPercentage),
            _ => throw new ArgumentException("Events of this kind watch no hit points.", nameof(entry)),
        };
        characters = StageObjects.InGroups<BattleCharacterController>(groupIds);
        // Gimmicks without parameters have no hit points to add and would break the sums below.
        gimmicks = StageObjects.InGroups<GimmickControllerBase>(groupIds).FindAll(gimmick => gimmick.Parameter.Exists());
        // The maximum is taken once, so later changes to it don't move the limit.
        sumMaxHP = characters.Sum(character => character.Parameter.MaxHp) + gimmicks.Sum(gimmick => gimmick.Parameter.MaxHp);
        foreach (var character in characters) character.ChangeHpEvent += OnChangeHpOfTarget;
        foreach (var gimmick in gimmicks) gimmick.ChangeHpEvent += OnChangeHpOfTarget;
    }

    public void OnChangeHpOfTarget(IObjectParameter objectParameter)
    {
        // An enemy's other forms have copied its listeners, and so go on calling after the unsubscription below.
        if (hasFired) return;
        // A character that has changed form counts with the hit points of the form it has now.
        var hp = characters.Sum(character => character.CurrentForm.Parameter.Hp) + gimmicks.Sum(gimmick => gimmick.Parameter.Hp);
        // The share is cut to a whole number, so the limit is met a little early. With a maximum
        // of 3000 and a limit of 50, 1530 gives 51 and waits, while 1515 gives 50.5, cut to 50,
        // and fires. A maximum of 0 never fires, which also avoids the division.
        if (sumMaxHP <= 0 || (int)((float)hp / sumMaxHP * 100) > hpPercentage) return;
        // Set before the callback, so that hit points changed by the event itself can't fire it
        // again.
        hasFired = true;
        foreach (var character in characters) character.ChangeHpEvent -= OnChangeHpOfTarget;
        foreach (var gimmick in gimmicks) gimmick.ChangeHpEvent -= OnChangeHpOfTarget;
        Fire();
    }
}

public sealed class AppearEventHPPercentageObserver(BattleEventData entry, Action<BattleEventData, EventTable?> callback)
    : HpPercentageTrigger(entry, callback);

public sealed class RetreatEventHPPercentageObserver(BattleEventData entry, Action<BattleEventData, EventTable?> callback)
    : HpPercentageTrigger(entry, callback);

public sealed class GimmickInstructionsEventHPPercentageObserver(BattleEventData entry, Action<BattleEventData, EventTable?> callback)
    : HpPercentageTrigger(entry, callback);
