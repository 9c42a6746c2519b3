using ONYR.Libraries.CustomSound;

namespace ONYR.Content.Sound;

/// <summary>Sounds of one kind are equally loud and packed alike.</summary>
/// <param name="Loudness">Decibels, of which full scale has 0.</param>
internal sealed record SoundKind(string Name, float Loudness, int BitsPerSecond, bool IsMusic = false)
{
    public static readonly SoundKind Music = new("music", -23, 72000, IsMusic: true);
    public static readonly SoundKind Jingle = new("jingles", -16, 72000);
    public static readonly SoundKind Effect = new("effects", -17, 56000);
    public static readonly SoundKind Voice = new("voices", -14, 28000);

    /// <summary>The name of a cue tells its kind.</summary>
    public static SoundKind Of(string cue) =>
        cue.StartsWith(OnyrSound.PREFIX_JINGLE_NAME) ? Jingle
            : cue.StartsWith(OnyrSound.PREFIX_SE_NAME) ? Effect
            : char.IsDigit(cue[0]) ? Voice : Music;
}
