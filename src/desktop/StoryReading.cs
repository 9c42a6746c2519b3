using System;
using ONYR.Engine;
using ONYR.UI.Scenes.Novel;

namespace ONYR.Desktop;

/// <summary>The command that turns the pages of a story: up to the one with some words, or to the story's end.</summary>
internal static class StoryReading
{
    public const string Help = "read [to WORDS]";

    public static void Do(RemoteControl control, string how)
    {
        if (how.Length > 0 && !how.StartsWith("to ")) throw new ArgumentException(Help);
        control.Until("a story", NovelOnyrObjectManager.Validation);
        var player = NovelOnyrObjectManager.Instance.Engine;
        while (true)
        {
            control.Until("the next page", () => player.IsEnded || player.Window.IsSpeaking);
            if (player.IsEnded) break;
            if (how.Length > 0 && player.Window.CurrentWindow.Text.Contains(how[3..]))
            {
                control.Until("the whole page", () => !player.Window.IsWriting);
                return;
            }
            // The whole screen turns the page, but for its buttons.
            control.Do("tap 0 -400");
        }
        if (how.Length > 0) throw new InvalidOperationException($"The story has ended without \"{how[3..]}\".");
    }
}
