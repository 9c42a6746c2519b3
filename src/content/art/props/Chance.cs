/*
 * Each helper draws from the caller's Random, so an equal seed and an equal order of calls give
 * equal results.
 */
namespace ONYR.Content.Art.Props;

/// <summary>Scatters things, the same way in every build.</summary>
public static class Chance
{
    public static float Between(this Random dice, float least, float most) => least + (most - least) * dice.NextSingle();

    public static float Around(this Random dice, float reach) => dice.Between(-reach, reach);

    /// <summary>
    /// An empty list throws.
    /// </summary>
    public static T OneOf<T>(this Random dice, params T[] things) => things[dice.Next(things.Length)];
}
