using System.Text.Json;
using Plovak.Brova.Client.Security;

namespace ONYR.Common;

/// <summary>A small login record in the player's preferences. Each save encrypts it anew.</summary>
public sealed class LoginInfoFile
{
    private sealed record SaveData(string uuid = "", string accessToken = "");

    private const int SecretLength = 16;
    private const string DataKey = "lifd", AesKey = "lifak", AesIv = "lifav";

    private SaveData saveData = new();

    public string UUID { get => saveData.uuid; set => saveData = saveData with { uuid = value }; }
    public string AccessToken { get => saveData.accessToken; set => saveData = saveData with { accessToken = value }; }

    /// <summary>The record is empty when nothing, or not all of it, was stored.</summary>
    public void Load()
    {
        Clear();
        var (data, key, iv) = (CustomPlayerPrefs.GetString(DataKey), CustomPlayerPrefs.GetString(AesKey),
            CustomPlayerPrefs.GetString(AesIv));
        if (data.Length == 0 || key.Length == 0 || iv.Length == 0) return;
        saveData = JsonSerializer.Deserialize<SaveData>(AesHelper.Decrypt(data, key, iv).TrimEnd('\0')) ?? new();
    }

    /// <summary>It reaches the disk with the next save of the preferences.</summary>
    public void Save()
    {
        var (key, iv) = (PasswordHelper.Generate(SecretLength), PasswordHelper.Generate(SecretLength));
        CustomPlayerPrefs.SetString(DataKey, AesHelper.Encrypt(JsonSerializer.Serialize(saveData), key, iv));
        CustomPlayerPrefs.SetString(AesKey, key);
        CustomPlayerPrefs.SetString(AesIv, iv);
    }

    public void Clear() => saveData = new();
}
