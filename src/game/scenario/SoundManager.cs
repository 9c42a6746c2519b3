namespace ONYR.UI.Scenes.Novel;

/// <summary>
/// Hands the sounds of a story to the game's own, at the volumes that the player has set. Files count by their bare names.
/// </summary>
public sealed partial class SoundManager : ComponentBase
{
    private const float MostVolume = 3;

    [Authored] public float DefaultFadeOutTime { get; set; } = OnyrSound.DEFAULT_BGM_FADEOUT_TIME;
    [Authored] public float DefaultFadeInTime { get; set; }
    [Authored] public float DefaultVolume { get; set; } = 1;

    /// <summary>Whose voice was played last. Nobody reads it at present.</summary>
    public string CurrentVoiceCharacterLabel { get; private set; } = "";

    private static OnyrSound Sound => OnyrSound.Instance;

    public float GetFormatedVolume(float? volume) => volume is { } given ? Math.Clamp(given, 0, MostVolume) : DefaultVolume;

    public void PlayBgm(string file, float fadeInTime, float fadeOutTime, float? volume = null) =>
        Sound.PlayBGM(Cue(file), fadeInTime, fadeOutTime, isRestartSameBGM: false, GetFormatedVolume(volume) * Sound.BGMVolume);

    public void StopBgm(float? fadeTime = null) => Sound.StopBGM(fadeTime ?? DefaultFadeOutTime);

    /// <summary>The name says what a sound is. Jingles are as loud as the music.</summary>
    public void PlaySe(string file, float? volume = null)
    {
        var (cue, loudness) = (Cue(file), GetFormatedVolume(volume));
        if (Is(cue, OnyrSound.PREFIX_SE_NAME)) Sound.PlaySE(cue, Sound.SEVolume * loudness);
        else if (Is(cue, OnyrSound.PREFIX_JINGLE_NAME)) Sound.PlayJingle(cue, volume: Sound.BGMVolume * loudness);
    }

    public void StopSe(string label)
    {
        if (Is(label, OnyrSound.PREFIX_SE_NAME)) Sound.StopSE(label);
        else if (Is(label, OnyrSound.PREFIX_JINGLE_NAME)) Sound.StopJingle();
    }

    public void StopSeAll()
    {
        Sound.StopAllSE();
        Sound.StopJingle();
    }

    public void PlayVoice(string characterLabel, string file, float volume)
    {
        Sound.PlayVoice(Cue(file), Sound.VoiceVolume * volume);
        CurrentVoiceCharacterLabel = characterLabel;
    }

    public void StopVoice() => Sound.StopAllVoice();

    private static string Cue(string file) => System.IO.Path.GetFileNameWithoutExtension(file);
    private static bool Is(string cue, string prefix) => cue.StartsWith(prefix);
}
