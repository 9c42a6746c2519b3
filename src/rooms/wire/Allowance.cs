namespace ONYR.Rooms;

/// <summary>How often each of many may do something: so many times at once, and once more after each pause.</summary>
public sealed class Allowance<T>(double atOnce, double pause) where T : notnull
{
    private readonly Dictionary<T, (double Left, double At)> known = [];

    /// <summary>Counts one time; false when it is one too many.</summary>
    /// <param name="now">Steady seconds.</param>
    public bool Take(T who, double now)
    {
        var (left, at) = known.GetValueOrDefault(who, (atOnce, now));
        left = Math.Min(left + (now - at) / pause, atOnce);
        var mayDo = left >= 1;
        known[who] = (mayDo ? left - 1 : left, now);
        return mayDo;
    }

    public void Forget(T who) => known.Remove(who);
}
