using SkiaSharp;

namespace ONYR.Content.Art.Creatures;

/// <summary>A piece of a creature, drawn in the creature's own coordinates; it turns about its pivot.</summary>
/// <param name="Parent">The part that it hangs on; null for the trunk.</param>
/// <param name="Back">How it looks from behind; none for what looks the same.</param>
public sealed record CreaturePart(string Name, string? Parent, SKPoint Pivot, Action<Ink> Draw, Action<Ink>? Back = null);

/// <summary>An enemy that is no human. It looks to the right; the ground below it is the origin.</summary>
/// <param name="Name">By which its movements are found: see <c>CreatureModel</c>.</param>
/// <param name="Height">From the ground to its top.</param>
/// <param name="Face">The middle of what a portrait shows, and half its width.</param>
public sealed record Creature(string Name, float Height, (float X, float Y, float Reach) Face, IReadOnlyList<CreaturePart> Parts)
{
    public void Draw(Ink ink)
    {
        foreach (var part in Parts) part.Draw(ink);
    }
}
