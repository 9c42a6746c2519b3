/*
 * Turns a written node into a Clip. Read builds the tracks first, because the clip's length may
 * come from their last keys, and the calls after that, because "end" needs the length. ReadTrack
 * checks the keys of one property, and ReadValue turns each value into a vector with its number of
 * components. Wrong entries go to the reader's Problems under the field's name, and reading goes
 * on with the next.
 */
namespace ONYR.Engine;

/// <summary>
/// Reads clips as people write them: what moves, by path and property, with a value for each time; an ease may follow the time.
/// <code>
/// loop: true
/// moves:
///   .: { scale: { 0: 1, 0.4 out: 1.1, 0.8: 1 } }
///   Frame/Title: { position.y: { 0: 20, 0.3: 0 }, colour: { 0: ink, 0.3: lacquer }, active: { 0: true } }
/// calls: { 0.4: PlaySound(2), end: OnEnd }
/// </code>
/// </summary>
internal sealed class ClipReader(ValueReader reader, string field)
{
    public Clip Read(Node node)
    {
        var tracks = new List<ClipTrack>();
        foreach (var (path, properties) in node["moves"]?.Entries ?? [])
            foreach (var (property, keys) in properties.Entries ?? [])
                if (ReadTrack(path, property, keys) is { } track) tracks.Add(track);
        // A written length wins. Otherwise it is the latest last key of the tracks, or 0 without
        // tracks. Keys[^1] exists because ReadTrack returns null rather than a track without keys.
        var length = Number(node["length"]) ?? tracks.Select(track => track.Keys[^1].Time).DefaultIfEmpty(0).Max();
        // Without a written length, a call after the last key makes the clip longer: keys up to
        // 0.8 and a call at 1.2 give 1.2. "end" is no time, so it adds nothing.
        if (node["length"] is null)
            foreach (var (time, _) in node["calls"]?.Entries ?? []) if (TryTime(time, out var at)) length = Math.Max(length, at);
        foreach (var (name, value) in node.Entries ?? [])
            if (name is not ("length" or "loop" or "moves" or "calls")) Wrong(value, name, "A clip has length, loop, moves and calls.");
        return new Clip
        {
            Length = length,
            IsLooping = node["loop"]?.Text == "true",
            Tracks = [.. tracks],
            Events = [.. ReadCalls(node["calls"], length)],
        };
    }

    /// <summary>Calls at times: "0.4: PlaySound(2)", or several in a list. "end" stands for the clip's length.</summary>
    private IEnumerable<ClipEvent> ReadCalls(Node? calls, float length)
    {
        foreach (var (time, node) in calls?.Entries ?? [])
        {
            if (!TryTime(time, out var at) && time != "end") Wrong(node, time, "is no time.");
            foreach (var call in node.Items ?? [node]) yield return ReadCall(call, time == "end" ? length : at);
        }
    }

    /// <summary>Reads an event written as "Method" or "Method(argument)".</summary>
    public static ClipEvent ReadCall(Node node, float time)
    {
        var text = node.Text ?? "";
        var open = text.IndexOf('(');
        // "PlaySound(2)" gives the method PlaySound with the text "2", not a number, as its
        // argument. "OnEnd" gives a null argument.
        return open > 0 && text.EndsWith(')') ? new(time, text[..open], text[(open + 1)..^1]) : new(time, text);
    }

    private ClipTrack? ReadTrack(string path, string property, Node keys)
    {
        var read = new List<ClipKey>();
        var size = 0;
        foreach (var (when, node) in keys.Entries ?? [])
        {
            var words = when.Split(' ', 2);
            Curve? ease = null;
            if (!TryTime(words[0], out var time) || words.Length > 1 && !Curve.TryParse(words[1], null, out ease))
                Wrong(node, $"{property}.{when}", "is no time.");
            else if (ReadValue(node, property, out var count) is not { } value)
                Wrong(node, $"{property}.{when}", $"\"{node}\" is no value.");
            else if (read.Count > 0 && (count != size || time <= read[^1].Time))
                Wrong(node, $"{property}.{when}", "Keys go in the order of their times and have values of one kind.");
            else
            {
                // The first accepted key sets the size that later keys must match. Times must rise
                // because ClipTrack.At stops its scan at the first key that is later than the
                // moment asked for.
                size = count;
                read.Add(new(time, value, ease));
            }
        }
        if (read.Count == 0) Wrong(keys, property, "Values for times are expected, such as { 0: 0, 0.5: 1 }.");
        return read.Count == 0 ? null : new(path == "." ? "" : path, property, size, [.. read]);
    }

    /// <summary>
    /// The count becomes the track's size, so it must say how many components were really written.
    /// On null the caller ignores it.
    /// </summary>
    private Vector4? ReadValue(Node node, string property, out int count)
    {
        count = 1;
        if (node.Items is { Count: <= 4 } parts)
        {
            var value = Vector4.Zero;
            for (count = 0; count < parts.Count; count++)
            {
                if (Number(parts[count]) is not { } part) return null;
                value[count] = part;
            }
            return value;
        }
        if (node.Text is "true" or "false") return new(node.Text == "true" ? 1 : 0, 0, 0, 0);
        if (Number(node) is { } number)
        {
            // A single number for scale fills three axes: 1.1 becomes (1.1, 1.1, 1.1). For
            // rotation 90 becomes (0, 0, 90). Both count as 3 and so can stand beside lists of
            // three in one track.
            if (property is "scale" or "rotation") count = 3;
            return property == "scale" ? new(number, number, number, 0)
                : property == "rotation" ? new(0, 0, number, 0) : new(number, 0, 0, 0);
        }
        count = 4;
        return Palette.TryRead(node.Text ?? "", out var colour) ? new(colour.R, colour.G, colour.B, colour.A) : null;
    }

    /// <summary>
    /// NaN fails the comparison as negative times do.
    /// </summary>
    private static bool TryTime(string text, out float time) => float.TryParse(text, out time) && time >= 0;

    private static float? Number(Node? node) => float.TryParse(node?.Text, out var number) ? number : null;

    private void Wrong(Node node, string name, string text) => reader.Problems.Add(node, $"{field}.{name}", text);
}
