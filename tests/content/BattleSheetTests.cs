/*
 * Checks that the battle build step refuses faulty sheets and names the file, the line and the
 * reason. The constructor writes a small set of sources into a temporary folder, each test adds
 * one faulty file through Write, and BuildWithOneProblem builds it all and returns the single
 * complaint.
 */
using System;
using System.IO;
using ONYR.Content.Battle;
using ONYR.Content.Build;
using ONYR.Engine;
using Xunit;

namespace ONYR.Tests;

public sealed class BattleSheetTests : IDisposable
{
    /// <summary>
    /// Both are valid by themselves, so a case that changes one of them gets its complaint from
    /// that one alone.
    /// </summary>
    private const string Hit = "shape: disc 2, effect: ef_hit_a", Calls = "ColliderOn";

    /// <summary>
    /// xUnit makes a new instance for each case, so each has its own folder, and Dispose removes
    /// it.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("onyr-sheets-").FullName;

    /// <summary>
    /// The names that the cases refer to. Movement "sweep" exists, but only among the serpents; the
    /// case that plays it expects to hear of attack_a, the walkers' only one.
    /// </summary>
    public BattleSheetTests()
    {
        Write("battle/looks.yaml", "attributes: {}\nlayers: { flash: {} }");
        Write("battle/effects/hits.yaml", "ef_hit_a: { layers: { flash: {} } }");
        Write("master/enemy.csv", "enemy_id,enemy_type,attribute_id\n7,2,1");
        Write("motions/creatures/serpents.yaml", "motions: { sweep: {} }");
        Write("motions/creatures/walkers.yaml", "motions: { attack_a: {} }");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("shape: disc, effect: ef_hit_a", Calls, 2, "is no shape")]
    [InlineData("shape: disc 2, effect: ef_hit_b", Calls, 2, "no effect \"ef_hit_b\"")]
    [InlineData(Hit + ", stager: 3", Calls, 2, "no such entry")]
    [InlineData(Hit + ", knockbackDistance: 6", Calls, 2, "No hit has more than 5")]
    [InlineData(Hit + ", state: { stateType: BURN, potencyPercentage: 99 }", Calls, 2, "No hit has more than 50")]
    [InlineData("shot: shot_b", "PlayShot", 2, "no shot \"shot_b\"")]
    [InlineData(Hit, "ColiderOn", 4, "no call \"ColiderOn\"")]
    [InlineData(Hit, "SetAttackIndex(slap)", 4, "no hit \"slap\"")]
    [InlineData(Hit, "PlaySound(se_none)", 4, "no sound")]
    [InlineData(Hit, "PlayForceSkeletalAnim(sweep)", 4, "no movement \"sweep\". It has attack_a.")]
    [InlineData(Hit, "StepMoveForward(fast)", 4, "needs a Single")]
    [InlineData(Hit, "StepMoveForward", 4, "needs an argument")]
    [InlineData(Hit, "SetUnguard(2)", 4, "takes no argument")]
    [InlineData(Hit, "SetBodyColor(1 1 1)", 4, "needs 4 numbers")]
    [InlineData(Hit, "AttackAreaOn", 4, "warn: true")]
    [InlineData(Hit, "PlayShot", 4, "with a shot")]
    [InlineData(Hit + ", warn: true, downFlag: true", "AttackAreaOn", 4, "needs a PlaySound")]
    public void WhatIsWrongInASheetIsToldWithItsLine(string hit, string calls, int line, string complaint)
    {
        Write("battle/enemies/7.yaml", $"1:\n  hits: {{ slam: {{ {hit} }} }}\n  steps:\n    - 0: [{calls}]\n      1: Standby");
        var problem = BuildWithOneProblem();
        Assert.Equal(("7.yaml", line), (Path.GetFileName(problem.File), problem.Line));
        Assert.Contains(complaint, problem.Text);
    }

    [Theory]
    [InlineData("rate: 8, duration: 0.5")]
    [InlineData("count: 1, spin: -500, life: 0.8")]
    public void AnEffectThatFlickersIsRefused(string layer)
    {
        Write("battle/effects/blasts.yaml", $"ef_blast_a: {{ layers: {{ flash: {{ size: 1, {layer} }} }} }}\n"
            + $"ef_blast_b: {{ layers: {{ flash: {{ size: 6, {layer} }} }} }}");
        var problem = BuildWithOneProblem();
        Assert.Equal(("blasts.yaml", 2), (Path.GetFileName(problem.File), problem.Line));
        Assert.Contains("flicker", problem.Text);
    }

    /// <summary>
    /// Assert.Single fails on no problem as well as on several, so a case must contain exactly one
    /// fault. The cache lies in the test's own folder, so no earlier build can answer for this one.
    /// </summary>
    private ContentProblem BuildWithOneProblem() => Assert.Single(
        new ContentBuilder(Path.Combine(folder, "source"), Path.Combine(folder, "out"), new BattleStep())
        { Cache = Path.Combine(folder, "cache") }.Build());

    /// <summary>
    /// The name may contain folders, which are made as needed; a file of the same name is
    /// overwritten.
    /// </summary>
    private void Write(string name, string text)
    {
        var file = Path.Combine(folder, "source", name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
