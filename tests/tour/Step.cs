using System.Collections.Generic;
using System.IO;

namespace ONYR.Tour;

/// <summary>A screen to reach, and the commands that lead there. "== name x 8 every 0.1" takes eight pictures of what moves.</summary>
internal sealed record Step(string Name, List<string> Commands, int Pictures = 1, string Every = "0")
{
    public static List<Step> Read(string file)
    {
        var steps = new List<Step>();
        foreach (var line in File.ReadLines(file))
        {
            var text = line.Trim();
            if (text.StartsWith("==")) steps.Add(text[2..].Trim().Split(' ') is [var name, "x", var count, "every", var seconds]
                ? new(name, [], int.Parse(count), seconds) : new(text[2..].Trim(), []));
            else if (text.Length > 0 && !text.StartsWith('#')) steps[^1].Commands.Add(text);
        }
        return steps;
    }
}
