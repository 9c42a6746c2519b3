/*
 * Hides a part's object before its follow-up runs, and lets a coroutine wait frame by frame until
 * Setup has placed the pictures.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public partial class UnitBuildupProductionBase
{
    public static Task InactiveProductTask(SceneObject productObj, Action? onComplete) => Task.Empty().OnEnd(() =>
    {
        productObj.SetShown(false);
        onComplete?.Invoke();
    });

    public IEnumerator WaitInitAsync()
    {
        while (!isInit) yield return null;
    }
}
