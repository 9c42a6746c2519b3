/*
 * Turns the selected model into rows: the fields of its record, its own marked members and those
 * of the level components beside it. Rows runs the parts in display order, AddComponent filters
 * each record, and ValueRows builds the cells. Renaming and layout changes go straight to
 * StageEditing; other edits come back through the setter that Committed wraps, which writes the
 * value, tells the owner and commits. The selection is read once, at construction, and rows only
 * pile up in the one ValueRows, so each list needs a new instance.
 */
using System.Reflection;

namespace ONYR.Tool.LevelEditor;

/// <summary>Makes the rows for the selected object, by reflection over its models and their records.</summary>
public sealed class Inspector(StageEditing editing, StagePalette palette, IAsking asking)
{
    /// <summary>Values that the passes, the transform or other objects decide.</summary>
    private static readonly string[] unseen =
    [
        "uniqueId", "position", "rotation", "scale", "type", "stageEventType", "battleFieldIndex", "dropItemObjectId", "resourceNameList",
        "winOrLoseConditionData", "gridSize", "width", "height",
    ];

    /// <summary>
    /// These get a row through Show, which takes no setter, so the value can be read but not
    /// changed.
    /// </summary>
    private static readonly string[] onlyShown = ["id", "baseDataName", "isAppearanceObject", "isTrigger", "index"];

    /// <summary>
    /// Fixed when the instance is made: a later change of selection does not reach it.
    /// </summary>
    private readonly ObjectModelBase model = editing.Selected;
    private readonly ValueRows values = new(editing, palette, asking);

    public List<Row> Rows()
    {
        var kind = model is BattleFieldElementModelBase element ? palette.KindOf(element.ElementData, editing.Tables) : "";
        values.Rows.Add(Row.Heading($"{StageTree.NameOf(model)}　{kind}{(StageTree.IsOfBase(model) ? "　（ベースのもの：変更できません）" : "")}"));
        // Rename does the whole change here, so this setter is not wrapped by Committed as the
        // others are.
        if (model is BattleFieldElementModelBase member)
            values.Add("名前", member.SetName, typeof(string), 0, name => editing.Rename(member, (string)name!));
        // A stage or an event gets no place, rotation or scale rows.
        if (model is not (StageModel or EventModelBase)) AddTransform();
        AddComponent(model, model.ObjectDataBase);
        if (model is BattleFieldModel field) AddLayout(field);
        foreach (var other in model.SceneObject.Components.Where(other => other is LevelComponentModelBase or GridDrawer))
        {
            values.Rows.Add(Row.Heading(palette.LabelOf(other.GetType().Name)));
            AddComponent(other, other is LevelComponentModelBase beside ? beside.baseData : null);
        }
        // The closing line lists component types, but leaves out the mesh renderer of an element
        // that hides its mesh.
        var parts = model.SceneObject.Components
            .Where(part => part is not MeshRenderer || model is not BattleFieldElementModelBase { HidesMesh: true });
        values.Rows.Add(new(0, new Cell($"{model.Name}　ID {model.UniqueId}", Look: CellLook.Soft)));
        values.Rows.Add(new(0, new Cell(string.Join(", ", parts.Select(part => part.GetType().Name)), Look: CellLook.Soft)));
        // Locking comes last, over the finished list, so that it also covers the rows of the other
        // components and the layout.
        return StageTree.IsOfBase(model) ? values.Rows.ConvertAll(Locked) : values.Rows;
    }

    /// <summary>
    /// Rebuilds each cell that can be pressed or typed in with only its text and weight, which
    /// drops its action. Cells that do neither, such as headings, keep their look.
    /// </summary>
    private static Row Locked(Row row) =>
        row with
        {
            Cells = [.. row.Cells.Select(cell =>
                cell is { Press: null, Type: null } ? cell : new(cell.Text, cell.Weight, Look: CellLook.Soft))],
        };

