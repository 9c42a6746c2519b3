using System.Text.Json;
using Plovak.Brova.Client.Caching;
using Plovak.Brova.Client.Caching.Data;
using Plovak.Brova.Client.Security;

namespace Plovak.Brova.Client.Runtime;

/// <summary>Who this device and its player are to the game server. The key and the token live for one run.</summary>
public sealed partial class UserContext
{
    private const string RecordKey = "CachingUserData";

    private byte[] cryptoKey = [];
    private string? oneTimeToken;

    internal static UserContext Instance => World.State<UserContext>();

    internal CachingUserData? CachingUserData { get; private set; } = LoadRecord();

    public static bool IsInstalledUser => Instance.CachingUserData is not null;
    public static bool IsUserIdCreated => Instance.CachingUserData is { UserId: not 0 };

    public static long UserId => Held("UserId").UserId;

    /// <summary>The player's own key, from the last sign-in of this run; empty before it.</summary>
    public static byte[] CryptoKey => Instance.cryptoKey;

    /// <summary>Goes out with every request and is replaced by every answer.</summary>
    public static string? OneTimeToken { get => Instance.oneTimeToken; set => Instance.oneTimeToken = value; }

    /// <summary>Signs up: the server gives this device an account, and the same one again should its answer get lost.</summary>
    public static IEnumerator CreateUserDataAsync(Action<WebApiException>? errorCallback = null)
    {
        var request = DescribeDevice(CreateUUID());
        return AuthApiClient.Signup(request, response =>
        {
            if (response.UserId == 0) throw new InvalidProgramException("UserIdが正しくありません");
            Debug.Log("Signup Completed");
            Instance.SaveCachingUserData(request.Uuid, response.UserId, "");
        }, errorCallback);
    }

    /// <summary>Signs in: the server hands out the key for this run.</summary>
    public static IEnumerator UpdateCryptoKeyAsync(Action<WebApiException>? errorCallback = null)
    {
        if (!IsUserIdCreated) throw new InvalidProgramException("UserId is Not Accessed!!!");
        var request = new SigninApiRequestData { Uuid = Held("UUID").Uuid, DeviceInfo = DeviceInfo.DeviceModel };
        return AuthApiClient.Signin(request, response => Instance.cryptoKey = Convert.FromBase64String(response.ApiToken!), errorCallback);
    }

    public static string CreateUUID()
    {
        if (Instance.CachingUserData is null) Instance.SaveCachingUserData(IdHelper.GenerateGUID(), 0, "");
        return Held("UUID").Uuid;
    }

    /// <summary>Holds the record as it is stored now, or none.</summary>
    public static void Reload() => Instance.CachingUserData = CachingManager.Load<CachingUserData>(RecordKey);

    /// <summary>Kept for the next start; the held record stays as it is.</summary>
    public static void SaveDeviceToken(string deviceToken)
    {
        if (CachingManager.Load<CachingUserData>(RecordKey) is not { } record) return;
        record.DeviceToken = deviceToken;
        CachingManager.Save(RecordKey, record);
    }

    /// <summary>Moves this device to another account. Its key comes with the next sign-in.</summary>
    public static void SaveNewUserId(int userID)
    {
        if (CachingManager.Load<CachingUserData>(RecordKey) is not { } record) return;
        Debug.Log("new id:" + userID);
        Instance.SaveCachingUserData(record.Uuid, userID, record.DeviceToken);
    }

    /// <summary>A record that can't be read would stop every start for good. It is kept under another name and counts as none.</summary>
    private static CachingUserData? LoadRecord()
    {
        try { return CachingManager.Load<CachingUserData>(RecordKey); }
        catch (Exception e) when (e is FormatException or JsonException)
        {
            Debug.LogWarning($"This device's account can't be read, and a new one begins: {e.Message}");
            PreferenceStore.Current.Set(RecordKey + ".damaged", PreferenceStore.Current.Get(RecordKey));
            CachingManager.Remove(RecordKey);
            return null;
        }
    }

    internal void SaveCachingUserData(string uuid, long userId, string deviceToken)
    {
        CachingUserData = new CachingUserData { Uuid = uuid, UserId = userId, DeviceToken = deviceToken };
        CachingManager.Save(RecordKey, CachingUserData);
    }

    private static SignupApiRequestData DescribeDevice(string uuid) => new()
    {
        Uuid = uuid,
        DeviceInfo = DeviceInfo.DeviceModel,
        OsInfo = DeviceInfo.OsInfo,
        StoreType = DeviceInfo.StoreType,
        AppVersion = DeviceInfo.BundleVersion,
    };

    private static CachingUserData Held(string wanted) =>
        Instance.CachingUserData ?? throw new InvalidProgramException($"{wanted} is Not Accessed!!!");
}
