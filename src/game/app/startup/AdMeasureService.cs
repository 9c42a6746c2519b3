namespace ONYR.Common;

/// <summary>How the ad measurement knows the build for one kind of phone. Each has an id and two secrets of its own.</summary>
public sealed record AdMeasureApplication(string Id, string Key, string Salt)
{
    /// <summary>From the settings, which are empty where nothing is measured.</summary>
    internal static AdMeasureApplication For(string phone) => new(Read(phone, "ID"), Read(phone, "KEY"), Read(phone, "SALT"));

    private static string Read(string phone, string part) => Setting.Get($"ONYR_AD_MEASURE_{phone}_APP_{part}", "");
}

/// <summary>What the ad measurement wants to know of the application.</summary>
public sealed record AdMeasureConfiguration(AdMeasureApplication Ios, AdMeasureApplication Android)
{
    /// <summary>For developers of the measurement; the game leaves it off.</summary>
    public bool IsDebug { get; init; }
}

/// <summary>The ad measurement's side on the device, and the device's advertising id. A computer has neither.</summary>
public sealed class AdMeasureService
{
    private const string InstallIdKey = "AdMeasureInstallId", Service = "AdMeasure";

    public static AdMeasureService Current => World.State<AdMeasureService>();

    /// <summary>Tells one installation from another.</summary>
    public string UniqueId
    {
        get
        {
            var store = PreferenceStore.Current;
            if (!store.Has(InstallIdKey)) store.Set(InstallIdKey, Plovak.Brova.Client.Security.IdHelper.GenerateUUID());
            return store.Get(InstallIdKey);
        }
    }

    public void Activate(AdMeasureConfiguration configuration) => Ask("activate", configuration);
    public void TrackInstall() => Ask("trackInstall");
    public void TrackStart() => Ask("trackStart");
    public void TrackEvent(string name, int pointId) => Ask("trackEvent", name, pointId);

    /// <summary>
    /// Hands over the advertising id and whether the player lets it be used. A phone may decline the question, with false; a computer
    /// answers at once.
    /// </summary>
    public bool RequestAdvertisingId(Action<string, bool> received)
    {
        received(Ask("getAdvertisingId") as string ?? "", Ask("isTrackingEnabled") is true);
        return true;
    }

    private static object? Ask(string method, params object?[] arguments) =>
        DeviceServices.Current.CallStatic(Service, method, arguments);
}
