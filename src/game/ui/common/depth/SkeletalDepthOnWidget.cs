namespace ONYR.UI.Common.Depth;

/// <summary>Places a figure among the panels of a screen, right behind those of the next depth.</summary>
public sealed class SkeletalDepthOnWidget : ComponentBase
{
    [Authored] public int depth { get; set; } = 1;

    /// <summary>Set it after changing the depth.</summary>
    [Authored] public bool update { get; set; }

    /// <summary>The place of a panel of depth 0.</summary>
    [Authored] public int WidgetRenderQueue { get; set; } = Material.DefaultQueue;

    /// <summary>None stands for the figure on the object.</summary>
    [Authored] public SkeletonFigure? SkeletonAnimation { get; set; }

    public void SetupSkeletalAnimRenderQueue()
    {
        if (!SkeletonAnimation.Exists()) SkeletonAnimation = GetComponent<SkeletonFigure>();
        if (SkeletonAnimation.Exists()) SkeletonAnimation.QueueBetweenPanels = WidgetRenderQueue + depth;
        else Debug.LogWarning("スケルタルアニメーションのコンポーネントが見つかりません。");
    }

    protected override void Started() => SetupSkeletalAnimRenderQueue();

    protected override void Frame()
    {
        if (!update) return;
        SetupSkeletalAnimRenderQueue();
        update = false;
    }
}
