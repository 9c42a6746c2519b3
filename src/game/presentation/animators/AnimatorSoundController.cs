/*
 * Animation events and other code call this to play sounds and voices. The field voiceDataName
 * links the voice methods: it names the voice to stop before the next one starts, and the one that
 * PlayVoice repeats.
 */
namespace ONYR.Presentation;

/// <summary>Plays sounds and one voice at a time for animation events.</summary>
public partial class AnimatorSoundController : ComponentBase
{
    private string voiceDataName = "";

    /// <summary>
    /// Silences PlaySound only; voices play regardless.
    /// </summary>
    [Authored] public bool IsPlaySound { get; set; } = true;

    [Callable]
    public void PlaySound(string soundName)
    {
        if (IsPlaySound) OnyrSound.Instance.PlaySound(soundName);
    }

    public void SetupVoice(string targetVoiceDataName)
    {
        // An empty name is ignored, so the present voice stays set.
        if (!string.IsNullOrEmpty(targetVoiceDataName)) voiceDataName = targetVoiceDataName;
    }

    /// <summary>Starts the present voice anew.</summary>
    [Callable] public void PlayVoice() => PlayVoiceAsync(voiceDataName);

    public void PlayVoiceAsync(string targetVoiceDataName)
    {
        if (string.IsNullOrEmpty(targetVoiceDataName)) return;
        // The name to stop is read when the step runs, and the new name is stored only after that
        // stop, or the old voice could no longer be found.
        StartRoutine(Task.Empty()
            .ContinueWith(() => voiceDataName.Length > 0 ? OnyrSound.Instance.StopVoiceAsync(voiceDataName) : null)
            .ContinueWith(() =>
            {
                voiceDataName = targetVoiceDataName;
                return OnyrSound.Instance.PlayVoiceAsync(targetVoiceDataName, null, OnyrSound.Instance.VoiceVolume);
            }));
    }

    /// <summary>
    /// With an empty name this only stops the voice: StopVoice clears the field, SetupVoice leaves
    /// it empty, and PlayVoiceAsync returns at once.
    /// </summary>
    [Callable]
    public void PlayVoiceWithName(string targetVoiceDataName)
    {
        StopVoice();
        SetupVoice(targetVoiceDataName);
        PlayVoiceAsync(voiceDataName);
    }

    [Callable]
    public void StopVoice()
    {
        if (voiceDataName.Length == 0) return;
        OnyrSound.Instance.StopVoice(voiceDataName);
        voiceDataName = "";
    }
}
