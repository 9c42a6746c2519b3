using System.IO;

namespace ONYR.Engine;

/// <summary>A damaged or hostile file may claim any number of items, and room for them is taken before they are read.</summary>
internal static class ClaimedCounts
{
    /// <summary>The claimed number, unless the rest of the file is shorter: each item takes a byte at least.</summary>
    public static int Count(this BinaryReader reader, int claimed) =>
        claimed >= 0 && claimed <= reader.BaseStream.Length - reader.BaseStream.Position ? claimed
            : throw new InvalidDataException("The file ends before what it announces.");
}
