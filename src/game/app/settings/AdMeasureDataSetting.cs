namespace ONYR.Config;

/// <summary>How the ad measurement knows this installation.</summary>
public static partial class AdMeasureDataSetting
{
    /// <summary>None until the start-up has asked for it.</summary>
    [PerWorld] public static partial string? InstallId { get; private set; }

    public static void UpdateInstallId(string installIdString) => InstallId = installIdString;
}
