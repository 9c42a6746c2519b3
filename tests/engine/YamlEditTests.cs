/*
 * Checks that YamlEdit.Apply turns a YAML text into one that says what is wanted while leaving
 * untouched parts as they were written. Each case compares the whole text, so comments, spacing
 * and quotes count too.
 */
using ONYR.Engine;
using Xunit;

namespace ONYR.Tests;

public sealed class YamlEditTests
{
    /// <summary>The text, what it is to say, and what becomes of it. "|" ends a line.</summary>
    [Theory]
    [InlineData("# top|a:   1 # one|b: \"02\"|", "{ a: 5, b: 02 }", "# top|a:   5 # one|b: \"02\"|")]
    [InlineData("a: 1|# about b|b: 2|c: 3|", "{ a: 1, c: 3 }", "a: 1|c: 3|")]
    [InlineData("a: 1|# about b|b: 2|", "{ b: 2, d: [4] }", "# about b|b: 2|d: [4]|")]
    [InlineData("a: 1|# about b|b: {x: 2}|", "{ a: 1, c: { x: 2 } }", "a: 1|# about b|c: {x: 2}|")]
    [InlineData("a: { y: 1,|  x: [0, 1] }|", "{ a: { x: [[0, 1], [2, 3]], y: 1 } }", "a: { y: 1,|  x: [[0, 1], [2, 3]] }|")]
    [InlineData("l:|  - a: 1 # 朱鬼|    b: 2||  - a: 3|", "{ l: [{ a: 1 }, { a: 3 }, { a: 4 }] }",
        "l:|  - a: 1 # 朱鬼||  - a: 3|  - { a: 4 }|")]
    [InlineData("l:|  - 1|  - 2|m: 0|", "{ l: [], m: 0 }", "l: []|m: 0|")]
    public void OnlyWhatHasChangedIsWrittenAnew(string text, string wanted, string edited)
    {
        // Both kinds of line end are tried, since the edited text must keep the kind it came with.
        foreach (var lineEnd in (string[])["\n", "\r\n"])
        {
            var written = text.Replace("|", lineEnd);
            // "02" keeps its quotes because its value is the same in both readings, though the
            // wanted text has none.
            Assert.Equal(edited.Replace("|", lineEnd),
                YamlEdit.Apply(written, YamlFile.Read(written, "", [])!, YamlFile.Read(wanted, "", [])!));
        }
    }
}