    /// <summary>Places count from the field's middle, as in a sheet.</summary>
    private void AddTransform()
    {
        // These three names are in the unseen list, which only filters record fields; the rows
        // here read and write the transform directly, relative to its parent.
        var place = model.Transform;
        Add(model, "position", place.LocalPosition, typeof(Vector3), value => place.LocalPosition = (Vector3)value!);
        Add(model, "rotation", place.LocalEuler, typeof(Vector3), value => place.LocalEuler = (Vector3)value!);
        Add(model, "scale", place.LocalScale, typeof(Vector3), value => place.LocalScale = (Vector3)value!);
    }

    /// <summary>The record's values, except those that the component writes from its own; and then these.</summary>
    private void AddComponent(Component owner, object? record)
    {
        var marked = owner.GetType().GetMembers(BindingFlags.Instance | BindingFlags.Public)
            .Select(member => (Member: member, Mark: (InspectedAttribute)Attribute.GetCustomAttribute(member, typeof(InspectedAttribute))!))
            .Where(found => found.Mark is not null).ToList();
        // An IInspected owner may refuse a member by name. Those left are ordered fields first,
        // then properties, then methods, so that buttons end up below the values.
        var members = marked.Where(found => owner is not IInspected choosy || choosy.Offers(found.Member.Name))
            .OrderBy(found => found.Member.MemberType != MemberTypes.Field).ThenBy(found => found.Member is MethodInfo).ToList();
        // A member takes the place of the record value named in its Writes, or else of the one
        // with its own name. A refused member hides nothing, so the record's value shows again,
        // unless it is marked IsOnlyHere. This must be set before the loop below, since ValueRows
        // also reads it for values nested in records.
        values.Hidden = [.. marked.Where(found => found.Mark.IsOnlyHere || members.Contains(found))
            .Select(found => found.Mark.Writes ?? found.Member.Name)];
        foreach (var value in record is null ? [] : RecordFields.Of(record.GetType()))
        {
            if (values.Hidden.Contains(value.Name) || !IsSeen(record!, value)) continue;
            // The resource name can be edited on an enemy's record only; on other records it is
            // shown as fixed text.
            var isFixed = onlyShown.Contains(value.Name) || value.Name == nameof(EnemyData.resourceName) && record is not EnemyData;
            if (isFixed) values.Show(palette.LabelOf(value.Name), value.Get(record!));
            else if (value.Name == nameof(EventDataBase.eventId)) AddEventNumber((EventDataBase)record!);
            else Add(owner, value.Name, value.Get(record!), value.Type, changed => value.Set(record!, changed));
        }
        // Cleared before the members are added, or a member that holds a record would lose its
        // inner values of the same names.
        values.Hidden = [];
        foreach (var (member, mark) in members) AddMember(owner, member, mark);
    }

    /// <summary>Empty for an event that no attack calls: its number then follows its id.</summary>
    private void AddEventNumber(EventDataBase record)
    {
        // Text that is not a whole number, the empty text included, gives the event this number
        // back, and the row then shows empty again.
        var unnumbered = Spelling.FreeEventIds + record.uniqueId;
        Add(model, nameof(record.eventId), record.eventId == unnumbered ? "" : $"{record.eventId}", typeof(string),
            typed => record.eventId = int.TryParse((string)typed!, out var number) ? number : unnumbered);
    }

    /// <summary>
    /// Group id and appearance flag are kept for records of field elements that are not events. A
    /// list is judged by the type of its items, so a list of object records is left out just as a
    /// single one is.
    /// </summary>
    private static bool IsSeen(object record, RecordField value) => !unseen.Contains(value.Name)
        && (record is BattleFieldElementDataBase and not EventDataBase
            || value.Name is not (Spelling.GroupId or nameof(EnemyData.isAppearanceObject)))
        && (RecordFields.ItemType(value.Type) ?? value.Type) is var type
        && !type.IsAssignableTo(typeof(ObjectDataBase)) && type != typeof(EventDataGroup) && type != typeof(GimmickDataGroup);

