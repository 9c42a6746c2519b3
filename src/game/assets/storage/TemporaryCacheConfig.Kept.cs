/*
 * Keeps size and lifetime limits for temporary files in a loadable asset, clamping each value when
 * it is assigned.
 */
namespace Plovak.Brova.Client.IO;

/// <summary>How much room temporary files may take, and how long they stay.</summary>
public sealed partial class TemporaryCacheConfig : Asset
{
    public const float MaxAvailableSizeMin = 0.1f;
    public const float MaxAvailableSizeMax = 4;
    public const float MaxAvailableSizeDefault = 1;
    public const int ExpirationDelayMin = 1;
    public const int ExpirationDelayMax = 150;

    private const string Place = "Config/TemporaryCacheConfig";

    /// <summary>In GiB.</summary>
    [Authored]
    public float MaxAvailableSize
    {
        get;
        // The initialiser writes the backing field directly, past this clamp, so the default must
        // itself lie in range.
        set => field = Math.Clamp(value, MaxAvailableSizeMin, MaxAvailableSizeMax);
    } = MaxAvailableSizeDefault;

    /// <summary>In days since the last use.</summary>
    [Authored]
    public int ExpirationDelay { get; set => field = Math.Clamp(value, ExpirationDelayMin, ExpirationDelayMax); } = ExpirationDelayMax;

    /// <summary>
    /// Needs long: the maximum of 4 gives 4294967296, beyond int.
    /// </summary>
    internal long Bytes => (long)(MaxAvailableSize * 1024 * 1024 * 1024);

    public static TemporaryCacheConfig? Create()
    {
        var config = BuiltIn.Load<TemporaryCacheConfig>(Place);
        // A failed load is only logged, so callers must check the result.
        if (!config.Exists()) Debug.LogError("TemporaryCacheConfig is not found. path: " + Place);
        return config;
    }
}
