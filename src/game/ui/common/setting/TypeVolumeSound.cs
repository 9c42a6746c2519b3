namespace ONYR.UI.Scenes.Common.Setting;

/// <summary>A button of the sound settings: mute, louder or quieter, for one kind of sound.</summary>
public sealed class TypeVolumeSound : ComponentBase
{
    public enum SoundType { BGM = 0, SE = 1, VOICE = 2 }

    /// <summary>What a mute switch offers: to turn the sound on or off.</summary>
    public enum SwitchType { ON = 0, OFF = 1 }

    /// <summary>Paper and not grey, which is kept for buttons that can't be pressed.</summary>
    private const string UnlitSwitch = "btnbase1_m_wh";

    [Authored("soundType")] public SoundType Type { get; set; }
    [Authored] public Button SwitchButton { get; set; } = null!;

    /// <summary>The caption of a mute switch.</summary>
    [Authored] public Sprite? ButtonTextSprite { get; set; }

    /// <summary>How the names of its captions end.</summary>
    [Authored] public string ButtonName { get; set; } = "";

    public Action<SoundType>? OnClickButton { get; set; }

    [Callable] public void OnClickSwitchButton() => OnClickButton?.Invoke(Type);

    public static SwitchType SwitchTypeOf(float volume) => volume > 0 ? SwitchType.OFF : SwitchType.ON;

    public void UpdateSoundType(float volume)
    {
        var isOn = SwitchTypeOf(volume) == SwitchType.OFF;
        ButtonTextSprite!.SetSpriteName((isOn ? SettingConst.BUTTON_TEXT_OFF : SettingConst.BUTTON_TEXT_ON) + ButtonName);
        SwitchButton.NormalSprite = isOn ? UnlitSwitch : SettingConst.CIRCLE_BUTTON_BASE_ACTIVE;
    }

    public void UpdateSoundTypePlus(float volume) => SwitchButton.SetPressable(volume < 1);
    public void UpdateSoundTypeMinus(float volume) => SwitchButton.SetPressable(volume > 0);
}
