/*
 * Cuts a text that is too wide to a window around the caret, and lays two boxes over the label for
 * the caret and the selected or composed part. Show has to run first: it sets the label's text and
 * where that begins, and PlaceOf needs both to turn a place into a point. The other methods
 * measure through PlaceOf, so their results hold for the text last shown.
 */
using System.Text;

namespace ONYR.Engine;

/// <summary>
/// Shows the part of a text around the caret in a label, with the caret and the marked part. Places count UTF-16 units of the whole text.
/// </summary>
internal sealed class TextFieldMarks(Label label)
{
    private readonly Box caret = Make(label, "Caret");
    private readonly Box marked = Make(label, "Marked");
    private string text = "";
    /// <summary>
    /// Where the label's text begins in the whole one. Kept between calls, so that a window stands
    /// still while the caret moves inside it.
    /// </summary>
    private int first;

    /// <summary>Shows as much of the text as fits into the room, with the caret in it.</summary>
    public void Show(string whole, int caretPlace, float room)
    {
        text = label.Text = whole;
        if (room == float.MaxValue || label.PrintedSize.X <= room)
        {
            first = 0;
            return;
        }
        first = Math.Min(first, caretPlace);
        label.Text = text[first..];
        while (first < caretPlace && Pen(caretPlace) - Pen(first) > room)
        {
            // A cut between the halves of a surrogate pair would leave a broken character.
            first += char.IsHighSurrogate(text[first]) ? 2 : 1;
            label.Text = text[first..];
        }
        var end = text.Length;
        while (end > caretPlace && Pen(end) - Pen(first) > room) end--;
        if (end > first && char.IsHighSurrogate(text[end - 1])) end--;
        label.Text = text[first..end];
    }

    public void Place(int caretPlace, (int Start, int End) part, bool isComposed)
    {
        var height = label.PrintedFontSize * TextLayout.LineHeight;
        Put(caret, PlaceOf(caretPlace), new(2, height), 1);
        var (from, to) = (PlaceOf(Math.Max(first, part.Start)), PlaceOf(Math.Max(first, part.End)));
        var drop = isComposed ? height - 2 : 0;
        Put(marked, from - new Vector2(0, drop), new(from.Y == to.Y ? to.X - from.X : 0, height - drop), isComposed ? 1 : 0.25f);
    }

    public void Hide()
    {
        caret.SceneObject.SetActive(false);
        marked.SceneObject.SetActive(false);
    }

    public void Blink() => caret.Enabled = Clock.UnscaledTime % 1 < 0.6;

    /// <summary>The place that is nearest to a point around the label's position.</summary>
    public int PlaceAt(Vector2 point)
    {
        point.Y += label.PrintedFontSize / 2;
        var (nearest, best) = (first, float.MaxValue);
        for (var place = first; place <= first + label.Text.Length; place++)
        {
            var way = PlaceOf(place) - point;
            // Lines count more than columns.
            var distance = MathF.Abs(way.X) + 100 * MathF.Abs(way.Y);
            if (distance < best) (nearest, best) = (place, distance);
        }
        return nearest;
    }

    /// <summary>
    /// The half font size cancels the one that PlaceAt adds, so 1 aims exactly one line lower and
    /// -1 one higher.
    /// </summary>
    public int PlaceInLine(int from, int lines) =>
        PlaceAt(PlaceOf(from) - new Vector2(0, label.PrintedFontSize * (0.5f + lines * TextLayout.LineHeight)));

    private float Pen(int place) => PlaceOf(place).X;

    /// <summary>
    /// The label is asked by whole characters: a surrogate pair before the place takes 2 units but
    /// counts 1 here. Places outside the shown part fall on its nearer end.
    /// </summary>
    private Vector2 PlaceOf(int place)
    {
        var characters = 0;
        foreach (var _ in label.Text.AsSpan(0, Math.Clamp(place - first, 0, label.Text.Length)).EnumerateRunes()) characters++;
        return label.PlaceOf(characters);
    }

    private static void Put(Box box, Vector2 place, Vector2 size, float alpha)
    {
        var isShown = size is { X: >= 1, Y: >= 1 };
        box.SceneObject.SetActive(isShown);
        if (!isShown) return;
        box.SetSize(size);
        box.Transform.LocalPosition = new(place, 0);
        box.Colour = box.GetComponentInParent<Label>()!.Colour.WithAlpha(alpha);
    }

    private static Box Make(Label label, string name)
    {
        var box = new SceneObject(name, label.SceneObject) { Layer = label.SceneObject.Layer }.AddComponent<Box>();
        (box.Pivot, box.Depth) = (Pivot.TopLeft, label.Depth + 1);
        box.SceneObject.SetActive(false);
        return box;
    }
}
