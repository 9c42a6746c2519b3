namespace ONYR.Common;

/// <summary>What the ad measurement wants to know of the application.</summary>
public sealed record AdMeasureConfiguration(string AppId, string AppKey, string AppSalt)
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
