namespace ONYR.Battle.Events;

/// <summary>Watches for one way in which a battle is won or lost. It only tells; the raid decides what follows.</summary>
public abstract class BattleEndConditionBase(WinOrLoseConditionData data)
{
    /// <summary>Nobody reads it at present.</summary>
    protected readonly WinOrLoseConditionData data = data;

    public event Action? Won;
    public event Action<BattleFinishType>? Lost;

    /// <summary>None for the kinds of win that nothing watches.</summary>
    public static BattleEndConditionBase? CreateWinCondition(WinOrLoseConditionData data) =>
        data.winCondition == WinConditionType.DEFEAT_SPECIFIC_ENEMIES ? new DefeatSpecificEnemiesWinCondition(data) : null;

    /// <summary>A stage that names no way to lose is lost by time.</summary>
    public static BattleEndConditionBase[] CreateLoseConditions(WinOrLoseConditionData data)
    {
        if (data.loseConditions.Length == 0) data.loseConditions = [LoseConditionType.TIME_UP];
        return [.. data.loseConditions.Select(kind => CreateLoseCondition(kind, data)).OfType<BattleEndConditionBase>()];
    }

    public virtual void CheckEndCondition() { }

    public void HaveWon() => Won?.Invoke();
    public void HaveLost(BattleFinishType type) => Lost?.Invoke(type);

    private static BattleEndConditionBase? CreateLoseCondition(LoseConditionType kind, WinOrLoseConditionData data) => kind switch
    {
        LoseConditionType.PARTY_DESTRUCTION => new PatyDestructionCondition(data),
        LoseConditionType.TIME_UP => new TimeUpCondition(data),
        LoseConditionType.NONE => new NoneCondition(data),
        LoseConditionType.ANYONE_DESTRUCTION => new AnyoneDestructionCondition(data),
        _ => null,
    };
}
