/*
 * Prepares tweens that run in step: the root is settled first, because the followers are searched
 * for below it.
 */
namespace ONYR.Widget.Extensions;

public partial class TweenSyncManager
{
    public void Setup()
    {
        if (!SyncRoot.Exists()) SyncRoot = SceneObject;
        CreateSyncronizerList();
    }
}

public partial class TweenSynchronizer
{
    public void SetTween(Tween tweener) => Tweener = tweener;
}
