namespace ONYR.UI.Common.Const;

/// <summary>What many screens share.</summary>
public static partial class CommonUIConst
{
    public const int MIN_PAGE_NUM = 1;

    /// <summary>Seconds that a finger must rest on a button to hold it.</summary>
    public const float DEFAULT_HOLD_PRESS_TIME = 0.25f;

    /// <summary>Seconds in which the end of a film is covered.</summary>
    public const float FADE_DEFAULT_VALUE = 0.2f;

    /// <summary>The built-in folder of settings that many components share. Each is called like its class.</summary>
    public const string PARAMETER_RESOURCE_DIRECTORY_PATH = "UIParameters";

    /// <summary>The shared settings, or plain ones where there are none.</summary>
    internal static T LoadParameter<T>() where T : Asset, new() =>
        BuiltIn.Load<T>($"{PARAMETER_RESOURCE_DIRECTORY_PATH}/{typeof(T).Name}") is T found ? found : new();
}
