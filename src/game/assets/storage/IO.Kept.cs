namespace Plovak.Brova.Client.IO;

public partial class TemporaryCacheConfig
{
    /// <summary>Where people write it.</summary>
    public static string ConfigPath => $"content/builtin/{Place}.yaml";
}
