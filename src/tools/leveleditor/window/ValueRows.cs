/*
 * Maps a value to rows by its type and carries each edit back through nested setters. The public
 * Add sends lists to AddList, gives a single row to whatever CellsOf can make cells for, and
 * otherwise treats the value as a record and recurses into its fields. An edit deep inside runs
 * its own setter and then the one of each enclosing record or list, out to the one the caller
 * gave. Rows come out in the order of the calls.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>Makes the inspector's rows for a value of any type: a number, a text, a choice, a reference, a list or a record.</summary>
public sealed class ValueRows(StageEditing editing, StagePalette palette, IAsking asking)
{
    /// <summary>The share of a row that the value has, beside a label of 1.</summary>
    private const float ValueWeight = 1.4f, SmallWeight = 0.18f;

    public List<Row> Rows { get; } = [];

    /// <summary>Values inside records that get no row.</summary>
    public HashSet<string> Hidden { get; set; } = [];

    /// <summary>The change that is being told comes from the keyboard.</summary>
    public bool IsTyping { get; private set; }

    public void Show(string label, object? value) => Rows.Add(new(0, new Cell(label, Look: CellLook.Soft),
        new Cell(value switch { true => "はい", false => "いいえ", _ => $"{value}" }, ValueWeight, Look: CellLook.Soft)));

    /// <summary>
    /// An index outside the labels, such as -1, shows the text for not set. The setter receives the
    /// chosen place as a boxed int.
    /// </summary>
    public void AddChoice(string label, string[] labels, int index, Action<object?> set) => Add(label, 0, null,
        Cell.Button(labels.ElementAtOrDefault(index) ?? "（未設定）", () => asking.Choose(label, labels, chosen => set(chosen))));

    /// <param name="name">The value's own, or its list's.</param>
    /// <param name="remove">Takes it out of its list.</param>
    public void Add(string name, object? value, Type type, int indent, Action<object?> set, string? label = null, Action? remove = null)
    {
        label ??= palette.LabelOf(name);
        // Lists are tested first, and a null one is shown as empty, so that its add button still
        // works.
        if (RecordFields.ItemType(type) is { } item) AddList(name, (IList?)value ?? Array.Empty<object>(), type, item, indent, set);
        else if (CellsOf(name, label, value, type, set, isInList: remove is not null) is { } cells) Add(label, indent, remove, cells);
        else
        {
            Add(label, indent, remove, new Cell(""));
            foreach (var inner in RecordFields.Of(type).Where(inner => !Hidden.Contains(inner.Name)))
                Add(inner.Name, inner.Get(value!), inner.Type, indent + 1, changed =>
                {
                    // The inner value is written into the record, and then the whole record is
                    // passed outward, so that the enclosing setter stores and commits it.
                    inner.Set(value!, changed);
                    set(value);
                });
        }
    }

    private void Add(string label, int indent, Action? remove, params Cell[] cells)
    {
        // Scales the cells so that every row's value side adds up to 1.4 and the columns line up.
        // Three cells of weight 1 get about 0.47 each; with a remove button of 0.18 they share the
        // remaining 1.22.
        var share = (ValueWeight - (remove is null ? 0 : SmallWeight)) / cells.Sum(cell => cell.Weight);
        Rows.Add(new(indent,
        [
            new(label), .. cells.Select(cell => cell with { Weight = cell.Weight * share }),
            .. remove is null ? [] : new[] { Cell.Button("－", remove, weight: SmallWeight) },
        ]));
    }

    private void AddList(string name, IList list, Type type, Type item, int indent, Action<object?> set)
    {
        // Works on a copy: every change builds a new list of the declared type and hands it to the
        // setter, leaving the old one as it was.
        List<object?> items = [.. list.Cast<object?>()];
        var label = palette.LabelOf(name);
        Add(label, indent, null, Cell.Button($"＋ {label}", () =>
        {
            // A reference has to be picked before it can be added. A string has no parameterless
            // constructor for Activator to call, so it starts as empty text.
            if (IsReference(name, item)) Pick(name, item, Append);
            else Append(item == typeof(string) ? "" : Activator.CreateInstance(item));
        }));
        // Items keep the list's name, which decides whether they are references or named numbers,
        // but are labelled from 1. For a, b, c, changing the second to x sets a, x, c, and
        // removing it sets a, c.
        foreach (var (i, one) in items.Index())
            Add(name, one, item, indent + 1, changed => Set([.. items[..i], changed, .. items[(i + 1)..]]), $"{i + 1}",
                () => Set([.. items[..i], .. items[(i + 1)..]]));

        void Append(object? added) => Set([.. items, added]);
        void Set(List<object?> changed) => set(RecordFields.MakeList(type, changed));
    }

    /// <summary>None for a record.</summary>
    private Cell[]? CellsOf(string name, string label, object? value, Type type, Action<object?> set, bool isInList)
    {
        // Comes before the plain number case, since a reference may be stored as an int and would
        // otherwise get a text field.
        if (IsReference(name, type))
        {
            var pick = Cell.Button(ReferenceText(name, value), () => Pick(name, type, set), weight: ValueWeight - SmallWeight);
            // No clear button in a list, where the row has its own remove button, nor for a group
            // id.
            return isInList || name == Spelling.GroupId
                ? [pick]
                : [pick, Cell.Button("×", () => set(type == typeof(int) ? 0 : null), weight: SmallWeight)];
        }
        // Some ints stand for enum values, recognised by their name. They are chosen like an enum,
        // but written back as int.
        if ((type.IsEnum ? type : Spelling.NamesOfNumbers(name)) is { } names)
        {
            var all = Enum.GetValues(names).Cast<Enum>().ToList();
            return [Cell.Button(palette.LabelOf((Enum)Enum.ToObject(names, value!)), () =>
                asking.Choose(label, all.ConvertAll(palette.LabelOf), i => set(type.IsEnum ? all[i] : Convert.ToInt32(all[i]))))];
        }
        // Goes by the value itself, not its declared type. Text that does not parse, such as a
        // lone minus sign, sets nothing.
        return value switch
        {
            bool flag => [Cell.Choice(flag ? "はい" : "いいえ", flag, () => set(!flag))],
            string text => [Field(text, set)],
            int number => [Field($"{number}", typed => { if (int.TryParse(typed, out var read)) set(read); })],
            float number => [Number(number, read => set(read))],
            Vector2 pair => [Number(pair.X, x => set(pair with { X = x })), Number(pair.Y, y => set(pair with { Y = y }))],
            Vector3 all =>
            [
                Number(all.X, x => set(all with { X = x })), Number(all.Y, y => set(all with { Y = y })),
                Number(all.Z, z => set(all with { Z = z })),
            ],
            _ => null,
        };
    }

    // Adding 0 turns -0 into 0.
    private Cell Number(float value, Action<float> set) => Field($"{MathF.Round(value, 3) + 0f}", typed =>
    {
        // The finite test is needed because TryParse also accepts NaN and infinity. The rounding
        // above affects only the text: 1.23456 shows as 1.235 and stays stored in full until
        // something is typed.
        if (float.TryParse(typed, out var read) && float.IsFinite(read)) set(read);
    });

    /// <summary>
    /// The flag is up only while the setter runs, which is when the inspector reads it to choose
    /// its commit key, so the setter must finish its work before returning.
    /// </summary>
    private Cell Field(string text, Action<string> type) => new(text, Type: typed =>
    {
        IsTyping = true;
        type(typed);
        IsTyping = false;
    });

    private static bool IsReference(string name, Type type) =>
        type.IsAssignableTo(typeof(ObjectModelBase)) || type == typeof(int) && Spelling.ReferenceOf(name) != Spelling.Reference.None;

    /// <summary>
    /// An int says nothing of the kind of model, so any field element may be picked; its group id
    /// or unique id is then stored, depending on the name.
    /// </summary>
    private void Pick(string name, Type type, Action<object?> set) =>
        asking.Pick(type.IsAssignableTo(typeof(BattleFieldElementModelBase)) ? type : typeof(BattleFieldElementModelBase), model =>
            set(type != typeof(int) ? model
                : Spelling.ReferenceOf(name) == Spelling.Reference.Group ? model.ObjectDataBase.groupId : model.UniqueId));

    /// <summary>
    /// For numbers, 0 means none, and one that matches no element is shown as not found with the
    /// number itself. A group shows the set name of the first element that matches.
    /// </summary>
    private string ReferenceText(string name, object? value)
    {
        const string None = "（なし）";
        if (value is not int number) return value is ObjectModelBase model && model.Exists() ? "→ " + StageTree.NameOf(model) : None;
        if (number == 0) return None;
        var reference = new StageReferences.Reference(Spelling.ReferenceOf(name), number);
        var found = editing.Tree.Elements.Find(element => reference.Names(element.ElementData));
        return !found.Exists() ? $"（見つかりません：{number}）"
            : "→ " + (reference.Kind == Spelling.Reference.Group ? found.SetName : StageTree.NameOf(found));
    }
}
