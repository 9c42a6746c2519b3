/*
 * Checks that failing output and failing background work don't stop what comes after them. The
 * first test puts FullDisk in place of the console's error stream, sends it lines through the
 * terminal and the log, and waits for a last line before it reads what arrived. The second lets a
 * recurring action throw on each turn.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Text;
using System.Threading;
using ONYR.Engine;
using Xunit;

namespace ONYR.Tests;

/// <summary>What goes wrong beside the game, on threads where it would end the process.</summary>
public sealed class TerminalTests
{
    [Fact]
    public void WhatATerminalDoesntTakeIsLost_TheNextWordsAreSaidWithoutCommandsToIt_AndAnErrorWithoutEndTakesFewLines()
    {
        // Console.Error belongs to the whole process, so the usual writer is kept and put back
        // even when the test fails.
        var (usual, full, log) = (Console.Error, new FullDisk(), new TerminalLog());
        Console.SetError(full);
        try
        {
            // Escape, U+009B, carriage return and the direction override must vanish; the tab
            // stays, and "[2J" remains as harmless text.
            foreach (var line in (string[])["taken", "lost", "taken\u001b[2J\u009b\r\u202e\tagain"]) Terminal.Errors.WriteLine(line);
            // 1000 equal errors, then 4000 different ones.
            for (var i = 0; i < 5000; i++) log.Write(new(LogLevel.Error, i < 1000 ? "taken from a shot" : $"taken from {i}"));
            Terminal.Errors.WriteLine("taken last");
            Assert.True(full.HasTakenLast.Wait(TimeSpan.FromSeconds(30)));
        }
        finally { Console.SetError(usual); }
        Assert.Equal(["taken", "taken[2J\tagain", "Error: taken from a shot", "Error: taken from a shot (2 times)"], full.Lines[..4]);
        // Far fewer lines than the 5000 errors.
        Assert.InRange(full.Lines.Count, 1000, 1050);
    }

    [Fact]
    public void RecurringWorkThatFailsComesAgain()
    {
        using var turns = new CountdownEvent(3);
        using var work = Recurring.Every(TimeSpan.FromMilliseconds(1), () =>
        {
            // Counted before the throw, so three signals mean that work came back after two
            // failures.
            turns.Signal();
            throw new InvalidOperationException("This is meant to fail.");
        });
        Assert.True(turns.Wait(TimeSpan.FromSeconds(30)));
    }

    private sealed class FullDisk : TextWriter
    {
        public readonly ManualResetEventSlim HasTakenLast = new();
        public readonly List<string> Lines = [];

        public override Encoding Encoding => Encoding.UTF8;

        /// <summary>Other tests may say something meanwhile.</summary>
        public override void Write(string? text)
        {
            // Throws before anything is stored, as a full disk would.
            if (text!.StartsWith("lost")) throw new IOException("No space left on device");
            // The last line only sets the event and isn't collected.
            if (text.StartsWith("taken last")) HasTakenLast.Set();
            else if (text.Contains("taken")) Lines.Add(text.TrimEnd());
        }
    }
}
