using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using ONYR.Content.Art;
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

    /// <summary>What a page quotes without a pause is a button or a place, and not somebody's line.</summary>
    [Fact]
    public void PagesNameButtonsAndPlacesAsTheyAreWritten()
    {
        var written = Directory.EnumerateFiles(Repository.Path("content/builtin"), "*.yaml", SearchOption.AllDirectories)
            .Concat(Directory.EnumerateFiles(Repository.Path("content/master"), "*.csv"))
            .SelectMany(file => Regex.Split(File.ReadAllText(file), "[\\n,{}:\"]")).Select(text => text.Trim()).ToHashSet();
        Assert.Empty(
            from file in Directory.EnumerateFiles(Repository.Path("src/server/pages"), "*.html", SearchOption.AllDirectories)
            from match in Regex.Matches(File.ReadAllText(file), "「([^」。、？！<]+)」")
            where !written.Contains(match.Groups[1].Value)
            select $"{Path.GetFileName(file)}: {match.Value}");
    }

    /// <summary>At home a unit never says what belongs to another of its voice.</summary>
    [Fact]
    public void EveryUnitHasLinesOfItsOwn()
    {
        var home = File.ReadAllText(Repository.Path("content/builtin/Home/HomeTopScreen.yaml"));
        var said = Regex.Matches(home, @"\{ unit: (\d+), lines: \[(.+)\] \}").ToDictionary(
            match => int.Parse(match.Groups[1].Value), match => match.Groups[2].Value.Split(", "));
        Assert.Equal(MasterRow.Table(Repository.Path("content/master"), "unit").Select(row => row.Number("base_unit_id"))
            .Where(id => id > 0)
            .Distinct().Order(), said.Keys.Order());
        Assert.All(said.Values, lines => Assert.Equal(3, lines.Length));
        Assert.Empty(said.Values.SelectMany(lines => lines).GroupBy(line => line).Where(same => same.Count() > 1).Select(same => same.Key));
    }
}
