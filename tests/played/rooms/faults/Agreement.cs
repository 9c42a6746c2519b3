using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Engine;
using ONYR.Network.Realtime;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>
/// Lays what each member sees over what the host sees. A difference counts when it has outlasted every message that could mend it,
/// while neither side has changed.
/// </summary>
public sealed class Agreement(FaultyRaid raid)
{
    private const double LookEvery = 0.4, Patience = 2, Settling = 3;

    /// <summary>Effects run out on each client by itself, and only while it fights.</summary>
    private const double PatienceWithEffects = 4;

    /// <summary>Seconds for which an attack must have run on the host, and after which it must have begun for a guest.</summary>
    private const double WorthSeeing = 0.9, Lateness = 1.5;

    private readonly Dictionary<(Partner, string), (object? Hosts, object? Own, double Since)> open = [];
    private readonly Dictionary<Partner, double> unsettledAt = [];
    private readonly Dictionary<Partner, AttackLog> attacks = [];
    private readonly Dictionary<Partner, EffectLog> effects = [];
    private readonly Dictionary<Partner, Dictionary<string, object>> views = [];
    private (Partner? Who, double Since) reign;
    private double nextLook;

    /// <summary>Each once, however long it lasts.</summary>
    public HashSet<string> Differences { get; } = [];

    public void Look()
    {
        foreach (var one in raid.Party)
        {
            if (!IsInTouch(one)) unsettledAt[one] = raid.Now;
            else one.Game.World.With(() => LogOf(one).Look(raid.Now));
        }
        if (raid.Now < nextLook) return;
        nextLook = raid.Now + LookEvery;
        var settled = raid.Party.Where(one => raid.Now - unsettledAt.GetValueOrDefault(one) > Settling).ToList();
        if (settled.Find(one => one.Game.Ask(() => RealtimeNetwork.IsMasterClient)) is not { } host)
        {
            open.Clear();
            effects.Clear();
            return;
        }
        foreach (var gone in effects.Keys.Except(settled).ToList()) effects.Remove(gone);
        var hosts = ViewOf(host);
        foreach (var one in raid.Party.Where(one => one != host))
        {
            if (settled.Contains(one))
            {
                Compare(one, hosts, ViewOf(one));
                foreach (var (who, what) in effects[host].MissedBy(effects[one])) Tell(one, who, $"{what} only for the host");
                foreach (var (who, what) in effects[one].MissedBy(effects[host])) Tell(one, who, $"{what} only here");
            }
            else foreach (var gone in open.Keys.Where(key => key.Item1 == one).ToList()) open.Remove(gone);
        }
        CompareAttacks(host, settled);
        foreach (var one in settled.Where(one => one != host)) FindUnshared(one, host);
    }

    /// <summary>The chronicle tells what has changed in it.</summary>
    private Dictionary<string, object> ViewOf(Partner one)
    {
        var (before, now) = (views.GetValueOrDefault(one), one.Game.Ask(FightView.Take));
        foreach (var (name, value) in now)
            if (value is string && !value.Equals(before?.GetValueOrDefault(name))) raid.Note(one, $"sees {name}: {value}");
        if (!effects.TryGetValue(one, out var log)) effects[one] = log = new();
        log.Look(raid.Now, now);
        return views[one] = now;
    }

    private void Compare(Partner one, Dictionary<string, object> hosts, Dictionary<string, object> own)
    {
        var isTogether = FightView.Fits(hosts[FightView.Field], own[FightView.Field]);
        // Who falls as the others go on lies a field behind them until it stands up.
        if (!isTogether && one.Game.Ask(() => Stage.UserPlayerChara is { IsDead: true }))
        {
            open.Remove((one, FightView.Field));
            return;
        }
        // Of what neither sees any more, they agree: it may come back, for one a moment before the other.
        foreach (var key in open.Keys.Where(key => key.Item1 == one).ToList())
            if (!hosts.ContainsKey(key.Item2) && !own.ContainsKey(key.Item2)) open.Remove(key);
        foreach (var name in isTogether ? hosts.Keys.Union(own.Keys) : [FightView.Field])
        {
            var (there, here) = (hosts.GetValueOrDefault(name), own.GetValueOrDefault(name));
            if (FightView.Fits(there, here)) open.Remove((one, name));
            else if (!open.TryGetValue((one, name), out var before) || !IsSame(before.Hosts, there) || !IsSame(before.Own, here))
                open[(one, name)] = (there, here, raid.Now);
            else if (raid.Now - before.Since > (name.EndsWith(FightView.Effects) ? PatienceWithEffects : Patience))
                Tell(one, name, $"{there ?? "nothing"} for the host, {here ?? "nothing"} here");
        }
    }

