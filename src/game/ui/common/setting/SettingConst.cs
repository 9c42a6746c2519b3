namespace ONYR.UI.Common.Setting;

/// <summary>What the settings panels share.</summary>
public static class SettingConst
{
    /// <summary>How much of other players' effects a fight shows.</summary>
    public enum GraphicSetting { ALL = 0, SIMPLE = 1 }

    public const int CAMERA_POSITION_MAX_COUNT = 5, CAMERA_POSITION_MIN_COUNT = 1;
    public const float CAMERA_POSITION_DEFAULT_VALUE = 45;

    /// <summary>From a position's index to the next one's; from its step, which counts from 1, to the index of the one before.</summary>
    public const int CAMERA_POSITION_ADD_VALUE = 1, CAMERA_POSITION_SUBTRACT_VALUE = 2;

    /// <summary>The fields of view of the five steps, from far to near.</summary>
    public const float CAMERA_POSITION_VALUE_1 = 50, CAMERA_POSITION_VALUE_2 = 47.5f, CAMERA_POSITION_VALUE_3 = 45,
        CAMERA_POSITION_VALUE_4 = 42.5f, CAMERA_POSITION_VALUE_5 = 40;

    /// <summary>Sprites of a button that can be pressed, and of one that can't.</summary>
    public const string CIRCLE_BUTTON_BASE_ACTIVE = "btnbase2_m_yw", CIRCLE_BUTTON_BASE_INACTIVE = "btnbase2_m_g";

    /// <summary>How the sprites begin that offer to turn something on or off.</summary>
    public const string BUTTON_TEXT_ON = "btntxt_on", BUTTON_TEXT_OFF = "btntxt_off";

    internal static void SetPressable(this Button button, bool isPressable)
    {
        button.NormalSprite = isPressable ? CIRCLE_BUTTON_BASE_ACTIVE : CIRCLE_BUTTON_BASE_INACTIVE;
        button.GetComponent<TouchArea>()!.Enabled = isPressable;
    }

    /// <summary>Lights the first marks of a row.</summary>
    internal static void ShowLevel(this Sprite[] marks, float count)
    {
        for (var i = 0; i < marks.Length; i++) marks[i].SceneObject.SetActive(i < count);
    }
}
