namespace ONYR.UI.Common.Depth;

/// <summary>Puts a panel into one of the named layers, whenever it is shown.</summary>
public partial class OnyrPanelDepthSetting : ComponentBase
{
    [Authored] public OnyrPanelDepth BaseDepth { get; private set; } = OnyrPanelDepth.BackUI;
    [Authored] public int OffsetDepth { get; private set; }

    /// <summary>Gives the panels below the same depth.</summary>
    [Authored] public bool IsApplyChildren { get; set; }

    /// <summary>None stands for the panel on the object.</summary>
    [Authored] public Panel? TargetPanel { get; set; }

    /// <summary>Moves the panel to another layer, now or when it is next shown.</summary>
    public void Setup(OnyrPanelDepth depth, int offset, bool isImmediate)
    {
        (BaseDepth, OffsetDepth) = (depth, offset);
        if (isImmediate) Setup();
    }

    /// <summary>Brings the panel to its layer. The panels below follow only when it had another depth.</summary>
    public virtual void Setup() => Apply((int)BaseDepth + OffsetDepth);

    protected void Apply(int depth)
    {
        if (Target is not Panel panel || panel.Depth == depth) return;
        panel.Depth = depth;
        if (!IsApplyChildren) return;
        foreach (var child in GetComponentsInChildren<Panel>()) child.Depth = depth;
    }

    protected override void OnEnabled() => Setup();

    /// <summary>Whoever made the panel may have chosen a layer since.</summary>
    protected override void Started() => Setup();

    private Panel? Target => TargetPanel.Exists() ? TargetPanel : TargetPanel = GetComponent<Panel>();
}
