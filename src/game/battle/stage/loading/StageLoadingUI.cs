/*
 * Passes the battle scene's calls on to the loader; InitAsync must come first, because it creates
 * the stage information that ConstructBattleField reads.
 */
namespace ONYR.Battle.Stage;

/// <summary>Holds the stage's loader in the battle scene.</summary>
public sealed class StageLoadingUI : SingletonComponentBase<StageLoadingUI>
{
    [Authored] public StageLoading StageLoading { get; set; } = null!;

    public void InitAsync() => StageLoading.Init();

    public IEnumerator ConstructBattleField(int index)
    {
        yield return StartRoutine(StageLoading.ConstructBattleField(index, null));
    }
}
