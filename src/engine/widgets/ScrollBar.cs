namespace ONYR.Engine;

/// <summary>
/// Shows which part of a scroll view's content is in sight, and moves it; hidden while all of it is. 0 is the top or left end.
/// </summary>
public sealed class ScrollBar : Slider
{
    private const float LeastPart = 0.08f;
    private float part = 1;

    /// <summary>From the middle of the bar to where it was taken hold of, so that it doesn't jump to the finger.</summary>
    private float grip;

    private float Start => (IsVertical ? 1 - Value : Value) * (1 - part);

    public override void OnPress(bool isDown)
    {
        if (isDown)
        {
            grip = PartAtFinger - Start - part / 2;
            if (MathF.Abs(grip) > part / 2) grip = 0;
        }
        base.OnPress(isDown);
    }

    internal override void Show(float position, float part)
    {
        this.part = Math.Clamp(part, LeastPart, 1);
        SetSilently(position);
        Refresh();
    }

    protected override float ValueAt(float at)
    {
        var value = part < 1 ? (at - grip - part / 2) / (1 - part) : 0;
        return IsVertical ? 1 - value : value;
    }

    protected override void Refresh()
    {
        if (Bar.Exists()) Place(Bar, Start, Start + part);
        if (GetComponent<Widget>() is { } all) all.Alpha = part < 1 ? 1 : 0;
    }
}
