/*
 * Checks the drawn pictures themselves: that portraits differ, that sprite names don't clash
 * within an atlas, that status effects have icons, and that film figures keep clear of the sides.
 * The tests are independent of each other and work on the content folder of the repository.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using ONYR.Battle.Combat;
using ONYR.Config;
using ONYR.Content.Art;
using ONYR.Content.Art.Atlas;
using ONYR.Content.Art.Creatures;
using ONYR.Content.Art.Textures;
using ONYR.Content.Build;
using ONYR.Content.Sound;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class PictureTests
{
    private static readonly string Content = Repository.Path("content");

    [Fact]
    public void NoTwoUnitsLookAlike()
    {
        var catalogue = new Catalogue(Content);
        // An enemy that nobody has drawn yet looks like another one on purpose.
        var borrowed = catalogue.Enemies.Where(enemy => !Bestiary.IsDrawn(enemy.Id)).Select(enemy => $"thumb_chara_{enemy.Id}").ToHashSet();
        // Battle pictures are left out, as are the borrowed ones, which would be reported as equal
        // although they are meant to be.
        var portraits = catalogue.All().Where(picture =>
            picture.Name.StartsWith("thumb_chara_") && !picture.Name.Contains("battle") && !borrowed.Contains(picture.Name));
        // Pictures with the same fingerprint fall into one group, and a group of two or more is
        // reported as "a = b".
        var alike = portraits.GroupBy(picture => new Fingerprint().Add(picture).ToString()).Where(same => same.Count() > 1);
        Assert.Empty(alike.Select(same => string.Join(" = ", same.Select(picture => picture.Name))));
    }

    [Fact]
    public void SpriteNamesAreUniqueInTheirAtlas()
    {
        foreach (var atlas in Atlases.Names)
            Assert.Empty(Atlases.Sprites(atlas, Repository.Path("content/pictures")).GroupBy(sprite => sprite.Name)
                .Where(same => same.Count() > 1).Select(same => same.Key));
    }

    [Fact]
    public void EachStatusEffectHasItsIcon()
    {
        var drawn = Atlases.Sprites("battle_ui", Repository.Path("content/pictures")).Select(sprite => sprite.Name);
        // A state whose icon name is empty has no icon to look for.
        Assert.Empty(Enum.GetValues<StateConsts.CharacterState>().Select(ImageResourceSetting.Battle.GetStateIconName)
            .Where(name => name.Length > 0).Except(drawn));
    }

    /// <summary>Who reaches the side of the picture has lost a claw or a weapon there.</summary>
    [Fact]
    public void NobodyInAFilmIsCutOff()
    {
        // Takes the second word of each line that starts with figure. Empty words are removed, so
        // extra spaces don't shift it.
        var figures = SourceText.Files(Repository.Path("content/archives/movie"), "*.reel").SelectMany(File.ReadLines)
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Where(words => words is ["figure", ..])
            .Select(words => words[1]).Distinct().ToList();
        // Without this, an empty list would pass the check below unseen.
        Assert.NotEmpty(figures);
        var pictures = new FilmPictures(Content);
        Assert.All(figures, figure =>
        {
            using var drawn = pictures.Find("figure", figure).Render(.25f);
            // Only the first and last columns are looked at; a figure may touch the top or bottom.
            Assert.All(Enumerable.Range(0, drawn.Height), y =>
                Assert.Equal((0, 0), (drawn.GetPixel(0, y).Alpha, drawn.GetPixel(drawn.Width - 1, y).Alpha)));
        });
    }
}
