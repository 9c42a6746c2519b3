/*
 * Plays short films out of an archive and checks the player's status and the geometry it draws.
 * The constructor, which runs before each test, puts a FilmPlayer and a MeshRenderer on one object
 * and binds the archive. Begin queues films, starts them and runs the world until preparing is
 * over; the tests then let time pass and look again.
 */
using System;
using System.Linq;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class FilmTests : IDisposable
{
    private readonly SoundFiles files = new();
    private readonly HeadlessWorld world = new();
    private readonly ArchiveBinder binder = new();
    private readonly FilmPlayer player;
    private readonly MeshRenderer surface;

    public FilmTests()
    {
        player = world.Make<FilmPlayer>();
        surface = player.SceneObject.AddComponent<MeshRenderer>();
        var picture = new TextureData(9, 16).Encode();
        var first = new Film(1, [new("a", new(0.5f, 0.5f, 1), new(0.5f, 1, 1))]) { Sound = "song" };
        var second = new Film(0.5f, [new("a", new(0.5f, 0.5f, 2), new(0.5f, 0.5f, 2)) { FadeIn = 0.2f }, new("missing", new(), new())]);
        // A film whose pictures come late keeps up with the sound; this one outlasts it, however busy the machine is.
        var longer = new Film(9, second.Layers);
        binder.Bind(files.Archive("a.cpk", [("a", picture), ("1.film", first.Write()), ("2.film", second.Write()),
            ("long.film", longer.Write()), ("broken.film", [1]), .. SoundFiles.Sheet("song", ("song", 9))]), out _);
    }

    public void Dispose()
    {
        // The world goes before the files that its player reads from.
        world.Dispose();
        files.Dispose();
    }

    /// <summary>
    /// Even with nothing to play the status has to leave Preparing, or this would wait in vain.
    /// </summary>
    private void Begin(params string[] films)
    {
        foreach (var film in films) player.Append(binder, film);
        player.Play();
        world.Until(() => player.Status != FilmStatus.Preparing, "the pictures");
    }

    [Fact]
    public void FilmsFollowOneAnotherInTheirTimeAndTheLastPictureStays()
    {
        Begin("1.film", "long.film");
        Assert.Equal((FilmStatus.Playing, 4), (player.Status, surface.Geometry.VertexCount));
        world.Seconds(0.5f);
        // Half of the way up: a quarter of the picture is above the frame.
        var corners = surface.Geometry.Vertices.ToArray();
        // The frame reaches from -5 to 5. Halfway, the picture's middle is at 0.75 of it, which is
        // 2.5, so the picture would span -2.5 to 7.5 and is cut at 5.
        Assert.Equal((-2.5f, 5), (corners.Min(c => c.Position.Z), corners.Max(c => c.Position.Z)), new Near());
        Assert.Equal((0, 0.75f), (corners.Min(c => c.Uv.Y), corners.Max(c => c.Uv.Y)), new Near());
        // The picture follows the sound, which a busy machine may hold up.
        world.Until(() => surface.Geometry.VertexCount == 8, "the second film");
        Assert.Equal(FilmStatus.Playing, player.Status);
        world.Until(() => player.Status == FilmStatus.PlayEnd, "the end");
        Assert.Equal(8, surface.Geometry.VertexCount);
        player.SceneObject.SetActive(false);
        Assert.Equal(0, surface.Geometry.VertexCount);
    }

    private sealed class Near : System.Collections.Generic.IEqualityComparer<(float, float)>
    {
        public bool Equals((float, float) a, (float, float) b) =>
            MathF.Abs(a.Item1 - b.Item1) < 0.2f && MathF.Abs(a.Item2 - b.Item2) < 0.2f;
        /// <summary>
        /// Pairs within the tolerance count as equal and so must share a hash; a constant leaves
        /// the decision to Equals.
        /// </summary>
        public int GetHashCode((float, float) pair) => 0;
    }

    [Fact]
    public void WhatCannotBePlayedIsPassedOver()
    {
        Begin("broken.film", "none.film", "2.film", "none.film");
        Assert.Equal(FilmStatus.Playing, player.Status);
        // Of the four films only 2.film takes time, half a second, so this is enough to reach the
        // end.
        world.Seconds(0.6f);
        Assert.Equal(FilmStatus.PlayEnd, player.Status);
        Begin("none.film");
        Assert.Equal(FilmStatus.PlayEnd, player.Status);
        Begin();
        Assert.Equal(FilmStatus.PlayEnd, player.Status);
    }

    [Fact]
    public void AFilmCanBeStoppedAndAnotherBegun()
    {
        Begin("1.film", "2.film");
        player.Stop();
        world.Frames();
        Assert.Equal(FilmStatus.Stopped, player.Status);
        Begin("2.film");
        // Enough for this film alone: had Stop left the earlier 2.film in the queue, the two would
        // take a whole second.
        world.Seconds(0.6f);
        Assert.Equal(FilmStatus.PlayEnd, player.Status);
    }
}
