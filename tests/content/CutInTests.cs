/*
 * Plays battle effects, cut-ins and linked productions in a headless world with sounds, and checks
 * what is visible, when the end is reported and how wrong commands are taken. The constructor
 * makes the pool and the generators that the tests reach through their Instance. Director loads a
 * production and puts a copy of it into the world; a test then restarts it and waits for states
 * with Until, so the order of the waits is the order in which things must happen. Some tests set
 * Clock.Scale to 0 to show that a production runs while the fight stands still.
 */
using System;
using System.IO;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Assets;
using ONYR.Common.Utility;
using ONYR.Config;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Libraries.AssetBundles;
using ONYR.Presentation;
using ONYR.Testing;
using ONYR.Tool.BattleAnimationEditor;
using ONYR.UI.Utility.Battle;
using ONYR.UI.Utility.Skeletal;
using Xunit;

namespace ONYR.Tests;

/// <summary>Plays the effects and cut-ins that players get.</summary>
public sealed class CutInTests : IDisposable
{
    private readonly HeadlessWorld world = new HeadlessWorld().WithSounds();

    public CutInTests()
    {
        AssetBundleSetting.IsAssetBundleDirectAccess = true;
        AssetBundleManager.Instance.Setup("", "");
        world.Make<ObjectPool>();
        world.Make<EffectGenerator>();
        world.Make<EffectLinkGenerator>();
        world.Make<SkeletalCharacterGenerator>();
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Gives one test case per effect template in the packages, so a new ef_ file is tested without
    /// a change here. The order is fixed by name.
    /// </summary>
    public static TheoryData<string> Effects =>
        [.. SourceText.Files(Repository.Path("content/packages"), "ef_*.yaml")
            .Select(Path.GetFileNameWithoutExtension).OfType<string>().Order()];

    [Theory, MemberData(nameof(Effects))]
    public void AnEffectShowsItself_AndIsFreeAgainAfterwards(string name)
    {
        BattleEffectController? effect = null;
        world.Run(EffectGenerator.Instance.GetEffectAsync(name, Vector3.Zero, Quaternion.Identity, made => effect = made));
        var particles = effect!.GetComponentsInChildren<ParticleSystem>(includeInactive: true);
        // An effect without particle systems passes at once; for the others one living particle in
        // any system is enough.
        world.Until(() => particles.Count == 0 || particles.Any(system => system.Count > 0), "particles");
        // A looping effect does not come to an end by itself, so it is faded out before the wait
        // for its end.
        if (effect.GetComponent<Animator>()!.Controller!.Name == "Battle/EffectLoopStates") effect.FadeOutAll(0.2f);
        world.Until(() => !effect.IsActive, "the end");
        BattleEffectController? next = null;
        world.Run(EffectGenerator.Instance.GetEffectAsync(name, Vector3.One, Quaternion.Identity, made => next = made));
        // The same object must come back for the second request, which shows that the finished
        // effect was returned for use and not left behind.
        Assert.Same(effect, next);
    }

    /// <summary>
    /// Loads the template by name and returns a copy of it. The two frames let the copy start up
    /// before a test reads its items and cameras.
    /// </summary>
    private BattleAnimationDirector Director(string name)
    {
        BattleAnimationDirector? template = null;
        world.Run(AssetLoader.Instance.LoadAsync<BattleAnimationDirector>(name, loaded => template = loaded));
        var director = Util.Instantiate(template!, null);
        world.Frames(2);
        return director;
    }

    [Fact]
    public void ABossShowsItselfWhileTheFightStandsStill()
    {
        var director = Director("boss_appear");
        EffectLinkController? figure = null;
        world.Run(EffectLinkGenerator.Instance.LoadEffect("boss_appear_fire", made => figure = made, director.SceneObject));
        var item = (BattleAnimationItem)director.AnimationItemList[0];
        item.ManagedEffectLinkController = figure;
        // Hidden beforehand, so that its appearance can only come from the director.
        figure!.IsActive = false;
        // Stops the scaled time. The production must still reach its end, or the waits below would
        // run out.
        Clock.Scale = 0;
        var (ends, camera) = (0, director.ManagedCameraList![0]!);
        director.AnimationEnd += () => ends++;
        director.Restart();
        world.Until(() => figure.IsActive && camera.Enabled, "the boss");
        world.Until(() => ends == 1, "the end");
        // Leaves time for the figure and the camera to be switched off after the end has been
        // reported.
        world.Frames();
        Assert.False(figure.IsActive || camera.Enabled);
    }

    [Fact]
    public void ATrueFormTakesThePlaceOfTheEnemy()
    {
        // The characters of this cut-in are built from the master tables, so these must be filled
        // before the items are loaded.
        world.Run(world.Make<ServerContext>().SetupDatabase());
        var director = Director("cutin_transform_guardian");
        var actors = director.AnimationItemList.OfType<SkeletalAnimationItem>().ToList();
        const int GateKeeper = 33130100, Tiger = 33130101;
        (actors[0].skeletalCharacterId, actors[1].skeletalCharacterId) = (GateKeeper, Tiger);
        // Loading uses the character ids, so it has to come after they are set. The controllers
        // that IsShown reads are there from then on.
        foreach (var item in director.AnimationItemList) world.Run(item.Load());
        bool IsShown(int actor) => actors[actor].SkeletalCharacterController!.IsActive;
        var main = world.Make<Camera>();
        // Puts the test's own camera in the place of the managed ones, to see it switched off
        // during the cut-in and on again at the end.
        director.ManagedCameraList = [main];
        var hasEnded = false;
        director.AnimationEnd += () => hasEnded = true;
        Clock.Scale = 0;
        director.Restart();
        world.Until(() => IsShown(0) && !main.Enabled, "the enemy");
        // The enemy must have been seen first, by the wait above. Now the true form is shown and
        // the enemy hidden at the same moment.
        world.Until(() => IsShown(1) && !IsShown(0), "the true form");
        world.Until(() => hasEnded, "the end");
        Assert.True(main.Enabled);
    }

    [Fact]
    public void AClipCanColourTheSpritesOfAProduction()
    {
        var sprite = world.Make<SpriteRenderer>();
        var production = world.Make<Animator>().SceneObject.AddComponent<EffectLinkController>();
        production.SpriteArray = [sprite];
        // Sends the command by name with one text, a colour and its opacity: full red at 50%
        // becomes (1, 0, 0, 0.5).
        production.Send("SetSpriteColor", "#FF0000 50%");
        Assert.Equal(new(1, 0, 0, 0.5f), sprite.Colour);
    }

    [Fact]
    public void CommandsThatNameNothingChangeNothing()
    {
        // Both messages are expected from the wrong commands below and have to be announced before
        // these run.
        world.Expect("リソースがロードされていません");
        world.Expect("サウンドデータ一覧から見つかりませんでした");
        var director = Director("boss_appear");
        var camera = director.ManagedCameraList![0]!;
        director.SetActiveManagedCamera("true, 0");
        Assert.True(camera.Enabled);
        // A wrong command is refused as a whole: "false,0,7" names camera 0 correctly, yet that
        // camera must stay on because there is no camera 7.
        foreach (var wrong in (string[])["maybe", "false,7", "false,0,7", "false,x", ""]) director.SetActiveManagedCamera(wrong);
        Assert.True(camera.Enabled);
        // Here the camera does go off, so the checks before did not pass merely because nothing
        // could switch it.
        director.SetActiveCameraByName("Camera");
        Assert.False(camera.Enabled);
        // Numbers out of range, words and empty text go to each command that takes an item, layer
        // or sound. The test fails if one of them throws.
        foreach (var command in (Action<string>[])[director.PlayAnimationItem, director.StopAnimationItem, director.SetLayer,
            director.PlaySound, director.StopSound])
            foreach (var wrong in (string[])["9", "-1,2", "x,y", ""]) command(wrong);
        // The scale 0.5 is kept although "slow" follows. Pausing twice must not store the 0 of the
        // first pause as the scale to return to, so Restart brings back 0.5.
        director.SetTimeScale("0.5");
        director.SetTimeScale("slow");
        director.Pause();
        director.Pause();
        Assert.Equal(0, Clock.Scale);
        director.Restart();
        Assert.Equal(0.5f, Clock.Scale);
    }

    [Fact]
    public void AProductionThatIsMissingHoldsUpNoOther()
    {
        var binder = world.Make<EffectLinkBinder>();
        var (root, other) = (new SceneObject("Serif_Root"), new SceneObject("Other_Root"));
        binder.Root = binder.SceneObject;
        // The missing production comes first in the list, so loading has to get past its failure
        // to reach the one that exists.
        binder.EffectLinkDataList = [new() { assetBundleName = "no_such_production", roots = [other] },
            new() { assetBundleName = "dks_serif_cutin", roots = [root] }];
        binder.CreateEffectRoot();
        // The root is switched off until its production is wanted, which is why the test switches
        // it on before setting texts.
        Assert.False(root.ActiveSelf);
        world.Run(binder.LoadAllResource());
        var production = binder.GetEffectLinkController(root)!;
        root.SetActive(true);
        production.SetText(0, "火を！");
        // A text for index 1 must neither throw nor change the text at index 0.
        production.SetText(1, "none");
        Assert.Equal("火を！", production.TextArray[0]!.Text);
        Assert.Null(binder.GetEffectLinkController(other));
    }
}
