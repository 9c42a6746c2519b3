namespace Plovak.Brova.Client.Caching.Data;

/// <summary>The identity of this installation.</summary>
public sealed class CachingUserData : ICachingData
{
    /// <summary>0 until the server has assigned one.</summary>
    public long UserId { get; set; }

    /// <summary>32 hexadecimal digits, made once.</summary>
    public string Uuid { get; set; } = "";
    public string DeviceToken { get; set; } = "";
}
