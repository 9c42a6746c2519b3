using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

/// <summary>One thing has one name in tables, templates, pages and pictures: 宝玉, ガチャ, チケット, 刻印, チャレンジ.</summary>
public sealed class WordingTests
{
    /// <summary>Other names for those things. くじ is also a part of harmless words, such as しくじる.</summary>
    private static readonly Regex OtherNames = new("小判|絵馬|試練|ガチャ札|札ガチャ|金札|(?<![ぁ-ん])くじ(?![ょゅゃ])");

    [Theory]
    [InlineData("content/master")]
    [InlineData("content/builtin")]
    [InlineData("content/pictures")]
    [InlineData("content/site")]
    [InlineData("src/server/pages")]
    [InlineData("src/content/art")]
    public void NothingIsCalledByAnotherName(string folder) => Assert.Empty(
        from file in Directory.EnumerateFiles(Repository.Path(folder), "*", SearchOption.AllDirectories)
        where Path.GetExtension(file) is ".csv" or ".yaml" or ".html" or ".svg" or ".txt" or ".cs"
        from match in OtherNames.Matches(File.ReadAllText(file))
        select $"{Path.GetFileName(file)}: {match.Value}");
}
