using System.Globalization;

namespace ONYR.Engine;

/// <summary>
/// A text with a caret and a selection. Positions count UTF-16 units and never split what a reader takes for one character, such as a
/// family of four.
/// </summary>
internal sealed class EditedText
{
    public string Text { get; private set; } = "";
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; the caret's place when nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);
    public string Selected => Text[Start..End];

    /// <summary>Puts text in place of the selection; no more than fits into the limit, 0 for none.</summary>
    public void Insert(string text, int limit)
    {
        var room = limit > 0 ? Math.Max(0, limit - (Text.Length - (End - Start))) : int.MaxValue;
        if (text.Length > room) text = text[..Whole(text, room)];
        Text = Text[..Start] + text + Text[End..];
        Caret = Anchor = Start + text.Length;
    }

    public void MoveTo(int place, bool selects)
    {
        Caret = Whole(Text, place);
        if (!selects) Anchor = Caret;
    }

    public void Step(int direction, bool selects)
    {
        if (!selects && Start != End) MoveTo(direction < 0 ? Start : End, selects: false);
        else MoveTo(Next(direction), selects);
    }

    public void Delete(int direction)
    {
        if (Start == End) Anchor = Next(direction);
        Insert("", 0);
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    private int Next(int direction) =>
        direction < 0 ? Whole(Text, Caret - 1) : Caret + StringInfo.GetNextTextElementLength(Text, Caret);

    /// <summary>The last place between two characters that isn't behind the given one.</summary>
    private static int Whole(string text, int place)
    {
        var at = 0;
        while (at < text.Length && at + StringInfo.GetNextTextElementLength(text, at) is var next && next <= place) at = next;
        return at;
    }
}
