namespace ONYR.UI.Common.Setting;

/// <summary>What the player chose for fights. Every change is saved at once, and a fight that is under way follows it.</summary>
public static partial class BattleMenuSetting
{
    private const string
        GraphicKey = "ONYR_BATTLE_GRAPHIC",
        CutinKey = "ONYR_BATTLE_GRAPHIC_MYSTERY_CUTIN",
        HandednessKey = "ONYR_BATTLE_HANDEDNESS",
        CameraKey = "ONYR_BATTLE_CAMERA_POSITION";

    /// <summary>Set by a fight for as long as it lasts.</summary>
    [PerWorld] public static partial Action<BattleUIPlacementType>? OnChangeHandedness { get; set; }
    [PerWorld] public static partial Action<float>? OnChangeCameraZoom { get; set; }

    public static SettingConst.GraphicSetting GraphicSetting
    {
        get => (SettingConst.GraphicSetting)CustomPlayerPrefs.GetInt(GraphicKey, (int)SettingConst.GraphicSetting.ALL);
        set
        {
            Save(() => CustomPlayerPrefs.SetInt(GraphicKey, (int)value));
            Setup();
        }
    }

    /// <summary>The picture that shows when the player uses the special move.</summary>
    public static bool IsShowMysteryCutin
    {
        get => CustomPlayerPrefs.GetBool(CutinKey, true);
        set => Save(() => CustomPlayerPrefs.SetBool(CutinKey, value));
    }

    public static BattleUIPlacementType Handedness
    {
        get => (BattleUIPlacementType)CustomPlayerPrefs.GetInt(HandednessKey, (int)BattleUIPlacementType.RIGHT);
        set
        {
            Save(() => CustomPlayerPrefs.SetInt(HandednessKey, (int)value));
            OnChangeHandedness?.Invoke(value);
        }
    }

    /// <summary>The camera's field of view: the smaller, the nearer the fight looks.</summary>
    public static float CameraZoom
    {
        get => CustomPlayerPrefs.GetFloat(CameraKey, SettingConst.CAMERA_POSITION_DEFAULT_VALUE);
        set
        {
            Save(() => CustomPlayerPrefs.SetFloat(CameraKey, value));
            OnChangeCameraZoom?.Invoke(value);
        }
    }

    /// <summary>Puts the saved choice of effects into force. The others are read where they are needed.</summary>
    public static void Setup() => EffectGenerator.IsOtherPlayerLightweight = GraphicSetting == SettingConst.GraphicSetting.SIMPLE;

    private static void Save(Action write)
    {
        write();
        CustomPlayerPrefs.Save();
    }
}
