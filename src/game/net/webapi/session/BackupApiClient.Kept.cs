using Plovak.Brova.Client.Network.WebAPI.Base;

namespace Plovak.Brova.Client.Network.WebAPI.Client;

/// <summary>Makes no calls; the page that secures an account is opened with its headers.</summary>
public sealed class BackupApiClient : GameApiClient<BackupApiClient>
{
    public override string ControllerName => "backup";
}
