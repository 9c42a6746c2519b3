using ONYR.UI.Scenes.Common.Setting;
using static ONYR.UI.Scenes.Common.Setting.TypeVolumeSound;

namespace ONYR.UI.Common.Setting;

/// <summary>
/// The panel with the volumes of music, effects and voices, in five steps each. Changes are heard and saved at once;
/// what is muted remembers how loud it was, also in the next run. Jingles are as loud as the music.
/// </summary>
public sealed class SoundSettingController : Component
{
    public const float CHANGE_VOLUMU_VALUE = 0.2f, DEFAULT_VOLUME_VALUE = OnyrSetting.DEFAULT_SOUND_VOLUME;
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
        OnClickSwitchButton();
        OnClickPlusButton();
        OnClickMinusButton();
        foreach (var type in Enum.GetValues<SoundType>()) Set(type, SavedVolumeOf(type));
    }

    /// <summary>Makes everything as loud as the player has left it.</summary>
    public static void RestoreVolumes()
    {
        foreach (var type in Enum.GetValues<SoundType>()) Hear(type, SavedVolumeOf(type));
    }

    private static float SavedVolumeOf(SoundType type) => CustomPlayerPrefs.GetFloat(KeyOf(type), DEFAULT_VOLUME_VALUE);

    private static void Hear(SoundType type, float volume)
    {
        var sound = OnyrSound.Instance;
        if (type == SoundType.BGM) sound.BGMVolume = sound.JingleVolume = volume;
        else if (type == SoundType.SE) sound.SEVolume = volume;
        else sound.VoiceVolume = volume;
    }

    // Connect the buttons of each row. They are callable, so that a template can also do it when a button is clicked.
    [Callable] public void OnClickSwitchButton() => Bind(SwitchButtonList, OnClickSwitchSound);
    [Callable] public void OnClickPlusButton() => Bind(PlusSwitchButtonList, OnClickPlusSwitchSound);
    [Callable] public void OnClickMinusButton() => Bind(MinusSwitchButtonList, OnClickMinusSwitchSound);

    private static void Bind(TypeVolumeSound[] buttons, Action<SoundType> press)
    {
        foreach (var button in buttons) button.OnClickButton = press;
    }

    public void OnClickPlusSwitchSound(SoundType type)
    {
        if (VolumeOf(type) < MAX_VOLUME_VALUE) Change(type, GetPlusButtonVolume);
    }

    public void OnClickMinusSwitchSound(SoundType type)
    {
        if (VolumeOf(type) > MIN_VOLUME_VALUE) Change(type, GetMinusButtonVolume);
    }

    /// <summary>Mutes, or brings back the volume from before.</summary>
    public void OnClickSwitchSound(SoundType type) => Change(type, GetSwitchButtonVolume);

    // What a press of each button makes of a volume. It is saved, and the marks show it.

    public static float GetPlusButtonVolume(float soundVolume, string volumeKey, string tempVolumeKey, Sprite[] experienceList) =>
        Store(Step(soundVolume, CHANGE_VOLUMU_VALUE), kept: soundVolume, volumeKey, tempVolumeKey, experienceList);

    public static float GetMinusButtonVolume(float soundVolume, string volumeKey, string tempVolumeKey, Sprite[] experienceList) =>
        Store(Step(soundVolume, -CHANGE_VOLUMU_VALUE), kept: soundVolume, volumeKey, tempVolumeKey, experienceList);

    public static float GetSwitchButtonVolume(float soundVolume, string volumeKey, string tempVolumeKey, Sprite[] experienceList)
    {
        if (SwitchTypeOf(soundVolume) == SwitchType.OFF)
            return Store(MIN_VOLUME_VALUE, kept: soundVolume, volumeKey, tempVolumeKey, experienceList);
        var before = CustomPlayerPrefs.GetFloat(tempVolumeKey, DEFAULT_VOLUME_VALUE);
        return Store(before, before, volumeKey, tempVolumeKey, experienceList);
    }

    private static float Store(float volume, float kept, string volumeKey, string tempVolumeKey, Sprite[] experienceList)
    {
        SetVolume(volumeKey, tempVolumeKey, volume, kept);
        SetExperience(volume, experienceList);
        return volume;
    }

    [Callable] public void OnVolumeInitializationButton() => SetInitializationVolume();

    /// <summary>Back to the usual volumes.</summary>
    public void SetInitializationVolume()
    {
        foreach (var type in Enum.GetValues<SoundType>())
        {
            SetVolume(KeyOf(type), KeyOf(type, isKept: true), DEFAULT_VOLUME_VALUE, DEFAULT_VOLUME_VALUE);
            Set(type, DEFAULT_VOLUME_VALUE);
        }
    }

    /// <summary>Saves a volume, and the one that comes back after muting.</summary>
    public static void SetVolume(string volumeKey, string tempVolumeKey, float volume, float tempVolume)
    {
        CustomPlayerPrefs.SetFloat(volumeKey, volume);
        CustomPlayerPrefs.SetFloat(tempVolumeKey, tempVolume);
        CustomPlayerPrefs.Save();
    }

    public static void SetExperience(float volume, Sprite[] experienceList) => experienceList.ShowLevel(experienceList.Length * volume);
    public static void PlaySe() => OnyrSound.Instance.PlaySE(OutGameSEKind.DROP_ITEM);

    private void Change(SoundType type, Func<float, string, string, Sprite[], float> press)
    {
        Set(type, press(VolumeOf(type), KeyOf(type), KeyOf(type, isKept: true), MarksOf(type)));
        if (type == SoundType.SE) PlaySe();
        // The voice may outlast the panel.
        if (type == SoundType.VOICE) OnyrSound.Instance.StartRoutine(PlaySampleVoiceAsync());
    }

    /// <summary>Makes the sound as loud, and shows it.</summary>
    private void Set(SoundType type, float volume)
    {
        Hear(type, volume);
        SetExperience(volume, MarksOf(type));
        SwitchButtonList[(int)type].UpdateSoundType(volume);
        PlusSwitchButtonList[(int)type].UpdateSoundTypePlus(volume);
        MinusSwitchButtonList[(int)type].UpdateSoundTypeMinus(volume);
    }

    private Sprite[] MarksOf(SoundType type) => type switch
    {
        SoundType.BGM => BgmExperienceList,
        SoundType.SE => SeExperienceList,
        _ => VoiceExperienceList,
    };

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
        yield return StopVoiceAsync();
        if (request != lastVoiceRequest) yield break;
        isVoiceStarting = true;
        try { yield return PlayVoiceAsync(); }
        finally { isVoiceStarting = false; }
    }

    public IEnumerator StopVoiceAsync()
    {
        if (voiceDataName.Length > 0) yield return OnyrSound.Instance.StopVoiceAsync(voiceDataName);
    }

    /// <summary>One of the navigator's greetings.</summary>
    public IEnumerator PlayVoiceAsync()
    {
        voiceDataName = SoundResourceSetting.VOICE.GetHomeVoiceDataName(
            VoiceCategory.NAVI_VOICE_CHARACTER_ID, VoiceCategory.SecondCategory.TITLE_CALL);
        return OnyrSound.Instance.PlayVoiceAsync(voiceDataName);
    }
}
