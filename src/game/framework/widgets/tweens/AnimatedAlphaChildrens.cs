namespace Widget.Extensions;

/// <summary>One opacity for all widgets and panels below its object, so that a clip moves them together.</summary>
public sealed class AnimatedAlphaChildrens : ComponentBase
{
    private List<UIWidget> widgets = [];
    private List<Panel> panels = [];

    [Authored] public float Alpha { get; set; } = 1;

    protected override void OnEnabled()
    {
        widgets = GetComponentsInChildren<UIWidget>();
        panels = GetComponentsInChildren<Panel>();
        AfterFrame();
    }

    protected override void AfterFrame()
    {
        foreach (var widget in widgets) widget.Alpha = Alpha;
        foreach (var panel in panels) panel.Alpha = Alpha;
    }
}
