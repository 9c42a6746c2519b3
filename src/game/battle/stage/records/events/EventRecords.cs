namespace ONYR.Battle.Stage;

/// <summary>Moves the party to another battle field.</summary>
public sealed class MoveBattleFieldEventData() : EventDataBase(StageEventType.MOVE_BATTLE_FIELD)
{
    /// <summary>The start points on which the party arrives.</summary>
    public int groupIndexOfTarget;
    public int uniqueIdOfCaller;
}

/// <summary>Opens a gate, and with it the way to the field behind.</summary>
public sealed class OpenGateEventData() : EventDataBase(StageEventType.OPEN_GATE)
{
    /// <summary>The gate.</summary>
    public int uniqueIdOfReceiver;

    /// <summary>The enemy whose defeat opens it.</summary>
    public int uniqueIdOfCaller;
    public int uniqueIdOfMoveBattleFieldEvent;
}

/// <summary>Shows hidden groups.</summary>
public sealed class AppearEventData() : EventDataBase(StageEventType.APPEAR)
{
    public int[] appearanceGroupIds = [];
    public AppearEventType appearEventType;
    public AppearEffectType appearEffectType;

    /// <summary>In seconds of the battle clock.</summary>
    public int elapsedTime;
    public int hpPercentage;
    public int uniqueIdOfCaller;

    /// <summary>The groups whose total HP is watched.</summary>
    public int[] callerGroupIds = [];
}

/// <summary>Turns a beaten boss into its second form.</summary>
public sealed class TransformDrennEventData() : EventDataBase(StageEventType.TRANSFORM_DRENN)
{
    public int uniqueIdOfEnemy;
    public string[] animNameArrOfEnemy = [];
    public int uniqueIdOfDrenn;
    public string[] animNameArrOfDrenn = [];

    /// <summary>An id that names no object stands for none.</summary>
    public int uniqueIdOfBossRoom;
    public TransformDrennSetPositionType setPositionType;
}

/// <summary>Weak enemies first, then their commander.</summary>
public sealed class BattleFieldSuppressionEventData() : EventDataBase(StageEventType.BATTLE_FIELD_SUPPRESSION)
{
    public int[] weakEnemyUniqueIdArray = [];
    public int commandingOfficerUniqueId;
}

/// <summary>Makes groups of enemies leave.</summary>
public sealed class RetreatEventData() : EventDataBase(StageEventType.RETREAT)
{
    public int[] enemyGroupIds = [];
    public RetreatEventType retreatEventType;
    public int elapsedTime;
    public int hpPercentage;
    public int uniqueIdOfCaller;
    public int[] callerGroupIds = [];
}

/// <summary>Closes barriers while a group of enemies fights.</summary>
public sealed class OneWayEventData() : EventDataBase(StageEventType.ONE_WAY)
{
    public int[] enemyUniqueIdArray = [];
    public int[] oneWayUniqueIdArray = [];
}

/// <summary>Lets the big cannon shell the field.</summary>
public sealed class BigCannonEventData() : EventDataBase(StageEventType.BIG_CANNON)
{
    public int bigCannonUniqueId;

    /// <summary>Seconds between shots.</summary>
    public int intervalTime;

    /// <summary>Places on the ground, of which each shot hits one.</summary>
    public Vector2[] targetPointVecArray = [];
}

/// <summary>Switches a trap.</summary>
public sealed class ActionGimmickEventData() : EventDataBase(StageEventType.ACTION_GIMMICK)
{
    public int actionGimmickUniqueId;
    public GimmickChangeState changeState;
}

/// <summary>Announces the boss of a field with a cut-in.</summary>
public sealed class BossAppearEventData() : EventDataBase(StageEventType.BOSS_APPEAR)
{
    public int enemyId;

    /// <summary>Ends the name of the cut-in's animation.</summary>
    public string attributeName = "";
    public string voiceName = "";
}

/// <summary>Heals the whole party.</summary>
public sealed class FriendsAllRecoveryEventData() : EventDataBase(StageEventType.FRIENDS_ALL_RECOVERY)
{
    /// <summary>A <see cref="FriendsAllRecoveryEventDefine.FriendsAllRecoveryTimingType"/>.</summary>
    public int recoveryTimingValue;
}

/// <summary>Keeps the special move from charging.</summary>
public sealed class NoChargeEventData() : EventDataBase(StageEventType.NO_CHARGE)
{
    /// <summary>A <see cref="NoChargeEventDefine.NoChargeTimingType"/>.</summary>
    public int noChargeTimingValue;

    /// <summary>Of <see cref="NoChargeEventDefine.NoChargeStateType"/>.</summary>
    public int[] noChargeStateValueArray = [];
}

/// <summary>Hides parts of the HUD.</summary>
public sealed class NoDisplayUiEventData() : EventDataBase(StageEventType.NO_DISPLAY_UI)
{
    /// <summary>A <see cref="NoDisplayUiEventDefine.NoDisplayUITimingType"/>.</summary>
    public int noDisplayUITimingValue;

    /// <summary>Of <see cref="NoDisplayUiEventDefine.NoDisplayUIStateType"/>.</summary>
    public int[] noDisplayUIStateValueArray = [];
}

/// <summary>Shows pages of the guide.</summary>
public sealed class DisplayGuidePopUpEventData() : EventDataBase(StageEventType.DISPLAY_GUIDE_POP_UP)
{
    /// <summary>A <see cref="DisplayGuidePopUpDefine.DisplayTimingType"/>.</summary>
    public int displayTimingValue;
    public DisplayGuidePopUpDefine.GuidePopUpFormat[] popupArray = [];
}

/// <summary>Switches, heals or restores groups of gimmicks.</summary>
public sealed class GimmickInstructionsEventData() : EventDataBase(StageEventType.GIMMICK_INSTRUCTIONS)
{
    public int[] gimmickGroupIds = [];
    public GimmickInstructionsEventType gimmickInstructionsEventType;
    public GimmickInstructionsType[] gimmickInstructionsTypeArray = [];
    public bool playInstructionEffect;
    public int hpPercentage;
    public int[] callerGroupIds = [];
    public int uniqueIdOfCaller;
}
