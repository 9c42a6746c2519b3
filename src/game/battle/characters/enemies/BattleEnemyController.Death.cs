namespace ONYR.UI.Utility.Battle;

// How an enemy dies and leaves the stage, with all its forms.
public sealed partial class BattleEnemyController
{
    /// <summary>In a room, one without hit points still waits for the word that it falls. That word comes to all in one order.</summary>
    public bool HasFallen { get => IsCancelOccurObjectForDeath; set => IsCancelOccurObjectForDeath = value; }

    /// <summary>
    /// In a room it only falls when the deciding client's notice arrives, which is the synchronised call. It drops its items then too:
    /// of blows that cross, the last is another one on each client.
    /// </summary>
    public override void Dead(bool isSynchro = false, BattleCharacterController? attacker = null, RealtimePlayer? realtimePlayer = null)
    {
        if (HasFallen) return;
        DeadCameraQuake(isSynchro ? null : attacker);
        // A boss with a second life is replaced instead.
        if (CheckTransformEvent?.Invoke(this)?.Find<bool>(TransformCheckType.ENEMY_DEAD) == false) return;
        if (StageManager.IsMulti && !isSynchro) return;
        if (enemyData.dropItemProbabilityData is [var drop, ..] && attacker.Exists() && StageManager.Validation())
            StageManager.Instance.DropItemManager?.ProcessDropItemProbabilityData(drop, Transform.Position, TypeUniqueId, isSync: false);

        base.Dead(isSynchro);
        if (FromTransformationEnemyController.Exists() && !FromTransformationEnemyController.IsDead)
            FromTransformationEnemyController.Dead(isSynchro);
        else
            foreach (var form in Forms)
                if (form.Exists() && !form.IsDead) form.Dead(isSynchro);
        if (StageManager.Validation()) StageManager.Instance.ChangeBattleField += DeadEndInChangeBattleField;
        // Nobody will see it fall.
        if (!SceneObject.ActiveInHierarchy && IsActiveTransformation()) OnDeadEnd();
    }

    public override void OnDeadEnd()
    {
        if (SceneObject.ActiveSelf && FromTransformationEnemyController.Exists()) FromTransformationEnemyController.ExecuteDeadEnd();
        base.OnDeadEnd();
        if (StageManager.Validation()) StageManager.Instance.ChangeBattleField -= DeadEndInChangeBattleField;
        SceneObject.SetActive(false);
    }

    public void ExecuteDeadEnd()
    {
        OnDeadEnd();
        foreach (var form in Forms)
            if (form.Exists() && !form.SceneObject.ActiveSelf) form.ExecuteDeadEnd();
    }

    public void DeadEndInChangeBattleField()
    {
        if (IsPlayingDeadAnim) OnDeadEnd();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ReleaseTargetIcon();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        if (StageManager.Validation()) StageManager.Instance.ChangeBattleField -= DeadEndInChangeBattleField;
        if (FromTransformationEnemyController.Exists())
        {
            FromTransformationEnemyController.SceneObject.Destroy();
            return;
        }
        // Whatever goes wrong with the forms, the stage must hear that this one has gone.
        try
        {
            foreach (var form in GetComponent<BattleEnemyParameter>()!.GetTransformationControllerList())
                if (form.Exists()) form.SceneObject.Destroy();
        }
        catch (Exception) { Debug.LogWarning("変身関連の敵の削除に失敗しました。"); }
        // Enemies that go with their scene are not beaten: a host who closes the game would win the raid for everybody.
        if (SceneObject.Scene is { IsLoaded: true } && StageManager.Validation()) StageManager.Instance.RemoveEnemy(this);
    }
}
