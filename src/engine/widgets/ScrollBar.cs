namespace ONYR.Engine;

/// <summary>
/// Shows which part of a scroll view's content is in sight, and moves it; hidden while all of it is. 0 is the top or left end.
/// </summary>
public sealed class ScrollBar : Slider
{
    private const float LeastPart = 0.08f;
    private float part = 1;

    internal override void Show(float position, float part)
    {
        this.part = Math.Clamp(part, LeastPart, 1);
        SetSilently(position);
        Refresh();
    }

    protected override float ValueAt(float at)
    {
        var value = part < 1 ? (at - part / 2) / (1 - part) : 0;
        return IsVertical ? 1 - value : value;
    }

    protected override void Refresh()
    {
        if (Bar.Exists())
        {
            var from = (IsVertical ? 1 - Value : Value) * (1 - part);
            Place(Bar, from, from + part);
        }
        if (GetComponent<Widget>() is { } all) all.Alpha = part < 1 ? 1 : 0;
    }
}
