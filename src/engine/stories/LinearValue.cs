namespace ONYR.Engine;

/// <summary>A number that is interpolated over time. It arrives when the time is over, even if start and end are equal.</summary>
public sealed class LinearValue
{
    private float from, to, length, passed;

    public float Value => length <= 0 ? to : Maths.Lerp(from, to, passed / length);

    /// <summary>For a way from 0 to 1 or back: slow at both ends.</summary>
    public float Eased => Value * Value * (3 - 2 * Value);
    public bool IsMoving => passed < length;

    public void Move(float start, float end, float seconds) => (from, to, length, passed) = (start, end, seconds, 0);
    public void Clear() => Move(0, 0, 0);
    public void Advance(float seconds) => passed += seconds;
}
