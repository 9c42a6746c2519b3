using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using ONYR.Content.Art;
using ONYR.Data.Code;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

/// <summary>One thing has one name and one spelling in tables, templates, pages and pictures: 宝玉, ガチャ, 技, 撤退.</summary>
public sealed class WordingTests
{
    /// <summary>
    /// Other names for those things, other spellings, lines that begin with a particle, and a [VALUE without its end.
    /// くじ is also a part of しくじる.
    /// </summary>
    private static readonly Regex OtherNames = new("小判|絵馬|試練|ガチャ札|札ガチャ|金札|(?<![ぁ-ん])くじ(?![ょゅゃ])|スキル|リタイア|控え(?=武|に置|の力)"
        + "|(?<!ここを)タップ|ストア|評定|引き継ぎ|プレゼントに届|召喚|コイン|レア度|模擬|(攻め|守り).上|武具|キャンセル"
        + "|下さい|子供|贈りもの|だれか|すこし|もどる|おわりの|出来ま|初めて|ふえる|(?<=ext: \"?|\\\\n)[をが]"
        + "|\\[[A-Z]{4,}(?![A-Z\\]])");

    [Theory]
    [InlineData("content/master")]
    [InlineData("content/builtin")]
    [InlineData("content/pictures")]
    [InlineData("content/site")]
    [InlineData("src/server/pages")]
    [InlineData("src/content/art")]
    public void NothingIsCalledByAnotherName(string folder) => Assert.Empty(
        from file in SourceText.Files(Repository.Path(folder))
        where Path.GetExtension(file) is ".csv" or ".yaml" or ".html" or ".svg" or ".txt" or ".cs"
        from match in OtherNames.Matches(File.ReadAllText(file))
        select $"{Path.GetFileName(file)}: {match.Value}");

    /// <summary>A hint may be a single sentence without a 。; where sentences follow each other, all have their sign.</summary>
    [Fact]
    public void SentencesThatFollowEachOtherAllEnd() => Assert.Empty(
        from file in SourceText.Files(Repository.Path("content/builtin"), "*.yaml")
        from match in Regex.Matches(File.ReadAllText(file), "(?<=[tT]ext: \")[^\"]+")
        let text = Regex.Replace(match.Value, "\\[[^]]*]", "")
        where Regex.IsMatch(text, "。.*[^。？！）]$") || Regex.IsMatch(text, @"(ます|です|ません|ました)\\n[^？]+$")
        select $"{Path.GetFileName(file)}: {text}");

    /// <summary>What a page quotes without a pause is a button or a place, and not somebody's line.</summary>
    [Fact]
    public void PagesNameButtonsAndPlacesAsTheyAreWritten()
    {
        var written = SourceText.Files(Repository.Path("content/builtin"), "*.yaml")
            .Concat(SourceText.Files(Repository.Path("content/master"), "*.csv"))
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
        const string home = "content/builtin/Home/HomeTopScreen.yaml";
        var said = Regex.Matches(File.ReadAllText(Repository.Path(home)), @"\{ unit: (\d+), lines: \[(.+)\] \}").ToDictionary(
            match => int.Parse(match.Groups[1].Value), match => match.Groups[2].Value.Split(", "));
        // Those with few recordings never come to a third line.
        var wrong = from unit in MasterRow.Table(Repository.Path("content/master"), "unit")
                    let id = unit.Number("unit_id")
                    let count = VoiceCategory.Count(VoiceCategory.FirstCategory.HOME, VoiceCategory.SecondCategory.HOME_TAP,
                        VoiceCategory.IsGeneralCharacter(unit.Number("voice_character_id")))
                    where id == unit.Number("base_unit_id") && said.GetValueOrDefault(id)?.Length != count
                    select $"{id} needs {count} lines";
        var twice = said.Values.SelectMany(lines => lines).CountBy(line => line).Where(line => line.Value > 1)
            .Select(line => $"{line.Key} is said twice");
        var problems = string.Join(", ", wrong.Concat(twice));
        Assert.True(problems.Length == 0, $"{home}: {problems}");
    }
}
