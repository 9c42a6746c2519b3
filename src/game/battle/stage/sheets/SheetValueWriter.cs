/*
 * Builds the nodes from which SheetValueReader gets the same values again. AddDifferences leaves
 * out what equals a plain record, and Write picks the form by the value's type, coming back to
 * AddDifferences for nested records. Both sides must agree on the plain record, on the origin of
 * places and on the old height, since whatever is left out here is filled in from those by the
 * reader.
 */
namespace ONYR.Battle.Stage;

/// <summary>Spells the values of a field's records, or of the stage's own, so that they are read back exactly.</summary>
internal sealed class SheetValueWriter(SheetNames names, BattleFieldData? field)
{
    private const int MostDecimals = 6;

    private Vector3 Origin => @field?.position ?? Vector3.Zero;

    public static Node Text(object value) => new("", 0) { Text = value.ToString() };

    public static Node Items(params IEnumerable<Node> items) => new("", 0) { Items = [.. items] };

    public static Node Entries() => new("", 0) { Entries = [] };

    /// <summary>Adds the values in which a record differs from what the reader would make without them.</summary>
    /// <param name="known">Values that the caller spells itself.</param>
    public Node AddDifferences(Node entries, object record, object plain, params IEnumerable<string> known)
    {
        // The known values are given by their field names here, not by the sheet's words as in
        // SheetValueReader.Fill. The node must already have its entries, as one made by Entries
        // does.
        foreach (var value in RecordFields.Of(record.GetType()).ExceptBy(known, value => value.Name))
            if (!RecordFields.Same(value.Get(record), value.Get(plain)))
                entries.Entries!.Add(new(Spelling.WordFor(record.GetType(), value.Name),
                    Write(value.Get(record), value.Name, value.Get(plain))));
        return entries;
    }

    /// <param name="old">What the reader takes for whatever the text leaves out.</param>
    public Node Write(object? value, string name, object? old = null) => value switch
    {
        null => new Node("", 0),
        int[] ids when Spelling.ReferenceOf(name) == Spelling.Reference.Object => Items(names.WordsFor(ids, field).Select(Text)),
        IList items => Items(items.Cast<object>().Select(item => Write(item, name))),
        int number => Text(WordFor(number, name)),
        bool flag => Text(flag ? "true" : "false"),
        string or float or Enum => Text(value),
        Vector2 pair => WriteVector(new(pair.X, 0, pair.Y), name, isFlat: true),
        Vector3 { X: var x } all when !Spelling.IsPlace(name) && all.Equals(new Vector3(x)) => Text(x),
        Vector3 vector => WriteVector(vector, name, isFlat: vector.Y == (((Vector3?)old)?.Y ?? 0)),
        Quaternion turn => WriteTurn(turn),
        _ => AddDifferences(Entries(), value, old ?? Activator.CreateInstance(value.GetType())!),
    };

    public string WordFor(int number, string name) => Spelling.ReferenceOf(name) switch
    {
        Spelling.Reference.Object => names.WordsFor([number], field).Single(),
        Spelling.Reference.Group => names.WordForGroup(number, field),
        _ => (Spelling.NamesOfNumbers(name) is { } words ? Enum.GetName(words, number) : null) ?? number.ToString(),
    };

    private Node WriteVector(Vector3 vector, string name, bool isFlat)
    {
        var from = Spelling.IsPlace(name) ? Origin : Vector3.Zero;
        var (x, y, z) = (Text(Distance(from.X, vector.X)), Text(Distance(from.Y, vector.Y)), Text(Distance(from.Z, vector.Z)));
        // A flat vector loses its height, which the reader then takes from the old value.
        return isFlat ? Items(x, z) : Items(x, y, z);
    }

    /// <summary>The shortest number that leads exactly from one value to the other.</summary>
    public static double Distance(float from, float to) =>
        Shortest((double)to - from, number => (float)(from + number) == to) ?? (double)to - from;

    /// <summary>
    /// The angle is worked out as if the turn were about the vertical axis alone, then tested by
    /// turning it back. If no rounding gives exactly the same quaternion, as with a tilted turn,
    /// all four parts are written.
    /// </summary>
    private static Node WriteTurn(Quaternion turn) =>
        Shortest(2 * double.RadiansToDegrees(Math.Atan2(turn.Y, turn.W)), yaw => Maths.Euler(0, (float)yaw, 0).Equals(turn)) is { } degrees
            ? Text(degrees)
            : Items(Text(turn.X), Text(turn.Y), Text(turn.Z), Text(turn.W));

    /// <summary>
    /// Tries 0 to 6 decimals and stops at the first that fits: from 80 to 83.3 it refuses 3 and
    /// takes 3.3. The nullable type lets "none fits" differ from a fitting 0.
    /// </summary>
    private static double? Shortest(double number, Func<double, bool> fits) =>
        Enumerable.Range(0, MostDecimals + 1).Select(decimals => (double?)Math.Round(number, decimals))
            .FirstOrDefault(near => fits(near!.Value));
}
