namespace ONYR.UI.Scenes.Myroom;

/// <summary>Names the animations with which icons and panels show two things in turn.</summary>
public sealed class InfomationSwitchAnimationData : Asset
{
    [Authored] private AnimatorController[] AnimatorControllerArray { get; set; } = [];

    public int AnimatorLength => AnimatorControllerArray.Length;

    public string[] CreateNameArray() => [.. AnimatorControllerArray.Select(controller => controller.Name)];
}

/// <summary>Starts and rewinds the animators of certain kinds below it, all in the same moment.</summary>
public class UIAnimationController : ComponentBase
{
    public const float MIN_COLOR_ALPHA = 0.01f;

    private List<Animator> animList = [];
    private List<AnimatedAlphaChildrens> animAlphatList = [];

    public void Setup(string[] animationNameArray, Predicate<SceneObject>? isAddList)
    {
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
        onResetAnimation?.Invoke(animator);
    });

    public void Release() => (animList, animAlphatList) = ([], []);

    private void Each(float alpha, Action<Animator> action)
    {
        foreach (var faded in animAlphatList) if (faded.Exists()) faded.Alpha = alpha;
        foreach (var animator in animList) if (animator.Exists()) action(animator);
    }
}

/// <summary>Keeps all icons and panels of a screen in step as they switch between two pieces of information.</summary>
public sealed class InfomationSwitchAnimationController : UIAnimationController
{
    private sealed class Shared { public string[]? Names; }

    private readonly List<SceneObject> objectList = [];

    [Authored] private float AnimationWaitSeconds { get; set; }

    /// <summary>None when the setting is there already.</summary>
    public static IEnumerator? LoadSettingData() =>
        World.State<Shared>().Names is not null ? null : AssetLoader.Instance.LoadAsync<InfomationSwitchAnimationData>(
        ResourceSetting.SettingData.GetInfomationSwitchAnimationSettingName(), setting =>
            World.State<Shared>().Names = setting.Exists() ? setting.CreateNameArray() : []);

    public void Setup(Predicate<SceneObject>? isAddList)
    {
        if (World.State<Shared>().Names is { } names) Setup(names, isAddList);
        else if (IsActive) CommonUI.Instance.StartRoutine(SetupAsync(isAddList));
    }

    public IEnumerator SetupAsync(Predicate<SceneObject>? isAddList)
    {
        yield return LoadSettingData();
        if (this.Exists()) Setup(World.State<Shared>().Names ?? [], isAddList);
    }

    public void StartAnimation(bool isWait)
    {
        if (!isWait) StartNow();
        else if (SceneObject.ActiveInHierarchy) StartRoutine(StartAnimationAsync(isWait));
    }

    public IEnumerator StartAnimationAsync(bool isWait)
    {
        if (isWait && AnimationWaitSeconds > 0) yield return Wait.Seconds(AnimationWaitSeconds);
        StartNow();
    }

    /// <param name="isObjectInActive">What switches is hidden until the start.</param>
    public void ResetAnimation(bool isObjectInActive)
    {
        ShowAgain();
        ResetAnimation(animator =>
        {
            if (!isObjectInActive || !animator.SceneObject.ActiveInHierarchy) return;
            objectList.Add(animator.SceneObject);
            animator.Transform.LocalScale = new(0.01f, 0.01f, 1);
        });
    }

    public void RestartAnimation()
    {
        ResetAnimation(isObjectInActive: false);
        StartNow();
    }

    protected override void Created() => Setup(null);

    private void StartNow()
    {
        ShowAgain();
        StartAnimation(null);
    }

    private void ShowAgain()
    {
        foreach (var hidden in objectList) if (hidden.Exists()) hidden.Transform.LocalScale = Vector3.One;
        objectList.Clear();
    }
}
