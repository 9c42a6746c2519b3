/*
 * Checks the measuring and line breaking of labels, the marks in their text, the order of widgets
 * in a panel and the moving of a pivot. Each test builds its widgets in a HeadlessWorld of its own
 * and reads the results right after setting a property, without letting a frame pass. Sizes and
 * breaks must therefore be up to date as soon as they are asked for.
 */
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public class WidgetTests
{
    [Fact]
    public void ALabelKnowsItsPrintedSizeInTheCallThatSetsTheText()
    {
        // At size 20 each of these letters is 20 wide and a line is 25 high, so five letters make
        // 100 by 25.
        using var world = new HeadlessWorld();
        var label = world.Make<Label>();
        label.Size = 20;
        label.Text = "鍛錬の確認";
        Assert.Equal(new Vector2(100, 25), label.PrintedSize);
        Assert.Equal((100, 25), (label.Width, label.Height));
        // Marks that only choose a form or a direction take no place.
        label.Text = "鍛\U000E0100錬\u2066の\u034F確認\uFE0F";
        Assert.Equal(new Vector2(100, 25), label.PrintedSize);

        // A width of 60 holds three letters, so the five need two lines of 25.
        label.MostWidth = 60;
        Assert.Equal((60, 50), (label.Width, label.Height));

        // Five letters fit into a width of 50 on one line when each is 10 wide, hence the font
        // size of 10.
        label.Fit = LabelFit.Shrink;
        (label.Width, label.Height) = (50, 25);
        Assert.Equal(10, label.PrintedFontSize);
    }

    /// <summary>
    /// At size 20 a width of 40 holds two full-width letters. "ああ、い" still breaks after the first,
    /// since "、" may not begin a line. A space at a break is dropped, and an empty line is kept. In
    /// longer texts a line may end early at a better place: 280 holds 14 letters, but the greeting
    /// breaks after its comma, at 12.
    /// </summary>
    [Theory]
    [InlineData("「あ」い。", 60, "「あ」|い。")]
    [InlineData("ああ、い", 40, "あ|あ、|い")]
    [InlineData("ab cdef", 50, "ab|cdef")]
    [InlineData("あ\n\nい", 99, "あ||い")]
    [InlineData("いろはにほへと。", 140, "いろはに|ほへと。")]
    [InlineData("おはよう！　今日の品は、これじゃ。", 280, "おはよう！　今日の品は、|これじゃ。")]
    [InlineData("顔を上げたとき、立っている敵は少ない。", 280, "顔を上げたとき、立っている|敵は少ない。")]
    [InlineData("立っている敵は少ないのに、まだいるのか。", 200, "立っている敵は少ない|のに、まだいるのか。")]
    [InlineData("何度倒れても平気です。奥義もどうぞ。", 280, "何度倒れても平気です。|奥義もどうぞ。")]
    [InlineData("みなと話せるようになったぞい。", 280, "みなと話せるように|なったぞい。")]
    [InlineData("追い風に乗って間合いを消し、斬り抜ける。", 320, "追い風に乗って間合いを消し、|斬り抜ける。")]
    public void LinesBreakWhereJapaneseAllowsIt(string text, int width, string lines)
    {
        using var world = new HeadlessWorld();
        var label = world.Make<Label>();
        (label.Size, label.MostWidth, label.Text) = (20, width, text);
        Assert.Equal(lines, label.PrintedText.Replace('\n', '|'));
    }

    /// <summary>Others write names and messages, and a million letters would take a second to lay out.</summary>
    [Fact]
    public void OfATextWithoutEndTheBeginningIsShown()
    {
        using var world = new HeadlessWorld();
        var label = world.Make<Label>();
        label.Text = new('長', 1_000_000);
        // Only this letter is counted, because the printed text also holds the line ends put in by
        // the layout.
        Assert.Equal(10_000, label.PrintedText.Count(letter => letter == '長'));
    }

    [Fact]
    public void MarksColourAndLinkText_ButNotWhatPlayersWrote()
    {
        using var world = new HeadlessWorld();
        var label = world.Make<Label>();
        (label.Size, label.Pivot) = (20, Pivot.TopLeft);
        label.Text = "[ff0000]赤[-]と[url=https://x.example]字[/url]";
        Assert.Equal(60, label.Width);
        // The marks take no width, so the three letters fill 0 to 60 and the linked one 40 to 60.
        // With the pivot at the top left, y runs downwards into the negative: x 50 hits the link
        // and x 30 the letter before it.
        Assert.Equal("https://x.example", label.LinkAt(new Vector3(50, -10, 0)));
        Assert.Null(label.LinkAt(new Vector3(30, -10, 0)));

        // Without marks the brackets and the address are printed as plain letters, so the label
        // grows and the same point has no link.
        label.HasMarks = false;
        Assert.True(label.Width > 300);
        Assert.Null(label.LinkAt(new Vector3(50, -10, 0)));
    }

    [Fact]
    public void PanelsHoldTheWidgetsBelowThemUpToTheNextPanelByDepth()
    {
        using var world = new HeadlessWorld();
        var panel = world.Make<Panel>("Outer");
        var back = Below(panel, "Back", depth: 0);
        var front = Below(panel, "Front", depth: 5);
        var between = Below(panel, "Between", depth: 0);
        var inner = new SceneObject("Inner", panel.SceneObject).AddComponent<Panel>();
        var other = Below(inner, "Other", depth: 1);
        // Widgets of equal depth keep the order in which they were added, and those below the
        // inner panel belong to it alone.
        Assert.Equal([back, between, front], panel.Widgets);
        Assert.Equal([other], inner.Widgets);

        // The list follows later changes: a new depth moves a widget, a new parent brings one
        // over, and an inactive object drops out.
        back.Depth = 9;
        other.SceneObject.SetParent(panel.SceneObject);
        front.SceneObject.SetActive(false);
        Assert.Equal([between, other, back], panel.Widgets);
    }

    [Fact]
    public void ChangingThePivotCanKeepTheRectangleInItsPlace()
    {
        using var world = new HeadlessWorld();
        var widget = world.Make<Widget>();
        (widget.Width, widget.Height) = (100, 40);
        var before = widget.WorldCorners;
        widget.MovePivot(Pivot.TopLeft);
        Assert.Equal(before, widget.WorldCorners);
        // The middle was at zero, so the top left corner lies half the width to the left and half
        // the height up.
        Assert.Equal(new Vector3(-50, 20, 0), widget.Transform.Position);
    }

    private static Widget Below(Component parent, string name, int depth)
    {
        var widget = new SceneObject(name, parent.SceneObject).AddComponent<Widget>();
        widget.Depth = depth;
        return widget;
    }
}
