/*
 * Checks that animator controllers written as YAML become working animators, and that mistakes in
 * them are reported. Build wraps a controller's text in a small object template and hands back the
 * object with the problems found. The first test instantiates that template and follows it through
 * its states by time and parameters; the other reads just the problem list.
 */
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class AnimationFileTests
{
    /// <summary>
    /// Adds up what clips call, with weights that let the total tell which calls came and how
    /// often.
    /// </summary>
    public sealed class ClipListener : Component
    {
        public int Heard { get; private set; }

        [Callable] private void Hear(int what) => Heard += what;
        [Callable] private void Stop() => Heard += 10;
    }

    private static (SceneObject Object, ContentProblems Problems) Build(string controller)
    {
        var problems = new ContentProblems();
        // Six spaces put each line below the template's "controller:" key, which stands at four;
        // with fewer the text would no longer belong to it.
        var lines = string.Join('\n', controller.Split('\n').Select(line => "      " + line));
        var text = $"object: Root\ncomponents:\n  ClipListener: {{}}\n  Animator:\n    controller:\n{lines}\n"
            + "children:\n  - object: Frame\n";
        // The lookup knows a single clip, "known", of 2 seconds. Any other name gives null, which
        // is how "missing" becomes a problem.
        var built = new TemplateBuilder((_, name) => name == "known" ? new Clip { Length = 2 } : null, problems)
            .Build(YamlFile.Read(text, "test.yaml", problems)!);
        return (built, problems);
    }

    [Fact]
    public void AnAuthoredControllerPlays()
    {
        using var world = new HeadlessWorld();
        var (template, problems) = Build("""
            parameters: { Move: bool, Kind: 3, Hit: trigger }
            states:
              wait: { next: { move: Move and Kind = 3 } }
              move:
                clip:
                  loop: true
                  moves:
                    .: { scale: { 0: 1, 0.5 linear: 2 }, rotation: { 0: 90 } }
                    Frame: { position.y: { 0: 10, 0.5: 0 }, active: { 0: false, 0.25: true } }
                  calls: { 0.1: Hear(1), end: [Hear(2), Stop] }
                next: { wait: not Move }
              hit: { clip: known, when: Hit, next: wait }
            """);
        Assert.Empty(problems);
        var animator = template.Instantiate().GetComponent<Animator>()!;
        world.Frames();
        // Kind starts at 3, so Move alone completes the condition that leads from wait to move.
        animator.SetBool("Move", true);
        world.Seconds(0.2f);
        Assert.False(animator.SceneObject.Children[0].ActiveSelf);
        // Now 0.25 s into the clip, halfway to the keys at 0.5: scale 1 to 2 gives 1.5, and height
        // 10 to 0 gives 5. Frame's "active" key at 0.25 has just been reached.
        world.Seconds(0.05f);
        Assert.Equal(1.5f, animator.Transform.LocalScale.Y, 0.01f);
        Assert.Equal(5, animator.SceneObject.Children[0].Transform.LocalPosition.Y, 0.1f);
        Assert.True(animator.SceneObject.Children[0].ActiveSelf);
        Assert.Equal(90, animator.Transform.LocalEuler.Z, 0.01f);
        Assert.Same(animator.CurrentClip(), animator.Controller!.FindClip("move"));
        world.Seconds(0.3f);
        // At 0.55 s one pass is complete: 1 at 0.1 s, then 2 and 10 at the end make 13. The second
        // pass is only 0.05 s old, so its first call is still to come.
        Assert.Equal(13, animator.GetComponent<ClipListener>()!.Heard);

        animator.SetTrigger("Hit");
        world.Frames();
        Assert.Equal(("hit", 2), (animator.Current().Name, animator.Current().Length));
        world.Seconds(2.1f);
        // The 2 seconds of hit are over and it went to wait, but Move is still set and leads
        // straight on to move.
        Assert.Equal("move", animator.Current().Name);
    }

    [Theory]
    [InlineData("states: { a: missing }", "missing")]
    [InlineData("states: { a: { next: b } }", "There is no state \"b\"")]
    [InlineData("states: { a: { when: Go } }", "\"Go\" is no condition")]
    [InlineData("states: { a: { clip: { moves: { .: { scale: { 0.5: 1, 0.2: 2 } } } } } }", "order of their times")]
    [InlineData("states: { a: { clip: { moves: { .: { colour: { 0: blurple } } } } } }", "no value")]
    [InlineData("states: { a: { clip: { moves: { Fram: { scale: { 0: 1 } } } } } }", "There is no object \"Fram\"")]
    [InlineData("states: { a: { clip: { moves: { .: { colour: { 0: ink } } } } } }", "has no \"colour\" to move")]
    [InlineData("states: { a: { clip: { calls: { 0: Hera } } } }", "callable method \"Hera\"")]
    [InlineData("state: { a: known }", "parameters, states and layers")]
    public void WhatDoesNotFitIsTold(string controller, string problem)
    {
        // Each text holds one mistake. Build still returns, since problems are collected and not
        // thrown.
        using var world = new HeadlessWorld();
        Assert.Contains(problem, Build(controller).Problems.ToString());
    }
}
