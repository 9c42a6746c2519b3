namespace Widget.Extensions;

/// <summary>
/// One opacity for all widgets and panels below its object, so that a clip moves them together. No template has one at present.
/// </summary>
public sealed class AnimatedAlphaChildrens : ComponentBase
{
    private List<UIWidget> widgets = [];
    private List<Panel> panels = [];

    [Authored] public float Alpha { get; set; } = 1;

    protected override void OnEnabled()
    {
        widgets = GetComponentsInChildren<UIWidget>(includeInactive: true).FindAll(IsShown);
        panels = GetComponentsInChildren<Panel>(includeInactive: true).FindAll(IsShown);
        AfterFrame();
    }

    /// <summary>Nothing between it and this object is switched off. An object becomes active before what lies below it.</summary>
    private bool IsShown(Component part)
    {
        for (var at = part.SceneObject; at != SceneObject; at = at.Parent!) if (!at.ActiveSelf) return false;
        return true;
    }

    protected override void AfterFrame()
    {
        foreach (var widget in widgets) widget.Alpha = Alpha;
        foreach (var panel in panels) panel.Alpha = Alpha;
    }
}
