/*
 * Passes a scene object straight to the shared object pool, keeping no state.
 */
namespace ONYR.UI.Scenes.BigBattle;

public partial class BigBattleScene
{
    public static void SearchAndDestroyForMaterial(SceneObject target) => ObjectPool.Instance.SearchAndDestroyForMaterial(target);
}
