namespace ONYR.AppDebug.Menu;

/// <summary>What the game itself asks of a developer's choices. In a player's program nobody takes another's place.</summary>
public static partial class DeveloperSettings
{
    public const string DummyUserIdKey = "DummyUserId", ForceNoticeDisplayKey = "ForceNoticeDisplay";
    public const string ApiJsonModeKey = "ApiJsonMode", ApiCryptModeKey = "ApiCryptMode";

    /// <summary>Only the developers' program sets it.</summary>
    [PerWorld] public static partial bool IsDeveloperRun { get; set; }

    [PerWorld(-1L)] private static partial long ReadUserId { get; set; }

    /// <summary>The player whom the developer stands in for, or 0. The preference is read once in a run.</summary>
    public static long DummyUserId
    {
        get => !IsDeveloperRun ? 0 : ReadUserId == -1 ? ReadUserId = CustomPlayerPrefs.GetLong(DummyUserIdKey, 0) : ReadUserId;
        set => CustomPlayerPrefs.SetLong(DummyUserIdKey, ReadUserId = value);
    }

    /// <summary>Equal hits do equal damage.</summary>
    [PerWorld] public static partial bool IsDamageSteady { get; set; }

    public static bool IsApiJsonMode => IsDeveloperRun && CustomPlayerPrefs.GetBool(ApiJsonModeKey);
    public static bool IsApiCryptMode => !IsDeveloperRun || CustomPlayerPrefs.GetBool(ApiCryptModeKey, true);

    /// <summary>The home opens its notices by itself. Counts in every run: tests keep them closed.</summary>
    public static bool IsForceNoticeDisplay => CustomPlayerPrefs.GetBool(ForceNoticeDisplayKey, true);
}
