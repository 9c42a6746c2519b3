using System.Collections.Generic;
using System.Linq;
using ONYR.Libraries.CustomSound;

namespace ONYR.Tests.Rooms;

/// <summary>A fight is full of sounds, of which few play at once. Each warning must be heard, and nearly all other effects.</summary>
public static class Hearing
{
    private const double MostLost = 0.02;

    /// <summary>What these players have missed; nothing when all is well.</summary>
    public static string? Complaint(IEnumerable<Member> party)
    {
        var tallies = party.Select(member => member.Ask(() => OnyrSound.Instance.EffectTally)).ToList();
        var asked = tallies.Sum(tally => tally.Asked);
        var lost = tallies.SelectMany(tally => tally.Lost).ToList();
        return lost.Contains("se_warning") || lost.Count > MostLost * asked
            ? $"Of {asked} effects, these were not heard: " + string.Join(", ", lost.CountBy(name => name)) : null;
    }
}
