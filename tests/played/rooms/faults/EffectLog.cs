using System;
using System.Collections.Generic;
using System.Linq;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>
/// Which effects the characters had when, as one member has seen it. Each client lets them run out by itself, so a short one may have come
/// and gone elsewhere a moment earlier or later, but it must have been there.
/// </summary>
public sealed class EffectLog
{
    private const double WorthSeeing = 1, Lateness = 2;

    private sealed record Spell(string Who, string What, double From)
    {
        public double To { get; set; } = From;
    }

    private readonly Dictionary<string, double> inSightSince = [];
    private readonly List<Spell> spells = [];
    private double now;

    public void Look(double time, Dictionary<string, object> view)
    {
        var before = now;
        now = time;
        foreach (var gone in inSightSince.Keys.Where(name => !view.ContainsKey(name)).ToList()) inSightSince.Remove(gone);
        foreach (var (who, effects) in view.Where(each => each.Key.EndsWith(FightView.Effects)))
        {
            inSightSince.TryAdd(who, now);
            foreach (var what in ((string)effects).Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (spells.FindLast(one => (one.Who, one.What, one.To) == (who, what, before)) is { } running) running.To = now;
                else spells.Add(new(who, what, now));
            }
        }
    }

    /// <summary>What has lately ended here, and was never seen there, though its bearer was in sight of both all the time.</summary>
    public IEnumerable<(string Who, string What)> MissedBy(EffectLog other) =>
        from spell in spells
        where spell.To - spell.From >= WorthSeeing && now - spell.To is >= Lateness and < 2 * Lateness
            && HasWatched(spell) && other.HasWatched(spell)
            && !other.spells.Exists(own => (own.Who, own.What) == (spell.Who, spell.What)
                && own.To > spell.From - Lateness && own.From < spell.To + Lateness)
        select (spell.Who, $"{spell.What} from {spell.From:0.0} to {spell.To:0.0}");

    private bool HasWatched(Spell spell) => inSightSince.TryGetValue(spell.Who, out var since) && since < spell.From - Lateness;
}
