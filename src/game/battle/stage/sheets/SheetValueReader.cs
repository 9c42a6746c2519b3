/*
 * Turns the nodes of a sheet into the values of a record. Fill finds the field behind each word
 * and passes it to Set, which lets Read convert the node by the field's type; a record within a
 * record goes back through Fill. What does not fit is added to the problems and comes back as
 * null, which leaves the old value standing, so that one pass can report several mistakes. Sets
 * must be among the names before a value that refers to them is read.
 */
namespace ONYR.Battle.Stage;

/// <summary>Reads the values of a field's records, or of the stage's own.</summary>
internal sealed class SheetValueReader(SheetNames names, BattleFieldData? field, ContentProblems problems)
{
    private Vector3 Origin => @field?.position ?? Vector3.Zero;

    /// <summary>Sets what the entries name.</summary>
    /// <param name="known">Words that the caller reads itself.</param>
    public void Fill(object record, Node entries, params string[] known)
    {
        if (entries.Entries is null) problems.Add(entries, "", $"Entries are expected, not {entries}.");
        foreach (var (word, node) in entries.Entries ?? [])
        {
            if (known.Contains(word)) continue;
            if (Spelling.Find(record, word) is { } value) Set(record, value, node);
            else
            {
                var words = RecordFields.Of(record.GetType()).Select(other => Spelling.WordFor(record.GetType(), other.Name));
                problems.Add(node, word, $"{record.GetType().Name} has no such value. It has {string.Join(", ", words)}.");
            }
        }
    }

    public void Set(object record, string word, Node node) => Set(record, Spelling.Find(record, word)!, node);

    public void Set(object record, RecordField value, Node node)
    {
        // The present value goes along, so that a nested record keeps what its entries do not
        // mention. A struct such as GimmickStatus is filled as a boxed copy and changes only by
        // being set back.
        if (Read(node, value.Type, value.Name, value.Get(record)) is { } read) value.Set(record, read);
    }

    /// <summary>None for what does not fit; the problems then say why.</summary>
    /// <param name="old">Supplies what the text leaves out.</param>
    public object? Read(Node node, Type type, string name, object? old = null)
    {
        // The old value is not passed on: a list in the sheet replaces the whole list, and its
        // records start out new.
        if (RecordFields.ItemType(type) is { } item) return ReadList(node, type, item, name);
        if (type == typeof(string)) return node.Text ?? (node.IsEmpty ? "" : Wrong(node, name, "a text"));
        if (type == typeof(int)) return ReadNumber(node, name);
        if (type == typeof(float)) return float.TryParse(node.Text, out var number) ? number : Wrong(node, name, "a number");
        if (type == typeof(bool)) return bool.TryParse(node.Text, out var flag) ? flag : Wrong(node, name, "true or false");
        if (type.IsEnum) return ReadName(node, type, name);
        if (type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(Quaternion)) return ReadVector(node, type, name, old);
        var record = old ?? Activator.CreateInstance(type)!;
        Fill(record, node);
        return record;
    }

    /// <summary>A single value may stand for a list of one.</summary>
    private IList ReadList(Node node, Type type, Type item, string name)
    {
        var items = new List<object?>();
        foreach (var one in node.Items ?? (node.IsEmpty ? [] : [node]))
        {
            // "imps" adds the ids of all its members in their order, "imps.2" only the second.
            // Anything else, such as a plain number, goes on to Read, and an item that fails there
            // is left out while the others stay.
            if (Spelling.ReferenceOf(name) == Spelling.Reference.Object && names.IdsOf(one.Text ?? "", field) is { } ids)
                items.AddRange(ids.Cast<object>());
            else if (Read(one, item, name) is { } read) items.Add(read);
        }
        return RecordFields.MakeList(type, items);
    }

    private object? ReadNumber(Node node, string name)
    {
        if (int.TryParse(node.Text, out var number)) return number;
        if (Spelling.NamesOfNumbers(name) is { } words) return ReadName(node, words, name) is { } word ? Convert.ToInt32(word) : null;
        // One field holds one id, so the name of a set with several members is refused here,
        // though a list takes it.
        return Spelling.ReferenceOf(name) switch
        {
            Spelling.Reference.Group => names.Find(node.Text ?? "", field)?.GroupId ?? Wrong(node, name, "the name of a set"),
            Spelling.Reference.Object => names.IdsOf(node.Text ?? "", field) is [var id] ? id : Wrong(node, name, "the name of one object"),
            _ => Wrong(node, name, "a whole number"),
        };
    }

    private object? ReadName(Node node, Type type, string name) => Enum.TryParse(type, node.Text, ignoreCase: true, out var value)
        ? value
        : Wrong(node, name, "one of " + string.Join(", ", Enum.GetNames(type)));

    /// <summary>Two numbers lie on the ground. A turn is degrees about the vertical axis, about all three, or a quaternion.</summary>
    private object? ReadVector(Node node, Type type, string name, object? old)
    {
        // Text that is no number becomes NaN, so that the test for finite numbers refuses it along
        // with infinities.
        var parts = (node.Items ?? [node]).ConvertAll(part => double.TryParse(part.Text, out var number) ? number : double.NaN);
        var from = Spelling.IsPlace(name) ? Origin : Vector3.Zero;
        if (!parts.TrueForAll(double.IsFinite)) return Wrong(node, name, "made of numbers");
        // Sums are made in double and rounded to float once, just as SheetValueWriter.Distance
        // tests them. In a field at X 80 and Z 0, the place [3, -2] becomes X 83 and Z -2, while
        // its height is the old one, not counted from the field.
        return parts switch
        {
            [var yaw] when type == typeof(Quaternion) => Maths.Euler(0, (float)yaw, 0),
            [var x, var y, var z] when type == typeof(Quaternion) => Maths.Euler((float)x, (float)y, (float)z),
            [var x, var y, var z, var w] when type == typeof(Quaternion) => new Quaternion((float)x, (float)y, (float)z, (float)w),
            [var x, var z] when type == typeof(Vector2) => new Vector2((float)(from.X + x), (float)(from.Z + z)),
            [var all] when type == typeof(Vector3) && !Spelling.IsPlace(name) => new Vector3((float)all),
            [var x, var z] when type == typeof(Vector3) => new Vector3((float)(from.X + x), ((Vector3?)old)?.Y ?? 0, (float)(from.Z + z)),
            [var x, var y, var z] when type == typeof(Vector3) =>
                new Vector3((float)(from.X + x), (float)(from.Y + y), (float)(from.Z + z)),
            _ => Wrong(node, name, type == typeof(Quaternion) ? "a turn" : "[x, z]"),
        };
    }

    private object? Wrong(Node node, string name, string wanted)
    {
        problems.Add(node, name, $"\"{node}\" is not {wanted}.");
        return null;
    }
}
