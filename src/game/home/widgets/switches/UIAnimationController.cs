/*
 * Setup collects the animators and alpha components below this one, and must run before
 * StartAnimation or ResetAnimation have anything to act on. Both go through Each, which sets the
 * alphas first and then visits the animators, skipping what has been destroyed since.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>Starts and rewinds the animators of certain kinds below it, all in the same moment.</summary>
public class UIAnimationController : ComponentBase
{
    public const float MIN_COLOR_ALPHA = 0.01f;

    private List<Animator> animList = [];
    private List<AnimatedAlphaChildrens> animAlphatList = [];

    public void Setup(string[] animationNameArray, Predicate<SceneObject>? isAddList)
    {
        // Without a predicate the second filter keeps all, as null differs from false. The
        // predicate doesn't reach the alpha components.
        animList = [.. GetComponentsInChildren<Animator>(includeInactive: true)
            .Where(animator => animator.Controller.Exists() && animationNameArray.Contains(animator.Controller.Name))
            .Where(animator => isAddList?.Invoke(animator.SceneObject) != false)];
        animAlphatList = [.. GetComponentsInChildren<AnimatedAlphaChildrens>(includeInactive: true)];
    }

    public void StartAnimation(Action<Animator>? onStartAnimation) => Each(1, animator =>
    {
        onStartAnimation?.Invoke(animator);
        animator.Enabled = true;
    });

    public void ResetAnimation(Action<Animator>? onResetAnimation) => Each(MIN_COLOR_ALPHA, animator =>
    {
        animator.Rebind();
        animator.Enabled = false;
        // Called after the rewind, so that a scale set by the callback isn't rewound with the
        // rest.
        onResetAnimation?.Invoke(animator);
    });

    public void Release() => (animList, animAlphatList) = ([], []);

    private void Each(float alpha, Action<Animator> action)
    {
        foreach (var faded in animAlphatList) if (faded.Exists()) faded.Alpha = alpha;
        foreach (var animator in animList) if (animator.Exists()) action(animator);
    }
}
