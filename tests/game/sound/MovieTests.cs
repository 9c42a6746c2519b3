/*
 * Checks that a FilmPlayer binds the archives of its films, plays them one after another and gives
 * them up with its object. Create runs the sound system's routine to its end and hands back the
 * player that the callback received. xUnit makes a new instance per test, so each starts with its
 * own SoundWorld.
 */
using System;
using System.Linq;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using Xunit;

namespace ONYR.Tests;

public sealed class MovieTests : IDisposable
{
    private readonly SoundWorld world = new();

    public void Dispose() => world.Dispose();

    private FilmPlayer? Create(string names, SceneObject surface)
    {
        FilmPlayer? player = null;
        world.Game.Run(world.Sound.CreateMoviePlayer(surface, names, made => player = made));
        return player;
    }

    [Fact]
    public void FilmsAreBoundPlayedInOrderAndReleasedWithTheirObject()
    {
        // The archives are copied to the data folder under the plain film names that the player is
        // asked for.
        foreach (var name in new[] { "m1", "m2" })
            System.IO.File.Copy(world.Files.Archive(name + ".cpk", (name + ".film", new Film(0.5f, []).Write())),
                System.IO.Path.Combine(Folders.Current.Data, name + ".cpk"));
        var surface = new SceneObject("Movie");
        var player = Create("m1,m2", surface)!;
        Assert.True(world.Archive.IsBindCPK("m1.cpk") && world.Archive.IsBindCPK("m2.cpk"));
        player.Play();
        // With two films of half a second, 0.8 seconds falls within the second, and 1.1 seconds
        // lies past the end of both.
        world.Game.Seconds(0.8f);
        Assert.Equal(FilmStatus.Playing, player.Status);
        world.Game.Seconds(0.3f);
        Assert.Equal(FilmStatus.PlayEnd, player.Status);
        // A second request for the same surface reuses its player and adds no second binding
        // component.
        Assert.Same(player, Create("m1", surface));
        Assert.Single(surface.GetComponents<MoviePlayerBindCtrl>());
        surface.Destroy();
        world.Game.Frames(2);
        Assert.False(world.Archive.IsBindCPK("m1.cpk"));
        Assert.Contains("Array _movieFileName=m1", world.Game.Messages.Select(m => m.Text));
    }

    /// <summary>
    /// A failed binding still yields a player, and it reaches its end status, so whoever waits for
    /// the film isn't held up.
    /// </summary>
    [Fact]
    public void AFilmWithoutAnArchiveEndsAtOnce()
    {
        world.Game.Expect("Failed to bind");
        var player = Create("none", new SceneObject("Movie"))!;
        player.Play();
        world.Game.Frames();
        Assert.Equal(FilmStatus.PlayEnd, player.Status);
    }
}
