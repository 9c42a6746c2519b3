namespace ONYR.UI.Utility.Battle;

/// <summary>An enemy's numbers: those of the master tables, whom it hates, how angry it is, and which forms it can take.</summary>
public sealed partial class BattleEnemyParameter : BattleObjectParameter
{
    private const float CORRECTION_VALUE = 0.01f;

    private readonly Dictionary<BattleCharacterController, int> hateDict = [];
    private readonly List<BattleEnemyController> transformationControllerList = [];

    private EnemyClass enemyClass;

    [Authored] public float MoveSpeedAnger { get; private set; } = 10;
    [Authored] public List<TransformationData> TransformationDataList { get; set; } = [];

    /// <summary>How much stagger it still takes, while it is unguarded, before it gets dizzy.</summary>
    public int DizzyDurableValue { get; set; }
    public int AngerPoint { get; set => field = Math.Clamp(value, 0, LevelDefine.ANGER_POINT_MAX); }

    /// <summary>Less while the party has empty seats.</summary>
    public override int Offense { get => (int)(base.Offense * FactorsInParty.Offense); set => base.Offense = value; }

    public int EnemyId { get; set; }
    public int EnemyStatusId { get => ObjectID; set => ObjectID = value; }

    /// <summary>The number of its <see cref="HitPointPlaces"/>, as in the table.</summary>
    public int DisplayInfoType { get; set; }

    /// <summary>Hits make it angry.</summary>
    public bool AngerFlag { get; set; }

    /// <summary>Units can't shove it aside.</summary>
    public bool UnitPushFlag { get; set; }

    /// <summary>A missing table or row ends it; what comes after keeps the template's values.</summary>
    public void Setup(int enemyId, int enemyStatusId, EnemyClass enemyClass)
    {
        Setup();
        (EnemyId, EnemyStatusId) = (enemyId, enemyStatusId);
        if (enemyId <= 0 || MasterData.Enemy?.ContainsKey(enemyId) != true) return;
        Take(MasterData.Enemy[enemyId]);
        if (enemyStatusId <= 0 || MasterData.EnemyStatus?[enemyStatusId] is not { } status) return;
        Take(status);
        SetBattleEnemyCorrection(enemyClass);
        if (StageManager.Validation()) SetupHate(StageManager.Instance.ExistPlayerList);
    }

    /// <summary>Makes it weaker for somebody who is alone in a room, by the stage's percentages.</summary>
    public void SetBattleEnemyCorrection(EnemyClass enemyClass)
    {
        this.enemyClass = enemyClass;
        if (!RoomPropertiesData.GetIsSoloBattle() || FactorsAlone is not var (hpFactor, offenseFactor)) return;
        var (hp, offense) = ((int)(MaxHp * hpFactor), (int)(Offense * offenseFactor));
        Debug.Log($"ソロ用敵パラメータ補正:{enemyClass}\nMaxHp:{MaxHp} 補正値:{hpFactor} 補正後:{hp}\n"
            + $"Offense:{Offense} 補正値:{offenseFactor} 補正後:{offense}\n");
        Hp = MaxHp = Math.Max(1, hp);
        Offense = Math.Max(1, offense);
    }

    /// <summary>
    /// What a blow takes from it: the fewer fight, the more. Its hit points stay the same, so that all members agree on them whoever
    /// comes or leaves.
    /// </summary>
    public int Suffer(int damage) => (int)(damage / FactorsInParty.Hp);

    private (float Hp, float Offense)? FactorsAlone =>
        !StageManager.Validation() || MasterData.BigBattleStage.GetSpecifiedMaster(StageManager.Instance.stageInformation.stageData.id)
            is not { } stage ? null
        : enemyClass == EnemyClass.BOSS
            ? (stage.solo_boss_enemy_hit_point_correction_factor * CORRECTION_VALUE,
                stage.solo_boss_enemy_offense_correction_factor * CORRECTION_VALUE)
            : (stage.solo_enemy_hit_point_correction_factor * CORRECTION_VALUE,
                stage.solo_enemy_offense_correction_factor * CORRECTION_VALUE);

    /// <summary>From 1 for a full party evenly down to those for somebody alone.</summary>
    private (float Hp, float Offense) FactorsInParty =>
        RaidRoom.Vacancy is > 0 and var vacancy && FactorsAlone is var (hp, offense)
            ? (float.Lerp(1, hp, vacancy), float.Lerp(1, offense, vacancy))
            : (1, 1);

    // Hate

    public void SetupHate(List<BattleCharacterController> playerList) => playerList.ForEach(player => hateDict.TryAdd(player, 0));
    public int GetHate(BattleCharacterController player) => hateDict.TryAdd(player, 0) ? 0 : hateDict[player];
    public void SetHate(BattleCharacterController player, int hate) => hateDict[player] = hate;
    public void ResetHate() => hateDict.Clear();

    // Forms

    /// <summary>Keeps those of its forms that the stage names, with the stage's values. Without a list all stay as they are.</summary>
    public void SetTransformationControllerList(List<TransformationData>? updateTransformationDataList)
    {
        if (updateTransformationDataList is not { } ofStage) return;
        TransformationDataList =
            [.. TransformationDataList.Select(own => ofStage.Find(form => form.enemyId == own.enemyId)).OfType<TransformationData>()];
    }

    public void AddTransformationControllerList(BattleEnemyController controller)
    {
        if (!transformationControllerList.Contains(controller)) transformationControllerList.Add(controller);
    }

    public void ClearTransformationControllerList() => transformationControllerList.Clear();
    public List<BattleEnemyController> GetTransformationControllerList() => transformationControllerList;

    public BattleEnemyController? GetTransformationControllerForEnemyID(int enemyID) =>
        transformationControllerList.Find(form => form.Exists() && form.EnemyParameter.EnemyId == enemyID);

    private void Take(MasterEnemyData row)
    {
        Attribute = (UnitAttributeKind)row.attribute_id;
        (DisableDown, DisableGravity, AngerFlag, UnitPushFlag) =
            (row.disable_down_flag, row.disable_gravity_flag, row.anger_flag, row.unit_push_flag);
    }

    private void Take(MasterEnemyStatusData row)
    {
        Hp = MaxHp = row.hit_point;
        (Offense, Defense, Spiritual) = (row.offense, row.defense, row.special_offense);
        (PoisonDurableValue, BurnDurableValue, ParalysisDurableValue) =
            (row.poison_durable_value, row.burn_durable_value, row.paralysis_durable_value);
        (StunDurableValue, FreezDurableValue, CoercionDurableValue) =
            (row.stun_durable_value, row.freez_durable_value, row.coercion_durable_value);
        BlowDurableValue = BlowDurableValueBase = row.blow_durable_value;
        BlowInvalidValue = BlowInvalidValueBase = row.blow_invalid_value;
        KnockbackRelief = row.knockback_relief;
        DisplayInfoType = row.hit_point_gauge_type;
    }
}
