namespace Widget.Extensions;

/// <summary>Keeps one edge of a label in its place while the text changes.</summary>
public sealed class UILabelAlignmentTweeker : ComponentBase
{
    public enum Pivot { Left = 0, Center = 1, Right = 2 }

    [Authored] public Pivot BasePivot { get; set; } = Pivot.Right;
    /// <summary>Where that edge stays.</summary>
    [Authored] public float PivotX { get; set; }

    protected override void Started() => Align();
    protected override void Frame() => Align();

    private void Align()
    {
        if (BasePivot == Pivot.Center) return;
        var x = PivotX + GetComponent<Label>()!.Width * 0.5f * (1 - (int)BasePivot);
        if (Transform.LocalPosition.X != x) Transform.SetLocalX(x);
    }
}
