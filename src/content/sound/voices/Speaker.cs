namespace ONYR.Content.Sound;

/// <summary>What makes one voice different from another.</summary>
internal sealed record Speaker
{
    /// <summary>Hertz of the relaxed voice.</summary>
    public float Pitch { get; init; } = 130;

    /// <summary>How small the head is: 1 for a man, more for women and children.</summary>
    public float Size { get; init; } = 1;

    /// <summary>Beats a second.</summary>
    public float Speed { get; init; } = 7.5f;

    /// <summary>How far the voice moves up and down.</summary>
    public float Melody { get; init; } = 1;
    public float Breath { get; init; } = 0.06f;
    public float Roughness { get; init; }
    public int Seed { get; init; }
}
