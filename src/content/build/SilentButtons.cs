using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>
/// Refuses what can be clicked and says nothing about its sound. The kit's buttons have one; others name it, or that they are silent.
/// </summary>
internal static class SilentButtons
{
    private static readonly string[] clickable = ["Button", "CheckBox", "UICheckBox", "PopupList", "UICustomPopupList"];

    public static void Refuse(Node tree, ContentProblems problems)
    {
        if (tree["components"] is { } own && own["TouchArea"] is not null && own["UIPlaySoundCue"] is null
            && clickable.Select(kind => own[kind]).OfType<Node>().FirstOrDefault() is { } button)
            problems.Add(button, $"{tree["object"]}",
                "It has no sound. Add \"UIPlaySoundCue: {}\", or with \"enabled: false\" for silence.");
        foreach (var part in tree.Items ?? tree.Entries?.Select(entry => entry.Value) ?? []) Refuse(part, problems);
    }
}
