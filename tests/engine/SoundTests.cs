/*
 * Plays generated tones through the engine's sound state in a headless world and checks statuses,
 * archive lookup and the samples that come out. A sheet is packed into an archive, bound through
 * the binder and registered by name; a source then refers to it by sheet and cue name. Source does
 * this for the timing tests, while Hear packs a recording of its own and collects the output.
 * Status changes mostly need a frame, so the tests step the world between a call and its check.
 */
using System;
using System.IO;
using System.Linq;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so bindings, sheets and files don't carry
    /// over from one case to the next.
    /// </summary>
    private readonly SoundFiles files = new();
    private readonly HeadlessWorld world = new();
    private readonly ArchiveBinder binder = new();

    public void Dispose()
    {
        world.Dispose();
        files.Dispose();
    }

    private SoundSource Source(string cue)
    {
        // A second call within one test reuses the sheet. An unknown cue name is accepted here and
        // shows up as an error after Play.
        if (World.State<Sounds>().FindSheet("sheet") is null)
        {
            binder.Bind(files.Archive("a.cpk", SoundFiles.Sheet("tones", ("short", 0.5f), ("long", 5))), out _);
            World.State<Sounds>().AddSheet("sheet", binder, "tones.cue", "tones.wave");
        }
        var source = world.Make<SoundSource>();
        (source.CueSheet, source.CueName) = ("sheet", cue);
        return source;
    }

    [Fact]
    public void ACueTakesItsRealTimeInSilence()
    {
        var source = Source("short");
        source.Play();
        Assert.Equal(SoundStatus.Preparing, source.Status);
        world.Frames();
        Assert.Equal(SoundStatus.Playing, source.Status);
        // The short tone lasts 0.5 s: at 0.4 s it still plays, and the next 0.1 s ends it.
        world.Seconds(0.4f);
        Assert.Equal(SoundStatus.Playing, source.Status);
        world.Seconds(0.1f);
        Assert.Equal(SoundStatus.PlayEnded, source.Status);
    }

    [Theory]
    [InlineData("short", 0, SoundStatus.Preparing)]
    [InlineData("long", 5, SoundStatus.Playing)]
    [InlineData("short", 60, SoundStatus.PlayEnded)]
    [InlineData("unknown", 5, SoundStatus.Error)]
    public void AStopAlwaysReachesStopped(string cue, int frames, SoundStatus before)
    {
        var source = Source(cue);
        source.Play();
        world.Frames(frames);
        Assert.Equal(before, source.Status);
        // Stopping must lead to Stopped from each of the four states, ended and failed ones
        // included. The source must then be playable again, with a known cue for the row that
        // began with an unknown one.
        source.Stop();
        world.Frames();
        Assert.Equal(SoundStatus.Stopped, source.Status);
        source.CueName = "short";
        source.Play();
        world.Frames();
        Assert.Equal(SoundStatus.Playing, source.Status);
    }

    [Fact]
    public void ARepeatingSourcePlaysOnAndADisabledOneStops()
    {
        var source = Source("short");
        source.Loops = true;
        source.Play();
        // 2.2 s is more than four passes of the 0.5 s tone.
        world.Seconds(2.2f);
        Assert.Equal(SoundStatus.Playing, source.Status);
        source.SceneObject.SetActive(false);
        world.Frames();
        Assert.Equal(SoundStatus.Stopped, source.Status);
    }

    [Fact]
    public void TheArchiveBoundLastIsSearchedFirstAndMayBeReplacedOnDisk()
    {
        var path = files.Archive("one.cpk", ("list", [1]), ("own", [9]));
        var first = binder.Bind(path, out _);
        files.Archive("one.cpk", ("list", [2]));
        // The file on disk already holds [2], but the earlier binding still answers with what it
        // held when bound.
        Assert.Equal([1], binder.Load("list"));
        var second = binder.Bind(path, out _);
        Assert.Equal([2], binder.Load("list"));
        // The newer archive has no "own", so the search falls through to the older one.
        Assert.Equal([9], binder.Load("own"));
        binder.Unbind(second);
        Assert.Equal([1], binder.Load("list"));
        Assert.True(binder.IsBound(first) && !binder.IsBound(second));

        File.WriteAllText(Path.Combine(files.Folder, "broken.cpk"), "no archive");
        Assert.Equal(0u, binder.Bind(Path.Combine(files.Folder, "broken.cpk"), out var error));
        Assert.NotEmpty(error);
    }

    [Fact]
    public void ASheetFollowsItsArchive()
    {
        var source = Source("short");
        // The sheet keeps its name but loses its data, so Play fails at once, without a frame.
        // Binding another archive with the same entry names brings it back with that archive's
        // cues.
        binder.UnbindAll();
        source.Play();
        Assert.Equal(SoundStatus.Error, source.Status);
        binder.Bind(files.Archive("b.cpk", SoundFiles.Sheet("tones", ("other", 1))), out _);
        Assert.Equal(["other"], World.State<Sounds>().FindSheet("sheet")!.Cues.Select(cue => cue.Name));
    }

    /// <summary>Plays one recording and hears it in blocks of 10 ms, as a device does.</summary>
    private float[] Hear(float[] samples, int length, (int, int) loop = default, Action<SoundSource, int>? atBlock = null)
    {
        var writer = new CueSheetWriter();
        writer.Add("tone", SoundCodec.Encode(samples, 1, 64000), 1, samples.Length, loop);
        binder.Bind(files.Archive("tone.cpk", ("tone.cue", writer.CueFile), ("tone.wave", writer.WaveFile)), out _);
        var sounds = World.State<Sounds>();
        sounds.AddSheet("tone", binder, "tone.cue", "tone.wave");
        sounds.Hear([]);
        var source = world.Make<SoundSource>();
        (source.CueSheet, source.CueName) = ("tone", "tone");
        source.Play();
        // Two values per sample, left and right interleaved; the return value keeps the even ones.
        // A block of 960 values is thus 480 samples, and the last block may be shorter.
        var heard = new float[length * 2];
        for (var at = 0; at < heard.Length; at += 960)
        {
            // The position is told in samples and moves in steps of 480, so a handler that waits
            // for an exact position must name a multiple of 480.
            atBlock?.Invoke(source, at / 2);
            world.Frames();
            sounds.Hear(heard.AsSpan(at, Math.Min(960, heard.Length - at)));
        }
        return [.. heard.Where((_, i) => i % 2 == 0)];
    }

    [Fact]
    public void WhatIsHeardIsWhatWasPackedAndLoopsWithoutAJump()
    {
        // 480 Hz: 100 samples a period, so that the tone meets itself at the loop.
        var tone = SoundFiles.Tone(1, 480);
        // Both loop numbers are multiples of 100, so a jump keeps the phase and sample 70050 is
        // still compared with tone[50].
        var heard = Hear(tone, 100000, loop: (10000, 40000));
        var worst = heard.Select((sample, i) => MathF.Abs(sample - tone[i % 100])).Max();
        Assert.InRange(worst, 0, 0.05f);
    }

    [Fact]
    public void VolumeChangesAndStopsMakeNoClick()
    {
        var heard = Hear(SoundFiles.Tone(1), 20000, atBlock: (source, at) =>
        {
            if (at == 4800) source.Volume = 0.1f;
            if (at == 9600) source.Stop();
        });
        var steepest = heard.Zip(heard.Skip(1), (a, b) => MathF.Abs(a - b)).Max();
        // A sine of amplitude 0.5 at 440 Hz rises by at most about 0.029 per sample; with a fifth
        // on top, a larger step between neighbours counts as a click.
        Assert.InRange(steepest, 0, 0.5f * MathF.Tau * 440 / Cue.Rate * 1.2f);
        // The range lies between the volume change at 4800 and the stop at 9600, leaving 1200
        // samples for the change. 0.5 times 0.1 gives a peak near 0.05.
        Assert.InRange(heard[6000..9000].Max(), 0.04f, 0.06f);
        Assert.All(heard[10600..], sample => Assert.Equal(0, sample));
    }
}
