using ONYR.Engine;

namespace ONYR.Content.Battle;

/// <summary>One call of a sheet's timeline. Its arguments are written with spaces between them.</summary>
internal sealed record Call(Node At, float Time, string Method, string[] Arguments)
{
    public string First => Arguments.FirstOrDefault() ?? "";

    /// <summary>
    /// The same call with its first argument, a name, replaced by the name's place in a list. A new name is added to the list.
    /// </summary>
    public Call Numbered(List<string> list, string name)
    {
        if (!list.Contains(name)) list.Add(name);
        return this with { Arguments = [$"{list.IndexOf(name)}", .. Arguments.Skip(1)] };
    }

    public override string ToString() => Arguments.Length == 0 ? Method : $"{Method}({string.Join(',', Arguments)})";
}

/// <summary>Reads calls by time from a sheet, checks them and writes them as a clip.</summary>
internal static class Timeline
{
    /// <summary>The calls whose one text is several numbers.</summary>
    private static readonly (string Beginning, int Count)[] packed =
        [("StepMoveAnyAngle", 2), ("SetTargetPosition", 2), ("SetBodyColor", 4)];

    public static List<Call> Read(Node? timeline, ContentProblems problems)
    {
        var calls = new List<Call>();
        foreach (var (when, list) in timeline.Pairs())
        {
            if (SheetNodes.Number(when) is not (>= 0 and var time))
            {
                problems.Add(list, when, "is no time.");
                continue;
            }
            foreach (var call in list.Each())
            {
                var text = call.Text ?? "";
                if (text.Contains('(') != text.EndsWith(')'))
                    problems.Add(call, when, $"\"{text}\" is no call. Write spaces between arguments, not commas.");
                else if (text.Split(['(', ')', ' ', ','], StringSplitOptions.RemoveEmptyEntries) is [var method, .. var arguments])
                    calls.Add(new(call, time, method, arguments));
            }
        }
        return [.. calls.OrderBy(call => call.Time)];
    }

    /// <summary>A clip of calls whose names have become numbers; tells those that the receiver could not take.</summary>
    public static Node Clip(Node at, IEnumerable<Call> calls, Type receiver, ContentProblems problems)
    {
        var all = calls.ToList();
        foreach (var call in all)
            if (Complaint(call, receiver) is { } complaint) problems.Add(call.At, "", complaint);
        var moments = all.GroupBy(call => call.Time)
            .Select(moment => (at.Of(moment.Key).Text!, (object?)moment.Select(call => call.At.Of(call.ToString()))));
        return at.Map(("calls", at.Map(moments)));
    }

    /// <summary>The seconds from the first call that starts something to the next that ends it.</summary>
    public static float? Between(IEnumerable<Call> calls, Func<Call, bool> starts, Func<Call, bool> ends) =>
        calls.SkipWhile(call => !starts(call)).ToList() is [var start, .. var later]
            ? later.Find(call => call.Time > start.Time && ends(call))?.Time - start.Time
            : null;

    private static string? Complaint(Call call, Type receiver)
    {
        if (Callables.Find(receiver, call.Method) is not { } callable)
            return $"{receiver.Name} has no call \"{call.Method}\". There are {Callables.NamesOf(receiver)}.";
        var count = Array.Find(packed, known => callable.ArgumentType == typeof(string)
            && call.Method.StartsWith(known.Beginning)).Count;
        return count > 0 && (call.Arguments.Length != count || call.Arguments.Any(word => SheetNodes.Number(word) is null))
            ? $"{call.Method} needs {count} numbers."
            : callable.Complaint(call.Arguments.Length == 0 ? null : string.Join(',', call.Arguments));
    }
}
