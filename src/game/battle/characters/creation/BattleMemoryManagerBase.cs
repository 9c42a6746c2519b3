namespace ONYR.UI.Utility.Battle.Memory;

/// <summary>Gives memory back at those moments of a fight at which nobody notices the pause.</summary>
public abstract partial class BattleMemoryManagerBase
{
    [PerWorld] protected static partial BattleMemoryManagerBase? instance { get; set; }

    /// <summary>Finds those moments in the fight that is being set up.</summary>
    public abstract void Setup();

    public static void ReleaseEngineMemory() => BuiltIn.UnloadUnused();
}
