/*
 * Forces a blocking garbage collection of all generations when called.
 */
namespace ONYR.UI.Utility.Battle.Memory;

public partial class BattleMemoryManagerBase
{
    public static void ReleaseManagedMemory() => GC.Collect();
}
