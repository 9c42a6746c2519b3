namespace ONYR.UI.Utility.Battle;

/// <summary>The numbers of a unit in a fight, and what it has brought along.</summary>
public sealed class BattlePlayerParameter : BattleObjectParameter
{
    [Authored] public float DodgeSpeed { get; set; } = 20;
    [Authored] public float DodgeFriction { get; set; } = 75;

    /// <summary>Tells the allies without a player apart.</summary>
    public int NpcSettingId { get; set; }
    public int WeaponId { get; set; }

    /// <summary>Nobody reads it at present.</summary>
    public int WeaponAttribute { get; set; }
    public int WeaponKind { get; set; }
    public int MotionTypeId { get; set; }

    public int UnitID
    {
        get => ObjectID;
        set => ObjectID = value;
    }

    /// <summary>Takes its strength from a deck; without one it keeps the template's.</summary>
    public void Setup(ClientDeckData? clientDeck)
    {
        Setup();
        if (clientDeck is null) return;
        var status = clientDeck.GetBattleStatus();
        (MaxHp, Offense, Defense, Spiritual) = (status.Hp, status.Offense, status.Defense, status.Special);
        Hp = MaxHp;
        WeaponAttribute = MasterData.Weapon[WeaponId].attribute_id;
        MoveSpeedBase = MasterData.Unit[UnitID].move_speed;
        SetMoveSpeedBasic(MoveSpeedBase);
    }
}
