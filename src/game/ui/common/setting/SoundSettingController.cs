using ONYR.Config.Const;
using ONYR.UI.Scenes.Common.Setting;
using SoundType = ONYR.UI.Scenes.Common.Setting.TypeVolumeSound.SoundType;

namespace ONYR.UI.Common.Setting;

/// <summary>
/// The panel with the volumes of music, effects and voices, in five steps each. Changes are heard and saved at once;
/// what is muted remembers how loud it was, also in the next run. Jingles are as loud as the music.
/// </summary>
public sealed class SoundSettingController : Component
{
    public const float CHANGE_VOLUMU_VALUE = 0.2f, DEFAULT_VOLUME_VALUE = 0.6f;
    public const float MAX_VOLUME_VALUE = OnyrSound.VOLUME_MAX, MIN_VOLUME_VALUE = OnyrSound.VOLUME_MIN;

    private int lastVoiceRequest;
    private bool isVoiceStarting;
    private string voiceDataName = "";

    [Authored] private Sprite[] BgmExperienceList { get; set; } = [];
    [Authored] private Sprite[] SeExperienceList { get; set; } = [];
    [Authored] private Sprite[] VoiceExperienceList { get; set; } = [];

    /// <summary>Each in the order of the kinds.</summary>
    [Authored] private TypeVolumeSound[] SwitchButtonList { get; set; } = [];
    [Authored] private TypeVolumeSound[] PlusSwitchButtonList { get; set; } = [];
    [Authored] private TypeVolumeSound[] MinusSwitchButtonList { get; set; } = [];

    public void Setup()
    {
        foreach (var button in SwitchButtonList) button.OnClickButton = OnClickSwitchSound;
        foreach (var button in PlusSwitchButtonList) button.OnClickButton = OnClickPlusSwitchSound;
        foreach (var button in MinusSwitchButtonList) button.OnClickButton = OnClickMinusSwitchSound;
        foreach (var type in Enum.GetValues<SoundType>()) Set(type, CustomPlayerPrefs.GetFloat(KeyOf(type), DEFAULT_VOLUME_VALUE));
    }

    public void OnClickPlusSwitchSound(SoundType type)
    {
        if (VolumeOf(type) < MAX_VOLUME_VALUE) Change(type, GetPlusButtonVolume(VolumeOf(type)), VolumeOf(type));
    }

    public void OnClickMinusSwitchSound(SoundType type)
    {
        if (VolumeOf(type) > MIN_VOLUME_VALUE) Change(type, GetMinusButtonVolume(VolumeOf(type)), VolumeOf(type));
    }

    /// <summary>Mutes, or brings back the volume from before.</summary>
    public void OnClickSwitchSound(SoundType type)
    {
        var before = VolumeOf(type);
        var after = GetSwitchButtonVolume(before, KeyOf(type, isKept: true));
        Change(type, after, kept: Math.Max(before, after));
    }

    // The volume that a press of each button leads to
    public static float GetPlusButtonVolume(float soundVolume) => Step(soundVolume, CHANGE_VOLUMU_VALUE);
    public static float GetMinusButtonVolume(float soundVolume) => Step(soundVolume, -CHANGE_VOLUMU_VALUE);
    public static float GetSwitchButtonVolume(float soundVolume, string tempVolumeKey) =>
        soundVolume > MIN_VOLUME_VALUE ? MIN_VOLUME_VALUE : CustomPlayerPrefs.GetFloat(tempVolumeKey, DEFAULT_VOLUME_VALUE);

    [Callable] public void OnVolumeInitializationButton() => SetInitializationVolume();

    /// <summary>Back to the usual volumes.</summary>
    public void SetInitializationVolume()
    {
        foreach (var type in Enum.GetValues<SoundType>()) Store(type, DEFAULT_VOLUME_VALUE, DEFAULT_VOLUME_VALUE);
    }

    /// <summary>Saves a volume, and the one that comes back after muting.</summary>
    public static void SetVolume(string volumeKey, string tempVolumeKey, float volume, float tempVolume)
    {
        CustomPlayerPrefs.SetFloat(volumeKey, volume);
        CustomPlayerPrefs.SetFloat(tempVolumeKey, tempVolume);
        CustomPlayerPrefs.Save();
    }

    public static void SetExperience(float volume, Sprite[] experienceList) => experienceList.ShowLevel(experienceList.Length * volume);
    public static void PlaySe() => OnyrSound.Instance.PlaySE(SoundResourceSetting.SE.OutGame.GetResourceName(OutGameSEKind.DROP_ITEM));

    private void Change(SoundType type, float volume, float kept)
    {
        Store(type, volume, kept);
        if (type == SoundType.SE) PlaySe();
        // The voice may outlast the panel.
        if (type == SoundType.VOICE) OnyrSound.Instance.StartRoutine(PlaySampleVoiceAsync());
    }

    private void Store(SoundType type, float volume, float kept)
    {
        SetVolume(KeyOf(type), KeyOf(type, isKept: true), volume, kept);
        Set(type, volume);
    }

    /// <summary>Makes the sound as loud, and shows it.</summary>
    private void Set(SoundType type, float volume)
    {
        var sound = OnyrSound.Instance;
        if (type == SoundType.BGM) sound.BGMVolume = sound.JingleVolume = volume;
        else if (type == SoundType.SE) sound.SEVolume = volume;
        else sound.VoiceVolume = volume;
        var marks = type switch { SoundType.BGM => BgmExperienceList, SoundType.SE => SeExperienceList, _ => VoiceExperienceList };
        SetExperience(volume, marks);
        SwitchButtonList[(int)type].UpdateSoundType(volume);
        PlusSwitchButtonList[(int)type].UpdateSoundTypePlus(volume);
        MinusSwitchButtonList[(int)type].UpdateSoundTypeMinus(volume);
    }

    private static float VolumeOf(SoundType type) => type switch
    {
        SoundType.BGM => OnyrSound.Instance.BGMVolume,
        SoundType.SE => OnyrSound.Instance.SEVolume,
        _ => OnyrSound.Instance.VoiceVolume,
    };

    /// <summary>The key of the volume, or of the one from before the last change.</summary>
    private static string KeyOf(SoundType type, bool isKept = false) => $"ONYR_SOUND_{type}{(isKept ? "_TEMP" : "")}_VOLUME";

    private static float Step(float volume, float by) =>
        Math.Clamp((float)Math.Round(volume + by, 2, MidpointRounding.AwayFromZero), MIN_VOLUME_VALUE, MAX_VOLUME_VALUE);

    /// <summary>Of many presses in a row only the last is answered by a voice.</summary>
    public IEnumerator PlaySampleVoiceAsync()
    {
        var request = ++lastVoiceRequest;
        while (isVoiceStarting) yield return null;
        if (voiceDataName.Length > 0) yield return OnyrSound.Instance.StopVoiceAsync(voiceDataName);
        if (request != lastVoiceRequest) yield break;
        isVoiceStarting = true;
        try
        {
            voiceDataName = SoundResourceSetting.VOICE.GetHomeVoiceDataName(
                VoiceCategory.NAVI_VOICE_CHARACTER_ID, VoiceCategory.SecondCategory.TITLE_CALL);
            yield return OnyrSound.Instance.PlayVoiceAsync(voiceDataName);
        }
        finally { isVoiceStarting = false; }
    }
}
