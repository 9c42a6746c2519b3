namespace ONYR.Data.BigBattle.Sync;

/// <summary>Knows where one member of a snapshot comes from in the running battle, and where it goes back to.</summary>
public abstract class BattleDataProcessorBase(BigBattleSyncDataKey mainKey, BattleData battleData)
{
    public BigBattleSyncDataKey MainKey => mainKey;

    protected BattleData Root { get; private set; } = battleData;

    public void SetBattleData(BattleData battleData) => Root = battleData;

    /// <summary>Takes the member from a table that holds it under the main key. Nobody calls this and the next at present.</summary>
    public abstract void DeployData(Hashtable hashTable);

    /// <summary>The member in a form that can be compared.</summary>
    public abstract object? GetDataForHash();

    /// <summary>Hands the member's values to who keeps them in step.</summary>
    public virtual void ReflectSynchroData() { }

    /// <summary>Makes the running battle look like the member.</summary>
    public virtual void ReflectDataToBattle() { }

    protected T Read<T>(Hashtable table) where T : class => JsonHelper.Read<T>((string)table[(int)mainKey]!);

    protected string Describe<T>(IEnumerable<T>? records) =>
        $"<<{GetType().Name}>> " + string.Concat(records?.Select(each => $"\n{each}") ?? []);
}
