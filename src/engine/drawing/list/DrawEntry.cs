namespace ONYR.Engine;

/// <summary>A renderer at its place in the picture of one camera, with what was true when its vertices were taken.</summary>
internal struct DrawEntry : IComparable<DrawEntry>
{
    private readonly ulong coarse;
    private readonly ulong fine;

    public readonly Renderer Renderer;
    public int FirstVertex;
    public int FirstIndex;
    public int GeometryVersion;
    public int PlaceVersion;

    /// <summary>Sorted by queue, then sorting order, then distance with the far ones first, then hierarchy.</summary>
    public DrawEntry(Renderer renderer, float distance)
    {
        Renderer = renderer;
        coarse = (ulong)Ordered(renderer.Queue) << 32 | Ordered(renderer.SortingOrder);
        fine = (ulong)~Ordered(BitConverter.SingleToInt32Bits(Math.Max(0, distance))) << 32 | (uint)renderer.Order;
    }

    private static uint Ordered(int value) => (uint)value ^ 0x80000000;

    public readonly int CompareTo(DrawEntry other)
    {
        var order = coarse.CompareTo(other.coarse);
        return order != 0 ? order : fine.CompareTo(other.fine);
    }

    public readonly bool IsSameAs(in DrawEntry other) =>
        ReferenceEquals(Renderer, other.Renderer) && FirstVertex == other.FirstVertex && FirstIndex == other.FirstIndex
        && GeometryVersion == other.GeometryVersion && PlaceVersion == other.PlaceVersion;
}
