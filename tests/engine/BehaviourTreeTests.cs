/*
 * Grows behaviour trees from short YAML texts and checks in which order, and in which frames,
 * their tasks run. Plant reads a text into a tree in the test's own world. The Say tasks write
 * into that world's Diary, so the expected strings are a trace of the run: a word for each tick,
 * "!" for a task given up while running and, in the first test, "." for the end of each frame.
 */
using System;
using System.Linq;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class BehaviourTreeTests : IDisposable
{
    /// <summary>
    /// The test class is made anew for each case, so each has its own world and begins with an
    /// empty Diary.
    /// </summary>
    private readonly HeadlessWorld world = new();

    public void Dispose() => world.Dispose();

    private sealed class Diary
    {
        public string Text = "";
    }

    /// <summary>Writes its word at each tick, and "!" when it is given up.</summary>
    public sealed class Say : TreeTask
    {
        [Authored] public string Word { get; set; } = "";
        [Authored] public TreeStatus Answer { get; set; }

        protected override void Reset() => World.State<Diary>().Text += "!";

        protected override TreeStatus Tick()
        {
            World.State<Diary>().Text += Word;
            // Disables the tree in the middle of its own tick. The task after this one must not
            // run any more, even though this one answers success.
            if (Word == "off") Tree.Enabled = false;
            return Answer;
        }
    }

    /// <summary>
    /// Counts its ticks in a variable that the tree's conditions can read too; from 0 upwards it
    /// succeeds each time.
    /// </summary>
    public sealed class CountUp : TreeTask
    {
        [Authored] public SharedInt Counter { get; set; } = new();

        protected override TreeStatus Tick() => StatusOf(++Counter.Value > 0);
    }

    private static string Written => World.State<Diary>().Text;

    private BehaviourTree Plant(string text)
    {
        var problems = new ContentProblems();
        var tree = world.Make<BehaviourTree>();
        tree.Asset = TreeAsset.From(YamlFile.Read(text, "tree.yaml", problems)!, problems);
        Assert.Empty(problems);
        return tree;
    }

    /// <summary>
    /// An example: "twice" adds 2 to n in each frame, so n is 2, 4, 6, 8, and "n != 4" silences the
    /// second frame: "a..a.a.".
    /// </summary>
    [Theory]
    [InlineData("[Say(a), Say(b failure), Say(c)]", "ab....")]
    [InlineData("first: [Say(a failure), Say(b running), Say(c)]", "ab.b.b.b.")]
    [InlineData("repeat: [Say(a), Say(b failure)]", "ab.ab.ab.ab.")]
    [InlineData("[{ repeat: Say(a), times: 2 }, Say(b)]", "a.ab...")]
    [InlineData("[{ not: Say(a failure) }, { try: Say(b failure) }, { not: Say(c) }, Say(d)]", "abc....")]
    [InlineData("[Say(a), { wait: 0.15 }, Say(b)]", "a..b..")]
    [InlineData("[{ do: Say(a running), for: 0.15 }, Say(b)]", "a.a.!b..")]
    [InlineData("[{ do: Say(a running), until: [CountUp(n), n >= 3] }, Say(b)]", "a.a.!b..")]
    [InlineData("repeat: { first: [{ every: 0.25, do: Say(a) }, Say(b)] }", "a.b.b.a.")]
    [InlineData("{ repeat: [twice, n != 4, Say(a)], parts: { twice: [CountUp(n), CountUp(n)] } }", "a..a.a.")]
    [InlineData("{ Say: { answer: running, word: a } }", "a.a.a.a.")]
    [InlineData("[Say(off), Say(a)]", "off....")]
    public void TasksRunInTheirTurn(string tree, string inFourFrames)
    {
        // At 0.1 s a frame, a wait of 0.15 s begun in the first frame is over in the third.
        world.FrameSeconds = 0.1;
        Plant(tree);
        for (var frame = 0; frame < 4; frame++)
        {
            world.Frames();
            World.State<Diary>().Text += ".";
        }
        Assert.Equal(inFourFrames, Written);
    }

    [Fact]
    public void LotsFallByWeight_AndOneThatFailsLeavesTheTurnToAnother()
    {
        Plant("repeat: { random: { Say(a): 3, Say(x failure): 4, Say(b): 1 } }");
        world.Frames(2000);
        // The x fails and gives its turn to another lot within the same frame, so each frame still
        // writes exactly one a or b.
        Assert.Equal(2000, Written.Count(letter => letter != 'x'));
        // With x out of the way a and b stand 3 to 1, so about 1500 of 2000 are a. The range
        // allows 80 either way for chance.
        Assert.InRange(Written.Count(letter => letter == 'a'), 1420, 1580);
    }

    [Fact]
    public void SwitchedOnAgainItStartsFromTheTop_WithTheVariablesThatWereSetMeanwhile()
    {
        var tree = Plant("[Say(a), { first: [[mood > 0, Say(c)], Say(b running)] }]");
        world.Frames(2);
        tree.Enabled = false;
        world.Frames(2);
        ((SharedInt)tree.GetVariable("mood")!).Value = 1;
        tree.Enabled = true;
        world.Frames(2);
        // Two frames give "ab" and "b", and switching off gives up the running b: "!". Nothing is
        // written while the tree is off. Then it starts at a, and mood, now 1, lets c in before b;
        // the finished tree doesn't run again.
        Assert.Equal("abb!ac", Written);
    }

    [Theory]
    [InlineData("- Shout(a)", "no TreeTask class \"Shout\"")]
    [InlineData("- Say(a maybe)", "\"maybe\" is not one of")]
    [InlineData("- Say(a success more)", "argument 3")]
    [InlineData("- { wait: soon }", "\"soon\" is not")]
    [InlineData("- { do: Say(a), while: Say(b) }", "\"while\" doesn't go with \"do\"")]
    [InlineData("- n > 1.5", "whole numbers")]
    public void WhatDoesNotFitIsToldWithItsLine(string line, string complaint)
    {
        var problems = new ContentProblems();
        TreeAsset.From(YamlFile.Read("- Say(a)\n" + line, "tree.yaml", problems)!, problems);
        Assert.Equal(2, Assert.Single(problems).Line);
        Assert.Contains(complaint, problems.ToString());
    }
}
