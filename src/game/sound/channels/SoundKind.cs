using System.Text.RegularExpressions;
using static ONYR.Libraries.CustomSound.OnyrSound;

namespace ONYR.Libraries.CustomSound;

/// <summary>
/// What sets one kind of sound apart from the others: the names it takes, the words of its messages, how it treats its sources.
/// </summary>
internal sealed partial record SoundKind(SoundType Type, string Label, string NameLabel, Func<string, bool> HasForm)
{
    /// <summary>When all sources play, new sounds cut each other off on the first one, and leave the others alone.</summary>
    public bool CutsOnlyFirst { get; init; }

    /// <summary>The archive of a sound that is over or replaced isn't kept for the next time.</summary>
    public bool ReleasesArchives { get; init; }

    public int Priority { get; init; }

    /// <summary>A sound that players must hear to its end: it always gets a source, and no other sound takes that one over.</summary>
    public string? Vital { get; init; }

    /// <summary>For how many seconds a sound waits rather than cut off another one too early.</summary>
    public float Patience { get; init; }

    /// <summary>What comes again and again and must not sound like a machine: blows, strokes, steps, and the shouts with them.</summary>
    public Func<string, bool>? Varies { get; init; }

    /// <summary>The label of the name in the message of a stop, where it is another one.</summary>
    public string? StoppedNameLabel { get; init; }

    public string WrongForm { get; init; } = $"サウンド名の接頭辞が{Label}の命名ではないようです";

    public static readonly SoundKind Bgm =
        new(SoundType.BGM, "BGM", "bgmName", name => name.StartsWith(PREFIX_BGM_NAME))
        {
            ReleasesArchives = true,
            Priority = 100,
        };

    public static readonly SoundKind Se =
        new(SoundType.SE, "SE", "seName", name => name.StartsWith(PREFIX_SE_NAME))
        {
            Vital = "se_warning",
            Patience = 0.1f,
            Varies = name =>
                name.StartsWith("se_hit_") || name.StartsWith("se_swing_") || name is "se_skill" or "se_land" or "se_step_fast",
        };

    public static readonly SoundKind Jingle =
        new(SoundType.JINGLE, "Jingle", "jingleName", name => name.StartsWith(PREFIX_JINGLE_NAME))
        {
            // The message spells it so.
            StoppedNameLabel = "jinbleName",
        };

    public static readonly SoundKind Voice = new(SoundType.VOICE, "Voice", "voiceName", name => VoiceName().IsMatch(name))
    {
        ReleasesArchives = true,
        WrongForm = "ボイス名が数字で始まる命名ではないようです",
    };

    public static readonly SoundKind BattleVoice = Voice with
    {
        ReleasesArchives = false,
        CutsOnlyFirst = true,
        // Light blows, heavy blows and cries of pain. Words keep their pitch.
        Varies = name => name is [.., '0', '4', '0', '5' or '6' or '7', _, _],
    };

    [GeneratedRegex(REGEX_VOICE_NAME)]
    private static partial Regex VoiceName();
}
