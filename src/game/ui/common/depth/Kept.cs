namespace ONYR.UI.Common.Depth;

public partial class OnyrPanelDepthSetting
{
    /// <summary>Shifts the depths as they are now, until the layer is applied again.</summary>
    public void DepthDirectryAdjust(int offsetDepth, bool isApplyChild)
    {
        if (Target is not Panel panel) return;
        if (!isApplyChild) panel.Depth += offsetDepth;
        else foreach (var child in GetComponentsInChildren<Panel>()) child.Depth += offsetDepth;
    }
}
