namespace ONYR.Engine;

/// <summary>How many particles fly in a world. Each system counts its own anew in each frame.</summary>
internal sealed class ParticleCount
{
    private long frame;
    private int before, now;

    public bool HasRoom => Math.Max(before, now) < Limits.Particles;

    public void Add(int count)
    {
        if (frame != Clock.Frame) (frame, before, now) = (Clock.Frame, now, 0);
        now += count;
    }
}
