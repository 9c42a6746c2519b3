using System.Collections.Generic;
using System.Linq;
using ONYR.Content.Art;
using ONYR.Content.Art.Atlas;
using ONYR.Content.Art.Textures;
using ONYR.Content.Build;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class PictureTests
{
    private static readonly string Content = Repository.Path("content");

    [Fact]
    public void NoTwoUnitsLookAlike()
    {
        var portraits = new Catalogue(Content).All()
            .Where(picture => picture.Name.StartsWith("thumb_chara_") && !picture.Name.Contains("battle"));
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
}
