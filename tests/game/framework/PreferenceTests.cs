/*
 * Checks that preferences survive being written to a text file and read again, with damaged
 * entries, failed writes and unfit values among the cases. Most tests work on a PlayerPrefsFile in
 * a temporary folder and create a second one to stand for a restart. The last goes through the
 * static CustomPlayerPrefs. Values reach the disk only with Save, so the order of set, save and
 * open matters.
 */
using System;
using System.IO;
using System.Linq;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class PreferenceTests : IDisposable
{
    /// <summary>
    /// The test class is created anew for each test, so each has its own folder, which Dispose
    /// deletes.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("prefs").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private string FilePath => Path.Combine(folder, "Prefs.txt");

    private PlayerPrefsFile Open() => new("/Prefs.txt", folder);

    [Fact]
    public void ValuesSurviveARestart()
    {
        using var world = new HeadlessWorld();
        // Used as both key and value. They contain the signs that separate parts and entries, and
        // backslashes next to them, so escaping has to work in both places.
        var texts = new[] { "", " ", ":", ";", " : ", " ; ", "\\:", "\\;", "a\\", "設定" };
        var before = Open();
        foreach (var text in texts) before.SetString(text, text);
        before.SetInt("int", -7);
        before.SetLong("long", 1L << 40);
        before.SetFloat("float", 0.1f);
        before.SetFloat("long float", 1.23456789f);
        before.SetBool("bool", true);
        before.Save();

        var after = Open();
        Assert.Equal(texts, texts.Select(text => after.GetString(text, "lost")));
        // A float keeps seven significant digits: 1.23456789 comes back as 1.234568.
        Assert.Equal((-7, 1L << 40, 0.1f, 1.234568f, true),
            (after.GetInt("int"), after.GetLong("long"), after.GetFloat("float"), after.GetFloat("long float"), after.GetBool("bool")));
        // The type is stored with the value, and an int isn't widened to long.
        Assert.Throws<InvalidCastException>(() => after.GetLong("int"));

        after.DeleteAll();
        after.Save();
        Assert.Equal(Environment.NewLine, File.ReadAllText(FilePath));
    }

    [Fact]
    public void DamagedEntriesAreLeftOut()
    {
        using var world = new HeadlessWorld();
        // The byte order mark is skipped, the first a wins over the second, and TRUE is read in
        // spite of its case and the extra blank. Left out are b with two parts, c with no number,
        // d with an unsupported type, and f on the second line.
        File.WriteAllText(FilePath,
            "\uFEFFa : 1 : System.Int32 ; b : 2 ; c : x : System.Int32 ; d : 4 : System.Half ; "
            + "a : 9 : System.Int32 ; e :  TRUE : System.Boolean\nf : 6 : System.Int32");
        world.Expect("サポートしていない型です。: System.Half");
        var prefs = Open();
        Assert.Equal((1, true), (prefs.GetInt("a"), prefs.GetBool("e")));
        Assert.DoesNotContain(true, new[] { "b", "c", "d", "f" }.Select(prefs.HasKey));
        Assert.Contains("パラメーター長が不正です。2 elements", world.Messages.Select(m => m.Text));
    }

    /// <summary>A reader that has the old file open keeps it whole: the new one takes its place.</summary>
    [Fact]
    public void TheFileIsReplaced_AndAFailureIsTriedAgain()
    {
        using var world = new HeadlessWorld();
        var prefs = Open();
        prefs.SetString("login", "secret");
        prefs.Save();
        using (var reader = new StreamReader(FilePath))
        {
            prefs.SetString("login", "new");
            prefs.Save();
            // The reader was opened before the second save and still sees the old text.
            Assert.StartsWith("login : secret", reader.ReadToEnd());
        }

        // A folder with this name blocks the file that is written first, so the save fails before
        // the old content is touched.
        Directory.CreateDirectory(FilePath + ".new");
        prefs.SetString("login", "newest");
        prefs.Save();
        Assert.Equal("PlayerPrefsファイルの書き込みに失敗しました。 [ /Prefs.txt ].", world.Messages.Single().Text);
        Assert.Equal("new", Open().GetString("login"));
        Directory.Delete(FilePath + ".new");
        // Nothing was set again, so the failed save must have kept its change pending.
        prefs.Save();
        Assert.Equal("newest", Open().GetString("login"));
    }

    [Fact]
    public void ATextThatWouldBreakTheLineIsRefused()
    {
        using var world = new HeadlessWorld();
        world.Expect("can't be kept");
        CustomPlayerPrefs.SetString("name", "one");
        // A line break would cut the entry, as only the first line of the file is read; the value
        // before it stays.
        CustomPlayerPrefs.SetString("name", "one\ntwo");
        CustomPlayerPrefs.Save();
        CustomPlayerPrefs.Setup();
        Assert.Equal("one", CustomPlayerPrefs.GetString("name"));
    }
}
