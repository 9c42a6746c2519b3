/*
 * Drives the real stage objects through loading, building and changing fields, and checks the
 * light, camera, zoom and fade that go with them. The constructor puts the stage into the arena's
 * world and prepares its loader; tests that need fields then call Build, which runs the loading
 * steps in order and lets a test alter the data in between. Stage and View are singletons looked
 * up at each use, so they belong to the world of the current test. Time passes only when a test
 * advances the arena's world.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Battle.Field;
using ONYR.Battle.Stage;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests;

/// <summary>A stage made of the built packages, without the raid around it.</summary>
public sealed class StageTests : IDisposable
{
    private const string Street = "st_010010110";

    private readonly EnemyArena arena = new();

    /// <summary>
    /// The arena's field initializer has already run here, so a world exists to take the stage. The
    /// stage has to be instantiated before its instance can be asked to prepare the loader.
    /// </summary>
    public StageTests()
    {
        BuiltIn.Load<SceneObject>("Battle/Stage")!.Instantiate();
        ServerContext.Instance.SetupEnemyStatusDatabase("010010110");
        Stage.InitStageLoader();
    }

    private static StageManager Stage => StageManager.Instance;
    private static BattleMainCameraController View => BattleMainCameraController.Instance;

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// The change is applied after the stage data has arrived and before SetupStageInformation
    /// reads it. Applied later, it could miss what the setup derives from the data.
    /// </summary>
    private void Build(Action<StageData>? change = null)
    {
        arena.World.Run(Stage.LoadStageData(Street));
        change?.Invoke(Stage.stageInformation.stageData);
        Stage.SetupStageInformation();
        Stage.SetAllStageColliders();
        Stage.SetPrioritizedBattleFieldIndexList();
        // These two calls only start the loads. The first is waited for below before any field is
        // built, while the background load is left to go on by itself.
        Stage.LoadSynchronizedResourceAsync();
        Stage.LoadResourceInBackgroundAsync();
        arena.World.Run(Stage.WaitForLoadSynchronizedResource());
        arena.World.Run(Stage.LoadEnvironmentalEffect());
        arena.World.Run(Stage.BuildNextBattleField());
    }

    /// <summary>
    /// Sorted by name, so that the comparisons don't depend on the order of the children.
    /// </summary>
    private static IEnumerable<string> Weather() =>
        Stage.EnvironmentController.SceneObject.Children.Where(effect => effect.ActiveSelf).Select(effect => effect.Name).Order();

    [Fact]
    public void OnlyTheCurrentFieldIsShown_WithItsOwnWeather_AndNothingIsBuiltTwice()
    {
        // Rain is listed twice on purpose: the second field must still show a single env_rain
        // beside the clouds.
        Build(stage => stage.battleFieldDataList[1].environmentTypeArray = [EnvironmentType.RAIN, EnvironmentType.RAIN]);
        var first = Stage.AllEnemyList.ToList();
        Assert.All(first, enemy => Assert.Equal(!enemy.enemyData!.isAppearanceObject, enemy.SceneObject.ActiveInHierarchy));
        Assert.Equal(["env_clouds", "env_drennsoul"], Weather());
        Assert.True(Stage.stageInformation.transitionDataGroupList[0].TransitionDataArray[0].ColliderObject.Exists());
        // No next position has been chosen yet, so this build must leave the first field's enemies
        // as they are.
        arena.World.Run(Stage.BuildNextBattleField());
        Assert.Equal(first, Stage.AllEnemyList);

        // Choosing position 1 is what makes the following build move on, from field index 0 to 1.
        // The wave number counts from one and so becomes 2.
        Stage.SetNextPlayerSetPositionInformation(1);
        arena.World.Run(Stage.BuildNextBattleField());
        Assert.Equal((0, 1, 2), (Stage.prevBattleFieldIndex, Stage.currentBattleFieldIndex, Stage.CurrWaveNumber));
        Assert.DoesNotContain(first, enemy => enemy.SceneObject.ActiveInHierarchy);
        Assert.All(Stage.LivingCurrentFieldEnemyList, enemy =>
            Assert.True(Maths.Same(enemy.objectBaseData!.position, enemy.Transform.Position)));
        Assert.Equal(["env_clouds", "env_rain"], Weather());
    }

    [Fact]
    public void WhatIsMissingIsToldOnceAndLeftOut_AndNobodyWaitsForIt()
    {
        arena.World.Allow("nowhere", "20019999");
        Build(stage =>
        {
            var field = stage.battleFieldDataList[0];
            field.battleFieldObjectDataList[0].resourceName = "scenery_nowhere";
            field.gimmickDataGroup.gateGimmickDataList[0].resourceName = "gimmick_nowhere";
            field.enemyDataList[0].resourceName = "20019999";
        });
        // Splits the elements of the first field by whether their object was made; the false group
        // holds what failed to load. That Build returned at all shows that no wait hangs on a
        // missing resource.
        var built = Stage.stageInformation.battleFieldDictionary[0].allElementDataList
            .ToLookup(element => Stage.stageInformation.objectInformationDictionary[element.uniqueId].sceneObject.Exists());
        string[] missing = ["20019999", "scenery_nowhere", "gimmick_nowhere"];
        Assert.Equal(missing, built[false].Select(ResourceLoadInformation.ResourceNameOf));
        Assert.All(missing, name => Assert.Single(arena.World.Errors, error => error == name + "が正しくロードされていません"));
    }

    [Fact]
    public void ALoadIsShared_AndOutlivesWhoAskedFirst()
    {
        var (generator, asker, got) = (StageGenerator.Instance, arena.World.Make<Terrain>(), new List<SceneObject?>());
        // The first request runs on an object that is destroyed before the load is done, and its
        // callback is lost with it. Of three requests two therefore answer, and both must get the
        // same loaded object.
        asker.StartRoutine(generator.LoadResourceFromAB<SceneObject>("env_rain", got.Add));
        for (var n = 0; n < 2; n++) Stage.StartRoutine(generator.LoadResourceFromAB<SceneObject>("env_rain", got.Add));
        asker.SceneObject.DestroyNow();
        arena.World.Until(() => got.Count == 2);
        Assert.True(got[0].Exists());
        Assert.Same(got[0], got[1]);
    }

    [Fact]
    public void OnlyTheUserSetsAnAreaOff_AndWallsLeadIntoTheWayOut()
    {
        Build();
        var entered = new List<int>();
        Stage.ColliderTriggerEntered += (_, _, area) => entered.Add(area);
        // The other unit is put straight into the area but is not the user, so nothing may be
        // reported. The user starts to the side at x -5 and has to be led to the opening by the
        // walls.
        var (other, user) = (arena.Unit(5, 0), arena.Unit(-5, 10));
        other.isUser = false;
        other.Transform.Position = new(1.5f, 0, 17);
        arena.World.Frames(2);
        Assert.Empty(entered);
        arena.World.World.Scenes.Find<GateGimmickController>().Single().Open();
        Run(user);
        Assert.InRange(user.Transform.Position.X, -2.5f, 2.5f);
        Assert.Equal([Stage.stageInformation.stageData.battleFieldDataList[0].colliderDataList[0].uniqueId], entered);

        void Run(BattlePlayerController unit)
        {
            // The loop's last clause advances one frame after each push, since a move requested
            // from the body takes effect in the world's step. Ninety pushes of 0.3 ask for 27
            // units straight ahead; the sideways shift into the range around zero comes from the
            // walls alone.
            for (var n = 0; n < 90; n++, arena.World.Frames())
                unit.CharaRigidbody.MovePosition(unit.CharaRigidbody.Position + new Vector3(0, 0, 0.3f));
        }
    }

    [Fact]
    public void TheLightTakesTheSameTimeToTurnBack_HoweverFarItHasCome()
    {
        var light = Stage.LightController;
        light.AnimationDuration = 1;
        light.SetIntensity(LightIntensity.MIN);
        arena.World.Seconds(0.5f);
        // The light is turned back halfway. If the way back took time in proportion, it would be
        // over after half a second; it must still be animating at 0.8 and be done at 1.1.
        light.SetIntensity(LightIntensity.MAX);
        arena.World.Seconds(0.8f);
        Assert.Equal(LightIntensity.ANIMATING, light.LightIntensity);
        arena.World.Seconds(0.3f);
        Assert.Equal((LightIntensity.MAX, 1), (light.LightIntensity, light.TargetLight.Intensity));
    }

    [Fact]
    public void TheCameraFollowsTheUser_AndWidensUntilTheTargetIsInView()
    {
        var user = arena.Unit(3, 4);
        Stage.UserPlayerChara = user;
        View.DefaultZoom = 25;
        arena.World.Seconds(3);
        // The camera aims beside the user by its own offset in depth. Undoing that offset from the
        // midpoint between body and feet gives the point that must appear at the centre of the
        // view.
        var ahead = new Vector3(0, 0, -View.cameraSettings.OffsetZ);
        var seen = View.MainCamera.WorldToViewport((user.BodyTransform.Position + user.Transform.Position) / 2 + ahead);
        Assert.InRange(Vector2.Distance(seen.AsVector2(), new(0.5f)), 0, 0.002f);
        Assert.Equal(25, View.MainCamera.FieldOfView, tolerance: 0.1f);

        var enemy = arena.Enemy(EnemyArena.Imp, 9, 4);
        user.SetTargeting();
        arena.World.Until(() => user.TargetChara == enemy);
        // With a target 6 units to the right, the view must widen from 25 degrees and shift, so
        // that the enemy ends near the right edge and the user left of the centre.
        arena.World.Seconds(3);
        Assert.InRange(View.MainCamera.FieldOfView, 30, 50);
        Assert.InRange(View.MainCamera.WorldToViewport(enemy.Transform.Position).X, 0.8f, 1);
        Assert.InRange(View.MainCamera.WorldToViewport(user.Transform.Position).X, 0.2f, 0.45f);
    }

    /// <summary>
    /// Each zoom goes in for a second, holds for one, and goes out for one. The second one is asked for after a second and a half.
    /// </summary>
    [Theory]
    [InlineData(PriorityZoomType.Attack, PriorityZoomType.Attack, 2)]
    [InlineData(PriorityZoomType.Attack, PriorityZoomType.Mystery, 7.2f)]
    [InlineData(PriorityZoomType.Mystery, PriorityZoomType.Attack, 4.8f)]
    public void AZoomIsHeldByItsLike_ReplacedByAHigherOne_AndLeftAloneByALowerOne(PriorityZoomType first, PriorityZoomType second,
        float zoom)
    {
        var control = new PriorityZoomCtrlData();
        // Rises in a straight line from 0 to 1 at the middle and falls back to 0. With a time of 2
        // the peak comes after one second, where PauseKey holds it for another.
        Curve tent = new(new CurveKey(0, 0, 2, 2), new CurveKey(0.5f, 1, 2, -2), new CurveKey(1, 0, -2, -2));
        foreach (var (type, seconds) in new[] { (first, 1.5f), (second, 0.9f) })
        {
            control.Start(type,
                new() { Zoom = type == PriorityZoomType.Attack ? 2 : 8, Time = 2, Curve = tent, PauseKey = 1, PauseTime = 1 });
            control.Advance(seconds);
        }
        // The second zoom is 0.9 seconds old here, the first 2.4. A replacing Mystery stands at
        // 0.9 of 8, which is 7.2. A Mystery that was left alone is 0.4 seconds past its hold, at
        // 0.6 of 8, which is 4.8. An Attack renewed by another stays at its full 2, where it would
        // otherwise have sunk to 1.2.
        Assert.Equal(zoom, control.Zoom, tolerance: 0.01f);
        control.Advance(3);
        Assert.Equal(0, control.Zoom);
    }

    [Fact]
    public void AFadeThatIsAskedForDuringAnotherIsDropped()
    {
        var (fade, ended) = (World.Current.Scenes.FindFirst<BattleFadeManager>()!, new List<string>());
        fade.StartRoutine(fade.StartFadeOut(() => ended.Add("out"), 1));
        arena.World.Seconds(0.5f);
        // The refused routine still has to end, or Run would not return, but its callback must
        // stay silent. The fade out then finishes undisturbed at 1.1 seconds.
        arena.World.Run(fade.StartFadeIn(() => ended.Add("dropped"), 0.1f));
        arena.World.Seconds(0.6f);
        Assert.Equal(1, fade.TweenAlpha!.Factor);
        arena.World.Run(fade.StartFadeIn(() => ended.Add("in"), 0.2f));
        arena.World.Frames(2);
        Assert.Equal(["out", "in"], ended);
    }
}