    private void AddMember(Component owner, MemberInfo member, InspectedAttribute mark)
    {
        if (member is MethodInfo method)
        {
            // The argument is ignored; wrapping the call in Committed makes a pressed method
            // notify and commit as a changed value does.
            var press = Committed(owner, member.Name, _ => method.Invoke(owner, null));
            values.Rows.Add(new(0, Cell.Button(palette.LabelOf(member.Name), () => press(null))));
            return;
        }
        var value = member is FieldInfo field
            ? new RecordField(field.Name, field.FieldType, field.GetValue, field.SetValue)
            : new(member.Name, ((PropertyInfo)member).PropertyType, ((PropertyInfo)member).GetValue, ((PropertyInfo)member).SetValue);
        // With Choices, the member holds an int index into the labels that the named method
        // returns; it is called on the owner each time the rows are made.
        if (mark.Choices is null) Add(owner, value.Name, value.Get(owner), value.Type, changed => value.Set(owner, changed));
        else
            values.AddChoice(palette.LabelOf(value.Name), (string[])owner.GetType().GetMethod(mark.Choices)!.Invoke(owner, null)!,
                (int)value.Get(owner)!, Committed(owner, value.Name, changed => value.Set(owner, changed)));
    }

    /// <summary>The short words of a field's sheet. A change makes anew all that they stand for.</summary>
    private void AddLayout(BattleFieldModel field)
    {
        var words = FieldLayout.WordsOf(field.data);
        var sceneries = Content.Sceneries.SceneriesStep.All.ToList();
        values.Rows.Add(Row.Heading("背景・壁・入口と出口"));
        // An unknown scenery gives index -1, which AddChoice shows as not set. Choosing one also
        // replaces the size: a Side of 10 and a Far of 15 give 20 by 30.
        values.AddChoice("背景", [.. sceneries.Select(scenery => palette.LabelOf(FieldLayout.SceneryPrefix + scenery.Name))],
            sceneries.FindIndex(scenery => scenery.Name == words.Scenery), index =>
            {
                var chosen = sceneries[(int)index!];
                editing.Lay(field, words with { Scenery = chosen.Name, Size = new(2 * chosen.Side, 2 * chosen.Far) }, null);
            });
        // Without a size word the field's present range serves as the usual size. For a height of
        // 30 the usual entrance is at y = 4 - 15 = -11 and the usual exit at y = 15 - 1 = 14.
        var size = words.Size ?? new(field.data.fieldRange.width, field.data.fieldRange.height);
        AddWord("壁", "広さ", words.Size, size, value => words with { Size = value });
        AddWord("入口", "入口の位置", words.Start, new(0, 4 - size.Y / 2), value => words with { Start = value });
        AddWord("出口", "出口の位置", words.Exit, new(0, size.Y / 2 - 1), value => words with { Exit = value });

        void AddWord(string label, string valueLabel, Vector2? value, Vector2 usual, Func<Vector2?, FieldWords> with)
        {
            // Switching a word on writes its usual value, and switching it off writes null; the
            // row for the pair exists only while there is a value.
            values.Add(label, value is not null, typeof(bool), 0, isOn => editing.Lay(field, with((bool)isOn! ? usual : null), null));
            if (value is not null)
                values.Add(valueLabel, value, typeof(Vector2), 1, pair => editing.Lay(field, with((Vector2)pair!), label));
        }
    }

    private void Add(Component owner, string name, object? value, Type type, Action<object?> set) =>
        values.Add(name, value, type, 0, Committed(owner, name, set));

    /// <summary>
    /// The order matters: the value is written first, so that the owner's Edited and ValuesChanged
    /// see it, and the commit comes after whatever they alter. Typed changes commit with a key of
    /// name and id, other changes with null.
    /// </summary>
    private Action<object?> Committed(Component owner, string name, Action<object?> set) => value =>
    {
        set(value);
        if (owner is IInspected told) told.Edited(name);
        if (owner is ComponentBase changed) changed.ValuesChanged();
        editing.Commit(values.IsTyping ? $"{name} {model.UniqueId}" : null);
    };
}
