using Plovak.Brova.Client.Security;

namespace ONYR.Common;

/// <summary>
/// Sees to it that the device has a login record of its own. The game doesn't sign in with it: that is <see cref="UserContext"/>.
/// </summary>
public sealed class UserLoginProcessor : OnyrProcessorBase
{
    private readonly LoginInfoFile infoFile = new();

    protected override Task CreateProcessTask() => new(Login());

    private IEnumerator Login()
    {
        infoFile.Load();
        if (string.IsNullOrEmpty(infoFile.UUID))
        {
            infoFile.UUID = IdHelper.GenerateUUID();
            infoFile.Save();
            Log("A new id was made.");
        }
        yield return null;
        if (!string.IsNullOrEmpty(infoFile.AccessToken)) yield break;
        // A record may have been stored with no token at all.
        infoFile.AccessToken = "";
        infoFile.Save();
    }

    private static void Log(string text) => Debug.Log("【 Login 】" + text);
}
