namespace ONYR.UI.Scenes.Myroom;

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
            // Too small to be seen, but not switched off: whether it is on is up to its icon or row.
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
