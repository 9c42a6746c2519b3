using System.Numerics;

namespace ONYR.Content.Skeletons.Puppets;

/// <summary>
/// A movement of a human body in space, from which the drawn motions of all directions are made. Points are [forward, up, to the side of
/// the weapon].
/// </summary>
public sealed class PuppetMotion
{
    /// <summary>Everything that moves, with its value while somebody stands at ease.</summary>
    public static readonly IReadOnlyDictionary<string, Vector3> Rest = new Dictionary<string, Vector3>
    {
        ["hip"] = Vector3.Zero,                 // from its place above the feet
        ["turn"] = Vector3.Zero,                // degrees, of the whole body, towards the hand without a weapon
        ["roll"] = Vector3.Zero,                // degrees forward, of the whole body about the hip
        ["lean"] = Vector3.Zero,                // degrees forward
        ["bend"] = Vector3.Zero,                // degrees to the side
        ["twist"] = Vector3.Zero,               // degrees; brings the weapon's shoulder forward
        ["nod"] = Vector3.Zero,                 // degrees forward, of the head
        ["tilt"] = Vector3.Zero,                // degrees, of the head towards the weapon's side
        ["hand"] = new(8, -96, 74),             // from the middle between the shoulders
        ["other"] = new(8, -96, -74),
        ["elbow"] = new(-0.5f, -0.5f, 0.7f),    // the direction to which the elbow points
        ["other_elbow"] = new(-0.5f, -0.5f, -0.7f),
        ["foot"] = Vector3.Zero,                // from its place on the ground
        ["other_foot"] = Vector3.Zero,
        ["heel"] = Vector3.Zero,                // degrees by which it is lifted
        ["other_heel"] = Vector3.Zero,
        ["aim"] = new(0.3f, 1, 0.1f),           // the direction in which the weapon points
        ["slide"] = Vector3.Zero,               // how far the weapon has slid back through the hand
        ["grip"] = Vector3.Zero,                // where on the weapon the other hand lies, and how firmly: 0 to 1
        ["wind"] = Vector3.Zero,                // what blows into hair and cloth, beside their own weight
    };

    public required string Name { get; init; }
    public required float Length { get; init; }
    public bool IsLooping { get; init; }

    /// <summary>The weapon lies in the other hand: bows do.</summary>
    public bool IsLeftHanded { get; init; }
    public Dictionary<string, Channel> Channels { get; } = [];

    /// <summary>What the head and the weapon show, from a time on.</summary>
    public List<(float Time, string Name)> Faces { get; } = [];
    public List<(float Time, string Name)> Weapons { get; } = [];

    /// <summary>The times in which the weapon leaves a trail, and the part of the weapon that does, from the hand.</summary>
    public List<(float From, float To)> Trails { get; } = [];
    public (float From, float To) Edge { get; init; }

    public Vector3 this[string channel, float time] => Channels.TryGetValue(channel, out var known) ? known.At(time) : Rest[channel];
}
