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
    public bool IsDebug { get; init; }
}

/// <summary>
/// The ad measurement's side on the device, and the device's advertising id. A computer has neither: nothing is measured, and the
/// answers come at once.
/// </summary>
public class AdMeasureService
{
    private const string InstallIdKey = "AdMeasureInstallId";

    public static AdMeasureService Current => World.State<AdMeasureService>();

    public virtual void Activate(AdMeasureConfiguration configuration) { }
    public virtual void TrackInstall() { }
    public virtual void TrackStart() { }
    public virtual void TrackEvent(string name, int pointId) { }

    /// <summary>Tells one installation from another.</summary>
    public virtual string UniqueId
    {
        get
        {
            var store = PreferenceStore.Current;
            if (!store.Has(InstallIdKey)) store.Set(InstallIdKey, Plovak.Brova.Client.Security.IdHelper.GenerateUUID());
            return store.Get(InstallIdKey);
        }
    }

    /// <summary>Hands over the advertising id and whether the player lets it be used. False when the device won't answer.</summary>
    public virtual bool RequestAdvertisingId(Action<string, bool> received)
    {
        received("", false);
        return true;
    }
}
