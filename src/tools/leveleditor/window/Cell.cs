namespace ONYR.Tool.LevelEditor;

/// <summary>A piece of a panel's row: a text, a button, or a field to type in.</summary>
/// <param name="Weight">Its share of the row's width.</param>
public sealed record Cell(string Text, float Weight = 1, Action? Press = null, Action<string>? Type = null, CellLook Look = CellLook.Plain)
{
    public static Cell Button(string text, Action press, bool isEnabled = true, float weight = 1) =>
        new(text, weight, isEnabled ? press : null, Look: isEnabled ? CellLook.Button : CellLook.Off);

    public static Cell Choice(string text, bool isChosen, Action press) =>
        new(text, Press: press, Look: isChosen ? CellLook.Chosen : CellLook.Button);
}
