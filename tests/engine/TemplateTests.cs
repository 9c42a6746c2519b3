/*
 * Turns YAML text into scene objects and checks both the result and the problems reported on the
 * way. Load runs the whole path: the text is read into nodes, the expander merges in the templates
 * it uses, and the builder makes objects and fills component fields. The three steps share one
 * problem list, so a test can look at the outcome and the complaints together. The nested
 * components exist to offer one field of each kind the builder must fill.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class TemplateTests
{
    /// <summary>
    /// Written by name in any template, as in "framed"; a bare number such as 7 is reported as a
    /// problem.
    /// </summary>
    public enum Look { Plain, Framed }

    /// <summary>
    /// Lets a template write "layer: Menu" for layer 8, beside plain numbers such as "layer: 3".
    /// </summary>
    [LayerNames]
    public enum TestLayer { Menu = 8 }

    /// <summary>
    /// Assets are looked up by type and name through the function given to the builder in Load,
    /// which knows just "crest".
    /// </summary>
    public sealed class Picture : Asset
    {
        [Authored] public float Speed { get; set; }
    }

    public class Caption : Component
    {
        [Authored] public string Text { get; set; } = "";
        /// <summary>
        /// The default differs from the 28 in the Button template, so a test can tell whether the
        /// template's value arrived.
        /// </summary>
        [Authored] public int Size { get; set; } = 22;
        [Authored] public Colour Colour { get; set; }
        [Authored] public Look Look { get; set; }
        [Authored] public Picture? Picture { get; set; }
    }

    public sealed class Knob : Component
    {
        /// <summary>
        /// Pressed takes calls whose argument stands in the file, while Turned hands its own number
        /// to the method it calls.
        /// </summary>
        [Authored] public Signal Pressed { get; set; } = new();
        [Authored] public Signal<int> Turned { get; set; } = new();
    }

    /// <summary>
    /// Templates name this base class although the object carries a WindowBoard, so a lookup has to
    /// accept derived components. The callable methods are private and are still found by their
    /// attribute.
    /// </summary>
    public abstract class Board : Component
    {
        public string Heard { get; private set; } = "";

        [Callable] private void Ok() => Heard += "ok ";
        [Callable] private void Choose(int tab) => Heard += $"{tab} ";
    }

    public sealed class WindowBoard : Board
    {
        /// <summary>
        /// A plain class, not a component: each mapping in the list becomes one Row, and an empty
        /// mapping leaves the defaults.
        /// </summary>
        public sealed class Row
        {
            [Authored] public Caption? Label { get; set; }
            [Authored] public float[] Widths { get; set; } = [];
        }

        /// <summary>
        /// Not nullable, so leaving it out is reported as a problem; the nullable references may
        /// stay empty.
        /// </summary>
        [Authored] public Caption Title { get; set; } = null!;
        [Authored] public List<Row> Rows { get; set; } = [];
        [Authored] public SceneObject? RowTemplate { get; set; }
        [Authored] public Vector2 Room { get; set; }
    }

    /// <summary>
    /// Templates that others can use by name. Window uses Button twice, once as a child with
    /// overrides and once as a field value, and Loop uses itself to provoke the check for cycles.
    /// In "set", a slash leads to a child and a dot to a component's field.
    /// </summary>
    private static readonly Dictionary<string, string> files = new()
    {
        ["Button"] = """
            object: Button
            components: { Knob: {} }
            children:
              - object: Face
                components: { Caption: { text: "?", size: 28 } }
            """,
        ["Window"] = """
            object: Window
            layer: Menu
            components:
              WindowBoard:
                title: Frame/Title
                room: [560, 420]
                rows: [ { label: Frame/Title, widths: [1, 2.5] }, {} ]
                rowTemplate: { use: Button, object: Row }
            children:
              - object: Frame
                at: [0, 170]
                turn: 90
                children:
                  - object: Title
                    layer: 3
                    active: false
                    components: { Caption: { colour: night 50%, look: framed, picture: crest } }
                  - use: Button
                    object: Ok
                    set: { Face/Caption.text: "OK", Knob.pressed: [ Board.Ok, WindowBoard.Choose(3) ], Knob.turned: ../../Board.Choose,
                           Face/at: [1, 2] }
                    components: { Caption: { text: own } }
            """,
        ["Loop"] = "use: Loop",
    };

    private static (SceneObject Root, ContentProblems Problems) Load(string text)
    {
        var problems = new ContentProblems();
        // Null for an unknown name is what leads to the "no template" problem.
        Node? Find(string name) => files.TryGetValue(name, out var known) ? YamlFile.Read(known, name + ".yaml", problems) : null;
        // Text that can't be read gives no node; an empty one takes its place so that expanding
        // and building still run and the problems can be returned.
        var tree = new TemplateExpander(Find, problems)
            .Expand(YamlFile.Read(text, "test.yaml", problems) ?? new Node("", 0) { Entries = [] });
        var builder = new TemplateBuilder((type, name) =>
            type == typeof(Picture) && name == "crest" ? new Picture { Name = name } : null, problems);
        return (builder.Build(tree), problems);
    }

    [Fact]
    public void ValuesReferencesAndOverridesLandWhereTheFileSays()
    {
        using var world = new HeadlessWorld();
        var (template, problems) = Load(files["Window"]);
        Assert.Empty(problems);

        var window = template.Instantiate();
        var board = window.GetComponent<WindowBoard>()!;
        var title = window.Find("Frame/Title")!;
        // The references were resolved on the template, yet in the instance they must lead to the
        // instance's own Title.
        Assert.Same(title.GetComponent<Caption>(), board.Title);
        Assert.Same(board.Title, board.Rows[0].Label);
        Assert.Equal([1, 2.5f], board.Rows[0].Widths);
        Assert.Equal(new Vector2(560, 420), board.Room);
        Assert.Equal((8, 3, false), (window.Layer, title.Layer, title.ActiveSelf));
        Assert.Equal(90, window.Find("Frame")!.Transform.LocalEuler.Z, 3);
        Assert.Equal(Palette.Night.WithAlpha(0.5f), board.Title.Colour);
        Assert.Equal(Look.Framed, board.Title.Look);
        Assert.Equal("crest", board.Title.Picture!.Name);

        var ok = window.Find("Frame/Ok")!;
        // The text comes from the override, the size of 28 from Button itself, which shows that an
        // override leaves the neighbouring fields alone.
        Assert.Equal(("OK", 28), (ok.Find("Face")!.GetComponent<Caption>()!.Text, ok.Find("Face")!.GetComponent<Caption>()!.Size));
        Assert.Equal(new Vector3(1, 2, 0), ok.Find("Face")!.Transform.LocalPosition);
        Assert.Equal("own", ok.GetComponent<Caption>()!.Text);
        // Pressed runs its two calls in the order written, giving "ok" and the 3 from the file;
        // Turned then passes on the 7 raised here.
        ok.GetComponent<Knob>()!.Pressed.Raise();
        ok.GetComponent<Knob>()!.Turned.Raise(7);
        Assert.Equal("ok 3 7 ", board.Heard);
        // This Button has no override, so it still shows "?": what was set for the Ok button
        // didn't change the shared template.
        Assert.Equal("?", board.RowTemplate!.Instantiate().Find("Face")!.GetComponent<Caption>()!.Text);
    }

    [Theory]
    [InlineData("Caption: { txt: a }", "Caption.txt")]
    [InlineData("Caption: { size: big }", "Caption.size")]
    [InlineData("Caption: { colour: inky }", "Caption.colour")]
    [InlineData("Caption: { look: 7 }", "Caption.look")]
    [InlineData("Caption: { picture: nowhere }", "Caption.picture")]
    [InlineData("Knob: { pressed: Caption.Nothing }", "Knob.pressed")]
    [InlineData("Knob: { pressed: Nobody.Ok }", "Knob.pressed")]
    [InlineData("WindowBoard: { title: Absent }", "WindowBoard.title")]
    [InlineData("WindowBoard: {}", "WindowBoard.title")]
    [InlineData("WindowBoard: { title: ., rows: [ { widths: [1, x] } ] }", "WindowBoard.rows[0].widths[1]")]
    [InlineData("Nonsense: {}", "Nonsense")]
    public void WhatDoesNotFitIsToldWithFileLineAndField(string component, string field)
    {
        using var world = new HeadlessWorld();
        var (_, problems) = Load(
            $"object: Test\ncomponents:\n  Caption: {{}}\nchildren:\n  - object: Inner\n    components:\n      {component}\n");
        // Exactly one problem may name the field; problems with other fields may stand beside it.
        var problem = Assert.Single(problems, problem => problem.Field == field);
        Assert.Equal(("test.yaml", 7), (problem.File, problem.Line));
    }

    [Theory]
    [InlineData("object: A\nchildrn: []", 2, "no such entry")]
    [InlineData("object: A\nuse: Loop", 1, "uses itself")]
    [InlineData("use: Absent", 1, "no template")]
    [InlineData("use: Button\nset: { Face/Label.text: a }", 2, "no such component")]
    [InlineData("use: Button\nset: { Nose/Caption.text: a }", 2, "no object")]
    [InlineData("object: A\nobject: B", 2, "twice")]
    [InlineData("object: A\nlayer: [", 3, "content")]
    [InlineData("object: A\nchildren:\n\t- object: B", 3, "tab")]
    public void BrokenTreesAreTold(string text, int line, string part)
    {
        using var world = new HeadlessWorld();
        var problems = Load(text).Problems;
        // One mistake may bring further problems, so it is enough that the expected one is among
        // them.
        Assert.Contains(problems, problem => problem.Line == line && problem.ToString().Contains(part));
    }
}
