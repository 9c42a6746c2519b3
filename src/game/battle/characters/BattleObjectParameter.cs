namespace ONYR.UI.Utility.Battle;

/// <summary>The numbers of an object with hit points: its strength, gauge, speed and what it endures.</summary>
public class BattleObjectParameter : ComponentBase, IObjectParameter
{
    private int hp, mysteryGauge;
    private float moveSpeedBasic, additionMoveSpeedRate = 1;

    /// <summary>Its id in its master table.</summary>
    [Authored] public int ObjectID { get; set; }
    [Authored] public virtual int MaxHp { get; set; } = 1;
    [Authored] public virtual int Offense { get; set; } = 1;
    [Authored] public virtual int Defense { get; set; }
    [Authored] public int Spiritual { get; set; }
    [Authored] public UnitAttributeKind Attribute { get; set; }
    public int MaxMysteryGauge { get; set; }

    // How much of each status effect it takes before the effect holds.
    [Authored] public int PoisonDurableValue { get; set; } = 100;
    [Authored] public int BurnDurableValue { get; set; } = 100;
    [Authored] public int ParalysisDurableValue { get; set; } = 100;
    [Authored] public int StunDurableValue { get; set; } = 100;
    [Authored] public int FreezDurableValue { get; set; } = 100;

    /// <summary>Nobody reads it at present.</summary>
    [Authored] public int DarkDurableValue { get; set; } = 100;
    [Authored] public int CoercionDurableValue { get; set; } = 100;

    /// <summary>Its toughness: hits wear it down, and the one that uses it up staggers.</summary>
    [Authored] public int BlowDurableValue { get; set; } = 100;

    /// <summary>A hit whose stagger is not above this causes no reaction.</summary>
    [Authored] public int BlowInvalidValue { get; set; } = 10;

    /// <summary>Taken off every distance by which it is knocked back.</summary>
    [Authored] public int KnockbackRelief { get; set; }
    [Authored] public bool DisableDown { get; set; }
    [Authored] public bool DisableGravity { get; set; }

    /// <summary>The speed in the fight, status effects included.</summary>
    [Authored] public float MoveSpeed { get; protected set; } = 10;

    // The values of the set-up, to which resets return.
    public int BlowDurableValueBase { get; set; }
    public int BlowInvalidValueBase { get; set; }
    public float MoveSpeedBase { get; set; }

    public virtual int Hp
    {
        get => hp;
        set => hp = value > MaxHp ? MaxHp : Math.Max(value, 0);
    }

    public int MysteryGauge
    {
        get => mysteryGauge;
        set => mysteryGauge = value > MaxMysteryGauge ? MaxMysteryGauge : Math.Max(value, 0);
    }

    /// <summary>Call it once the values are filled in.</summary>
    public virtual void Setup()
    {
        Hp = MaxHp;
        MysteryGauge = 0;
        (BlowDurableValueBase, BlowInvalidValueBase) = (BlowDurableValue, BlowInvalidValue);
        MoveSpeedBase = MoveSpeed;
        SetMoveSpeedBasic(MoveSpeedBase);
    }

    public void SetMoveSpeedBasic(float speed)
    {
        moveSpeedBasic = speed;
        UpdateMoveSpeed();
    }

    public void SetAdditionMoveSpeedRate(float rate)
    {
        additionMoveSpeedRate = rate;
        UpdateMoveSpeed();
    }

    public void ResetAdditionMoveSpeedRate() => SetAdditionMoveSpeedRate(1);
    public void UpdateMoveSpeed() => MoveSpeed = Math.Clamp(moveSpeedBasic * additionMoveSpeedRate,
        LevelDefine.CHARACTER_MINI_MOVE_SPEED, LevelDefine.CHARACTER_MAX_MOVE_SPEED);
    public void ResetBlowDurableValue() => BlowDurableValue = BlowDurableValueBase;
    public void ResetBlowInvalidValue() => BlowInvalidValue = BlowInvalidValueBase;
}
