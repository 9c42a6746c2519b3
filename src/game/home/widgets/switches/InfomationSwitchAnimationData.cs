namespace ONYR.UI.Scenes.Myroom;

/// <summary>Names the animations with which icons and panels show two things in turn.</summary>
public sealed partial class InfomationSwitchAnimationData : Asset
{
    [Authored] private AnimatorController[] AnimatorControllerArray { get; set; } = [];

    public string[] CreateNameArray() => [.. AnimatorControllerArray.Select(controller => controller.Name)];
}
