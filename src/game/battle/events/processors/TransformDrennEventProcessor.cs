/*
 * Links two enemies as the forms of one boss and has TransformDrennManager swap them. Prepare ties
 * the pair together. When the first form raises CheckTransformEvent, OnCheckTransform requests the
 * event with the wanted form in its table. ExecuteEvent reads that form and calls the manager, and
 * RestoreEvent lets the manager restore a change that has already occurred.
 */
namespace ONYR.Battle.Events;

/// <summary>Holds a boss's first death back and lets its second form take its place.</summary>
public sealed class TransformDrennEventProcessor : EventProcessor<TransformDrennEventData>
{
    public override void Process(int uniqueId, int battleFieldIndex, EventTable? table)
    {
        var into = FormOf(table);
        // The id is that of the form which leaves, and the table names the form which comes. DRENN
        // therefore looks for the id among the enemies, and ENEMY among the drenns. Without a form
        // in the table nothing matches and nothing runs.
        var found = Array.Find(battleEventDataArray, entry => into switch
        {
            TransformObjectType.DRENN => RecordOf(entry).uniqueIdOfEnemy == uniqueId,
            TransformObjectType.ENEMY => RecordOf(entry).uniqueIdOfDrenn == uniqueId,
            _ => false,
        });
        if (found is not null) ExecuteEvent(found, table);
    }

    public override void ProcessDirectly(BattleEventData battleEventData, EventTable? table) => ExecuteEvent(battleEventData, table);

    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        // Once this is set, OnCheckTransform no longer asks for the event.
        battleEventData.isOccured = true;
        if (FormOf(table) == TransformObjectType.DRENN) TransformDrennManager.Instance.TransformToDrenn(RecordOf(battleEventData));
        if (FormOf(table) == TransformObjectType.ENEMY) TransformDrennManager.Instance.TransformToEnemy(RecordOf(battleEventData));
        OnEventOccured(battleEventData, table);
    }

    public override void RestoreEvent(BattleEventData battleEventData, SyncEventData syncData)
    {
        base.RestoreEvent(battleEventData, syncData);
        if (battleEventData.isOccured) TransformDrennManager.Instance.RestoreEvent(RecordOf(battleEventData));
    }

    /// <summary>Ties the two forms to each other, and hides the second.</summary>
    public static void SetupTransformationToCharacter(BattleEventData entry)
    {
        var record = RecordOf(entry);
        var (enemy, drenn) = (StageObjects.FindEnemy(record.uniqueIdOfEnemy), StageObjects.FindEnemy(record.uniqueIdOfDrenn));
        if (!enemy.Exists() || !drenn.Exists())
        {
            // Leaving here sets neither link nor listener, so this call prepares no transformation
            // for the pair.
            Debug.LogError($"The transformation {record.uniqueId} names an enemy that the stage doesn't have.");
            return;
        }
        // Each link holds the other form and the type to turn into, so the enemy's says DRENN.
        // Only the first form gets the listener.
        enemy.TransformationData = new() { character = drenn, characterType = (int)TransformObjectType.DRENN, battleEventData = entry };
        drenn.TransformationData = new() { character = enemy, characterType = (int)TransformObjectType.ENEMY, battleEventData = entry };
        enemy.CheckTransformEvent += OnCheckTransform;
        drenn.SceneObject.SetActive(false);
    }

    /// <summary>Asks for the event until it has run: a guest's request is dropped, and it may be the host at the next death.</summary>
    public static EventTable OnCheckTransform(BattleCharacterController character)
    {
        // The character must have its link already, as SetupTransformationToCharacter gives it
        // before it subscribes this method.
        var link = character.TransformationData!;
        link.isDeadOnce = true;
        // The host's word counts, also where a snapshot has undone the last hit.
        if (!character.IsDead) character.SetHp(0);
        if (!link.battleEventData.isOccured)
            Stage.eventManager!.ProcessEventDirectly(link.battleEventData,
                new() { [TransformEnemyEventKey.OBJECT_TYPE] = link.characterType });
        // This is read after the request, so a transformation that ran within it counts. The
        // answer is not whether hit points are at 0: it stays false, and the death is held back,
        // until the link has been transformed once.
        return new() { [TransformCheckType.ENEMY_DEAD] = link.isTransformedOnce };
    }

    protected override void Prepare(BattleEventData entry, TransformDrennEventData record) => SetupTransformationToCharacter(entry);

    /// <summary>
    /// A missing table gives null, which equals neither form.
    /// </summary>
    private static TransformObjectType? FormOf(EventTable? table) =>
        (TransformObjectType?)table?.Find<int>(TransformEnemyEventKey.OBJECT_TYPE);
}
