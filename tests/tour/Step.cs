using System.Collections.Generic;
using System.IO;

namespace ONYR.Tour;

/// <summary>A screen to reach, and the commands that lead there.</summary>
internal sealed record Step(string Name, List<string> Commands)
{
    public static List<Step> Read(string file)
    {
        var steps = new List<Step>();
        foreach (var line in File.ReadLines(file))
        {
            var text = line.Trim();
            if (text.StartsWith("==")) steps.Add(new Step(text[2..].Trim(), []));
            else if (text.Length > 0 && !text.StartsWith('#')) steps[^1].Commands.Add(text);
        }
        return steps;
    }
}