    /// <summary>A clock runs on while it is wrong.</summary>
    private static bool IsSame(object? before, object? now) => now is int || FightView.Fits(before, now);

    /// <summary>What a host showed as a guest was another's decision, and has been compared with that.</summary>
    private void CompareAttacks(Partner host, List<Partner> settled)
    {
        if (reign.Who != host) reign = (host, raid.Now);
        var over = LogOf(host).All.FindAll(attack => !attack.IsPaired && raid.Now - attack.Began > Lateness + WorthSeeing);
        foreach (var attack in over)
        {
            attack.IsPaired = true;
            if (attack.Lasted < WorthSeeing) continue;
            foreach (var one in settled)
            {
                // Who was out of touch a moment before may have missed the beginning, and a host's word of it may have come late.
                if (one == host || attack.After < InTouchSince(one, host)) continue;
                var (field, since) = LogOf(one).Field;
                if (field != LogOf(host).Field.Index || since > attack.After) continue;
                if (LogOf(one).All.Find(own => !own.IsPaired && (own.Enemy, own.What) == (attack.Enemy, attack.What)
                    && own.Began > attack.After - Lateness && own.Began < attack.Began + Lateness
                    && (!own.HasCrossed || attack.Lasted < Lateness)) is { } found) found.IsPaired = true;
                else Tell(one, $"{attack.What} of enemy {attack.Enemy}",
                    $"ran for {attack.Lasted:0.0} s on the host from {attack.Began:0.0} s on");
            }
        }
    }

    /// <summary>Who plays on what the host has broken off is hit by an attack that isn't there for the others.</summary>
    private void FindUnshared(Partner one, Partner host)
    {
        var (log, hosts) = (LogOf(one), LogOf(host));
        foreach (var own in log.All.FindAll(own => !own.IsPaired && raid.Now - own.Began > 2 * (Lateness + WorthSeeing)))
        {
            own.IsPaired = true;
            if (own.Lasted < Lateness || own.After < InTouchSince(one, host)) continue;
            if (hosts.Field.Index != log.Field.Index || hosts.Field.Since > own.After - Lateness) continue;
            if (!hosts.All.Exists(attack => (attack.Enemy, attack.What) == (own.Enemy, own.What)
                && Math.Abs(attack.Began - own.Began) < Lateness && attack.Lasted > own.Lasted - Lateness))
                Tell(one, $"{own.What} of enemy {own.Enemy}", $"ran for {own.Lasted:0.0} s only here, from {own.Began:0.0} s on");
        }
    }

    private double InTouchSince(Partner one, Partner host) =>
        new[] { unsettledAt.GetValueOrDefault(one), unsettledAt.GetValueOrDefault(host), reign.Since }.Max() + 1;

    private void Tell(Partner one, string name, string what)
    {
        if (Differences.Add($"Player {Array.IndexOf(raid.Party, one)}, {name}: {what}"))
            raid.Note(one, $"differs from the host: {name}: {what}");
    }

    private AttackLog LogOf(Partner one) => attacks.TryGetValue(one, out var log) ? log : attacks[one] = new();

    /// <summary>Not during a cut-in: all holds still then, a moment earlier or later for each.</summary>
    private bool IsInTouch(Partner one) => !raid.All.Server.Rooms.Memory.IsAsleep && one.IsFighting && one.Game.Ask(() => Clock.Scale > 0)
        && !raid.All.Worlds.Frozen.Contains(one.Game.World) && one.Game.Link is { IsStalled: false, IsDeaf: false };
}
