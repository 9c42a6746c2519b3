namespace ONYR.Engine;

/// <summary>One flying spark. Code may change those that live, through <see cref="ParticleSystem.Particles"/>.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>
    /// The colour that it was born with, four bytes as in <see cref="Colour.Packed"/>; what comes over its life is multiplied in.
    /// </summary>
    public uint Colour;
    public float Size;

    /// <summary>Degrees, clockwise.</summary>
    public float Turn;
    public float Spin;
    public float Age;
    public float Life;

    public byte Alpha
    {
        readonly get => (byte)(Colour >> 24);
        set => Colour = Colour & 0xFFFFFF | (uint)value << 24;
    }
}
