/*
 * Stands in for the game on the client's side of a room. It hands itself to its RoomClient, which
 * calls back with each event, and each call leaves a short line in Heard. Tests then wait for
 * these lines or compare them, so their wording is part of what the tests rely on.
 */
using System;
using System.Collections.Generic;
using ONYR.Rooms;

namespace ONYR.Tests.Rooms;

/// <summary>A client of the room service that writes down what it is told, a short line each.</summary>
internal sealed class Guest : IRoomEvents
{
    /// <summary>A message that is only counted.</summary>
    public const string Mark = "mark";

    public Guest(Func<double> now) => Client = new(this, now);

    public RoomClient Client { get; }
    public IRoomLink Link { get; set; } = null!;
    public List<string> Heard { get; } = [];
    public RealtimeTable? LastPayload { get; private set; }
    public int Marks { get; private set; }
    public List<long> Timestamps { get; } = [];

    /// <summary>Its game hangs: it neither reads nor beats.</summary>
    public bool IsFrozen { get; set; }

    /// <summary>
    /// The line names the player or the reason when there is one, as in "PlayerDisconnected 3".
    /// Other arguments are dropped.
    /// </summary>
    public void Notice(RealtimeNotice notice, object? argument) => Heard.Add(argument switch
    {
        RealtimePlayer player => $"{notice} {player.UserId}",
        RoomRefusal reason => $"{notice} {reason}",
        _ => $"{notice}",
    });

    public void Message(RealtimePlayer sender, long timestamp, string name, RealtimeTable payload)
    {
        // The guest's own messages are left out, so the list holds only the times of what others
        // sent.
        if (!sender.IsLocal) Timestamps.Add(timestamp);
        // Marks leave neither a line nor a payload, so many of them don't crowd out what a test
        // looks for.
        if (name == Mark) Marks++;
        else
        {
            Heard.Add($"{name} from {sender.UserId}");
            LastPayload = payload;
        }
        // Lets a test see what a handler's exception does. It comes last, so the message has
        // already been written down.
        if (name == "poison") throw new InvalidOperationException();
    }

    public void Spawned(RealtimePlayer owner, int number, object? description) => Heard.Add($"spawned {description} of {owner.UserId}");
    public void Streamed(RealtimePlayer owner, int number, object? value) => Heard.Add($"streamed {value}");
    public void Despawned(RealtimePlayer owner, int number) => Heard.Add("despawned");
    public void OwnerGone(RealtimePlayer owner) => Heard.Add($"objects of {owner.UserId} gone");
    public void Unreadable(RealtimePlayer sender, string what) => Heard.Add("unreadable " + what);
    public void Fault(Exception exception) => Heard.Add("fault");
}
