/*
 * Turns a short filter text into predicates over numbered columns and rates a room by them. Parse
 * walks the text once with a Reader, whose position Condition shares, and gives up at the first
 * thing that doesn't fit. Distance then applies the finished filter to one room's column values.
 */
namespace ONYR.Rooms;

/// <summary>
/// What a random joiner asks of a room, parsed by hand and never given to a database: terms <c>Cn = | &lt;= | &gt;= number</c> or
/// <c>Cn IN (numbers)</c>, joined by <c>AND</c>, then perhaps <c>ORDER BY ABS(Cn - number)</c>.
/// </summary>
public sealed class LobbyFilter
{
    private readonly List<(string Column, Predicate<double> Holds)> terms = [];
    private (string Column, double Wanted)? order;

    private LobbyFilter() { }

    /// <summary>Null for any other text. The empty text lets every room pass.</summary>
    public static LobbyFilter? Parse(string text, RoomLimits limits)
    {
        if (text.Length > limits.FilterLength) return null;
        var (filter, rest) = (new LobbyFilter(), new Reader(text));
        if (rest.IsAtEnd) return filter;
        do
        {
            // The order matters, as column and condition are read from the same position. The
            // count is checked first, so a text with one term more than the limit gives null.
            if (filter.terms.Count == limits.FilterTerms || rest.Column() is not { } column || Condition(rest) is not { } holds)
                return null;
            filter.terms.Add((column, holds));
        }
        while (rest.Take("AND"));
        if (rest.Take("ORDER"))
        {
            if (!rest.Take("BY") || !rest.Take("ABS") || !rest.Take("(") || rest.Column() is not { } column) return null;
            if (!rest.Take("-") || rest.Number() is not { } wanted || !rest.Take(")")) return null;
            filter.order = (column, wanted);
        }
        // Anything left over spoils the whole text.
        return rest.IsAtEnd ? filter : null;
    }

    private static Predicate<double>? Condition(Reader rest)
    {
        if (rest.Take("=")) return rest.Number() is { } exactly ? value => value == exactly : null;
        if (rest.Take("<=")) return rest.Number() is { } most ? value => value <= most : null;
        if (rest.Take(">=")) return rest.Number() is { } least ? value => value >= least : null;
        if (!rest.Take("IN") || !rest.Take("(")) return null;
        var numbers = new HashSet<double>();
        // At least one number is needed: "IN ()" gives null.
        do
        {
            if (rest.Number() is not { } number) return null;
            numbers.Add(number);
        }
        while (rest.Take(","));
        return rest.Take(")") ? numbers.Contains : null;
    }

    /// <summary>Null when the room doesn't pass; otherwise the smaller, the better. A missing column matches nothing.</summary>
    public double? Distance(Func<string, object?> columnOf)
    {
        // With "C0 >= 3 ORDER BY ABS(C0 - 10)", a room whose C0 is 7 gets 3, and one whose C0 is 2
        // gets null.
        foreach (var (column, holds) in terms)
            if (AsNumber(columnOf(column)) is not { } value || !holds(value)) return null;
        if (order is not var (orderColumn, wanted)) return 0;
        // A room without a number in the order column is turned away too, even if all terms hold.
        return AsNumber(columnOf(orderColumn)) is { } ordered ? Math.Abs(ordered - wanted) : null;
    }

    private static double? AsNumber(object? value) => value switch
    {
        byte or short or int => Convert.ToDouble(value),
        float number when float.IsFinite(number) => number,
        _ => null,
    };

    private sealed class Reader(string text)
    {
        private int at;

        public bool IsAtEnd => Rest().IsEmpty;

        public bool Take(string word)
        {
            // A miss skips blanks at most, so the next alternative can be tried from the same
            // place.
            if (!Rest().StartsWith(word)) return false;
            at += word.Length;
            return true;
        }

        /// <summary>
        /// Takes exactly one digit: "C12" yields "C1", and the "2" left behind then fails as a
        /// condition.
        /// </summary>
        public string? Column() => Rest() is ['C', >= '0' and <= '9', ..] ? text[at..(at += 2)] : null;

        public double? Number()
        {
            // Takes the longest run of number characters, so "5-3" is one run and no number. The
            // position moves even on failure, which is why callers must give up on null. "1e999"
            // is refused as not finite.
            var rest = Rest();
            var length = rest.IndexOfAnyExcept("0123456789.+-eE") is var end and >= 0 ? end : rest.Length;
            at += length;
            return double.TryParse(rest[..length], out var number) && double.IsFinite(number) ? number : null;
        }

        private ReadOnlySpan<char> Rest()
        {
            while (at < text.Length && text[at] == ' ') at++;
            return text.AsSpan(at);
        }
    }
}
