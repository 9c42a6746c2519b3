using System.Text;
using System.Text.Json;

namespace Plovak.Brova.Client.Caching;

/// <summary>Marks a record that may be kept in the preference store.</summary>
public interface ICachingData;

/// <summary>Keeps small records in the engine's preference store.</summary>
public static class CachingManager
{
    private static readonly JsonSerializerOptions options = new() { IncludeFields = true };

    /// <summary>Written to disk at once: a record that the server knows must survive a crash.</summary>
    public static bool Save(string prefKey, ICachingData record)
    {
        var text = Convert.ToBase64String(JsonSerializer.SerializeToUtf8Bytes(record, record.GetType(), options));
        try
        {
            PreferenceStore.Current.Set(prefKey, text);
            PreferenceStore.Current.Save();
            return true;
        }
        catch (Exception e)
        {
            Debug.LogWarning("CachingManagerError: " + e.Message);
            return false;
        }
    }

    public static T? Load<T>(string prefKey) where T : class, ICachingData =>
        PreferenceStore.Current.Has(prefKey)
            ? JsonSerializer.Deserialize<T>(
                Encoding.UTF8.GetString(Convert.FromBase64String(PreferenceStore.Current.Get(prefKey))), options)
            : null;

    public static void Remove(string prefKey) => PreferenceStore.Current.Delete(prefKey);
}
