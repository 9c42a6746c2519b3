using System.Buffers.Binary;

namespace ONYR.UI.Utility.Battle;

/// <summary>
/// What an enemy's mind may change about the shots of one attack: more speed, and the stage's spawn points to start from.
/// </summary>
public sealed class OccurObjectAdditionSetting
{
    /// <summary>The bytes in which it travels to other clients.</summary>
    public const int Size = 8;

    private float? authoredSpeed;

    [Authored] public float additionMoveSpeed { get; set; }

    /// <summary>A group of the stage's spawn points; 0 for none.</summary>
    [Authored] public int occurGroupId { get; set; }

    /// <summary>Adds another's speed to the authored one and takes its group. Earlier merges don't add up.</summary>
    public void Set(OccurObjectAdditionSetting? setting)
    {
        authoredSpeed ??= additionMoveSpeed;
        (additionMoveSpeed, occurGroupId) = (authoredSpeed.Value + (setting?.additionMoveSpeed ?? 0), setting?.occurGroupId ?? 0);
    }

    public byte[] Serialize()
    {
        var bytes = new byte[Size];
        BinaryPrimitives.WriteSingleBigEndian(bytes, additionMoveSpeed);
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(4), occurGroupId);
        return bytes;
    }

    /// <summary>None for bytes that are no such setting.</summary>
    public static OccurObjectAdditionSetting? Deserialize(ReadOnlySpan<byte> bytes) =>
        bytes.Length == Size && BinaryPrimitives.ReadSingleBigEndian(bytes) is var speed && float.IsFinite(speed)
            ? new() { additionMoveSpeed = speed, occurGroupId = BinaryPrimitives.ReadInt32BigEndian(bytes[4..]) }
            : null;
}
