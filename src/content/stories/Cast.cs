using ONYR.Content.Art;
using ONYR.Engine;

namespace ONYR.Content.Stories;

/// <summary>Whom and what the settings of all stories let a script show.</summary>
public sealed class Cast(Node settings, IReadOnlyList<MasterRow> units)
{
    /// <summary>Behind the names of each school's people.</summary>
    private static readonly string[] Plates = ["#8E1B16", "#234A73", "#4A5A2C", "#80581A", "#48305E"];

    /// <summary>Gestures for which a unit also makes a sound: those of its line 0901 in the voice files, in this order.</summary>
    private static readonly string[] Voiced = ["nod", "laugh", "start", "shake"];

    // Characters: the name in scripts, the shown name, the figure, and its looks. Textures: the label and the type.
    private readonly List<string[]> characters = Rows(settings["characters"]), textures = Rows(settings["textures"]);

    public static IEnumerable<string> Gestures => [.. Voiced, "hop", "lean"];

    /// <summary>None for a name that is nobody's.</summary>
    public string[]? LooksOf(string name) => characters.Find(row => row[0] == name)?[3..];

    public bool HasPicture(string label, string type) => textures.Exists(row => row[0] == label && row[1] == type);

    /// <summary>The plate of the attribute, which is the first digit of a unit's id.</summary>
    public string PlateOf(string name) => Unit(name) is { } unit ? Plates[unit.Number("unit_id") / 1000000 - 1] : "";

    public string VoiceOf(string name, string gesture) => Unit(name) is { } unit && Array.IndexOf(Voiced, gesture) is >= 0 and var kind
        ? $"{unit.Text("voice_character_id")}0901{kind + 1:00}"
        : "";

    private MasterRow? Unit(string name) => characters.Find(row => row[0] == name) is { } row
        ? units.FirstOrDefault(unit => row[2] == $"novel_figure_{unit.Text("unit_id")}.object")
        : null;

    private static List<string[]> Rows(Node? table) =>
        [.. (table?.Items ?? []).Select(row => (row.Items ?? []).Select(cell => cell.Text ?? "").ToArray()).Where(row => row.Length >= 3)];
}
