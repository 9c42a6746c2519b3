/*
 * Checks the parts of the battle HUD: damage numbers, gauges, target indicators, the player's
 * panel, notices and veils. Each test gets its own headless world and a fresh HUD, acts on it
 * through the managers' static instances or through a part it loads itself, lets simulated time
 * pass, and then reads labels, sprites and positions. Time moves only when a test asks for frames
 * or seconds, so several hits in a row fall into the same frame. Disposing the screens ends the
 * test.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;
using ONYR.UI.Utility.Battle.Indicator;
using Xunit;
using static ONYR.Data.DataCache.AttributeCompatibility;

namespace ONYR.Tests;

/// <summary>The HUD from its template, without a raid behind it.</summary>
public sealed class HudPartTests : IDisposable
{
    /// <summary>
    /// Must stay above the HUD: field initialisers run in the order they are written, and the HUD
    /// is built while these screens are already there.
    /// </summary>
    private readonly GameScreens screens = new();
    private readonly SceneObject hud = BuiltIn.Load<SceneObject>("Battle/Hud")!.Instantiate();

    public HudPartTests() => World.Frames(2);

    private HeadlessWorld World => screens.World;

    /// <summary>
    /// Only enabled controllers count as numbers on show. The list is gathered anew at each call
    /// and follows the hierarchy, not the order of the hits.
    /// </summary>
    private List<DamageTextController> Numbers => hud.GetComponentsInChildren<DamageTextController>().FindAll(number => number.Enabled);

    public void Dispose() => screens.Dispose();

    private static string Digits(DamageTextController number) =>
        string.Concat(number.TextAnimationObjectList.Select(digit => digit.UiLabel.Text));

    private static void Hit(int value) => HitUIManager.Instance.ShowDamagePoint(Vector3.Zero, ColorType.White, value);

    /// <summary>
    /// Critical and attribute mix: a critical hit at a disadvantage keeps the name "Critical" but
    /// takes the small scale and blue of the disadvantage, without the burst. An advantage alone
    /// also goes by "Critical", yet at 1.2 and undecorated. Only the last row, neither critical nor
    /// matched, shows the red that the caller passes in.
    /// </summary>
    [Theory]
    [InlineData(true, NONE, "Critical", 2f, ColorType.CustomYellow, true)]
    [InlineData(true, DISADVANTAGES, "Critical", 0.66f, ColorType.CustomBlue, false)]
    [InlineData(false, DISADVANTAGES, "Weak", 0.66f, ColorType.CustomBlue, false)]
    [InlineData(false, ADVANTAGES, "Critical", 1.2f, ColorType.CustomYellow, false)]
    [InlineData(false, NONE, "Receive", 1f, ColorType.CustomRed, false)]
    public void AHitHasTheLookOfItsKind(
        bool isCritical, AttributeCompatibility match, string look, float scale, ColorType colour, bool isDecorated)
    {
        var hit = new DamageData { value = 1204, isCritical = isCritical, attributeCompatibility = match };
        HitUIManager.Instance.ShowDamagePoint(null, Vector3.Zero, Vector3.Zero, ColorType.CustomRed, hit);

        var number = Assert.Single(Numbers);
        var first = number.TextAnimationObjectList[0].UiLabel;
        Assert.Equal((look, "1204", scale), (number.Name, Digits(number), first.SceneObject.Parent!.Transform.LocalScale.X));
        // Both sides are compared at full alpha, so a number that is partly faded still passes.
        Assert.Equal(hud.GetComponentInChildren<ColorDefine>()!.GetColor(colour), first.Colour.WithAlpha(1));
        Assert.Equal(isDecorated, number.SceneObject.Find("Burst") is SceneObject { ActiveSelf: true });
        Assert.Equal(isDecorated, first.Depth > DamagePointUIManager.CRITICAL_DEPTH_MINI_COUNT);
    }

    [Fact]
    public void TheOldestNumberMakesRoom_AndNoneDriftsOrStays()
    {
        for (var value = 1; value <= 3000; value++) Hit(value);
        // At most 30 numbers stand at once, so of 3000 hits the last ones stay, 2971 to 3000. They
        // are sorted first because a place in the hierarchy says nothing about age.
        Assert.Equal(Enumerable.Range(2971, 30), Numbers.Select(number => int.Parse(Digits(number))).Order());
        Assert.All(Numbers, number => Assert.InRange(number.SceneObject.Find("Digits")!.Transform.LocalPosition.X, -5, 5));

        World.Seconds(1.1f);
        // No number has ten digits, or is below zero.
        Hit(1_000_000_000);
        Hit(-1);
        // Empty means two things here: the thirty from before have run out within 1.1 seconds, and
        // neither of the two odd values has brought up a number.
        Assert.Empty(Numbers);
    }

    [Fact]
    public void NumbersThatComeTogetherStandBesideEachOther()
    {
        for (var value = 1001; value <= 1006; value++) Hit(value);
        var areas = Numbers.Select(number => number.Area).ToList();
        Assert.Equal(6, areas.Count);
        // Each area overlaps itself, so exactly one match in the list means that it touches none
        // of the other five.
        Assert.All(areas, area => Assert.Single(areas, area.Overlaps));
    }

    [Theory]
    [InlineData(-0.4f)]
    [InlineData(0.4f)]
    public void NoDigitIsCutOffAtTheSide(float x)
    {
        var hit = new DamageData { value = 123_456, isCritical = true };
        HitUIManager.Instance.ShowDamagePoint(null, new(x, 0, 0), new(x, 0, 0), ColorType.White, hit);
        // The area is measured from the middle of a view 640 wide, hence 320 to either side. Six
        // critical digits near the edge have to be pushed inwards to fit.
        Assert.True(Assert.Single(Numbers).Area is { X: >= -320, Right: <= 320 });
    }

    [Fact]
    public void NoNumberLiesUnderTheBoardOfAnAlly()
    {
        Hit(1204);
        // The first hit only finds out where a number lands when nothing is in its way. It must be
        // gone before the second one, or Assert.Single would meet two.
        var place = Assert.Single(Numbers).SceneObject.Find("Digits")!.Transform.Position;
        World.Seconds(1.1f);

        var allies = hud.GetComponentInChildren<BigBattleMemberBoardManager>()!;
        var board = allies.GetComponentInChildren<MemberBoardController>()!.SceneObject.Find("View")!;
        board.SetActive(true);
        // Shifts the whole group by the gap between the two points, which puts this one board
        // exactly on the spot where the first number stood.
        allies.Transform.Position += place - board.Transform.Position;
        Hit(1204);
        var number = Assert.Single(Numbers);
        Assert.False(number.Area.Overlaps(WidgetBounds.Of(board, number.SceneObject.Parent!.Transform)!.Value));
    }

    [Fact]
    public void AGaugeShowsWhatWasLostUntilTheHitsStop()
    {
        var gauge = BuiltIn.Load<SceneObject>("Hud/LargeGauge")!.Instantiate().GetComponent<DoubleGaugeController>()!;
        var ends = new List<string>();
        gauge.UpdateFillAmount(0.7f, () => ends.Add("first"));
        World.Seconds(0.5f);
        // Comes while the back gauge is still waiting, and starts that wait again: a second after
        // the first hit the back is still at 1, with the front already at 0.4.
        gauge.UpdateFillAmount(0.4f, () => ends.Add("second"));
        World.Seconds(0.5f);
        Assert.Equal((0.4f, 1f), (gauge.UiFrontGaugeSprite.FillAmount, gauge.UiBackGaugeSprite.FillAmount));

        World.Until(() => !gauge.isProcessing);
        Assert.Equal(0.4f, gauge.UiBackGaugeSprite.FillAmount);
        // The callback of the update that was overtaken is dropped, not called late.
        Assert.Equal(["second"], ends);
    }

    [Fact]
    public void AFillCanBeHeldAndSentElsewhere_AndTellsItsEndOnce()
    {
        var part = World.Make<PartsCommonUI>();
        var (bar, ends) = (part.UiSprite = part.AddComponent<Sprite>(), new List<string>());
        part.OnFillAmountEnd += () => ends.Add("end");
        part.OnFillAmountUpdateEnd += () => ends.Add("between");
        part.SetupFillAmount(1, 0);
        part.UpdateFillAmountAsync(0.5f, part);
        // With no velocity the fill stands still, however much time passes, until a new update
        // sets it going.
        part.UpdateVelocity(0);
        var held = bar.FillAmount;
        World.Seconds(1);
        Assert.Equal(held, bar.FillAmount);

        part.UpdateFillAmountAsync(1, part);
        World.Seconds(0.3f);
        Assert.Empty(ends);
        World.Seconds(0.15f);
        // Both events write to the same list, so a single "end" shows that the fill which was
        // replaced reported nothing and that OnFillAmountUpdateEnd kept quiet as well.
        Assert.Equal(["end"], ends);
    }

    /// <summary>
    /// The line starts at the centre, 0.5, and is cut at the range of 0.1 to 0.9. For the target
    /// (-1.5, 1) it runs by (-2, 0.5); a fifth of that reaches x = 0.1, and y = 0.5 + 0.1 = 0.6.
    /// The last row has its target in the centre, which gives no direction, and the top edge is
    /// taken.
    /// </summary>
    [Theory]
    [InlineData(2f, 0.5f, 0.9f, 0.5f)]
    [InlineData(0.5f, 3f, 0.5f, 0.9f)]
    [InlineData(-1.5f, 1f, 0.1f, 0.6f)]
    [InlineData(1f, -1.5f, 0.6f, 0.1f)]
    [InlineData(0.5f, 0.5f, 0.5f, 0.9f)]
    public void AnIndicatorSitsWhereTheLineToItsTargetLeavesTheScreen(float x, float y, float edgeX, float edgeY)
    {
        var indicator = BuiltIn.Load<SceneObject>("Hud/Indicator")!.Instantiate().GetComponent<IndicatorController>()!;
        var (camera, range) = (HudView.Instance.UiCamera, new ViewportRangeDefine { xMin = 0.1f, xMax = 0.9f, yMin = 0.1f, yMax = 0.9f });
        indicator.Setup(hud, hud, camera, camera, range, range);
        Assert.True(Maths.Same(new Vector2(edgeX, edgeY), indicator.CalcIndicatorPosition(new(x, y), new(0.5f))));
    }

    [Theory]
    [InlineData(-8, -1)]
    [InlineData(0, 0)]
    [InlineData(8, 1)]
    public void AnIndicatorPointsDownToSomebodyBehindTheCamera_OnTheRightSide(float x, int side)
    {
        var indicator = BuiltIn.Load<SceneObject>("Hud/Indicator")!.Instantiate().GetComponent<IndicatorController>()!;
        var (eye, flat, target) = (World.Make<Camera>(), HudView.Instance.UiCamera, new SceneObject("target"));
        (eye.FieldOfView, eye.Transform.Position, eye.Transform.Rotation) = (35, new(0, 15, -26), Maths.Euler(30, 0, 0));
        // The camera stands at z = -26, so this point is behind it, where a plain projection would
        // swap left and right.
        target.Transform.Position = new(x, 0, -60);
        indicator.Setup(new SceneObject("me"), target, eye, flat, ViewportRangeDefine.OnScreen, ViewportRangeDefine.BetweenPanels);
        indicator.UpdateTransform();
        var place = flat.WorldToViewport(indicator.SceneObject.Find("Body")!.Transform.Position);
        Assert.Equal(ViewportRangeDefine.BetweenPanels.yMin, place.Y, 3);
        // Rounding comes before the sign, or a tiny float error would turn the middle case from 0
        // into 1 or -1.
        Assert.Equal(side, Math.Sign(Math.Round(place.X - 0.5f, 3)));
    }

    /// <summary>
    /// The wide layout holds from 0.7 to 0.8, both included. The gauge then grows by 108, from 360
    /// to 468, and the left-handed position moves by the same 108, from -22 to -130.
    /// </summary>
    [Theory]
    [InlineData(0.69f, 360, 0, -22)]
    [InlineData(0.7f, 468, 110, -130)]
    [InlineData(0.8f, 468, 110, -130)]
    [InlineData(0.81f, 360, 0, -22)]
    public void TheOwnPanelSpreadsOnATablet(float aspect, int gauge, float skills, float leftHandedGauge)
    {
        var panel = hud.GetComponentInChildren<MyPlayerStatusUI>(true)!;
        // Starts from the wide layout, so that the rows outside the range also prove the way back
        // to the narrow one.
        panel.UpdateView(0.75f);
        panel.UpdateView(aspect);
        var (life, hand) = (panel.SceneObject.Find("Own/Life")!, panel.SceneObject.Find("Skills")!);
        Assert.Equal(gauge, life.Find("Gauge/Front")!.GetComponent<Sprite>()!.Width);
        Assert.Equal(skills, hand.GetComponent<BattleUIObjectPlacementController>()!.RightPlacementData.position.X);
        Assert.Equal(leftHandedGauge, life.GetComponent<BattleUIObjectPlacementController>()!.LeftPlacementData.position.X);
    }

    [Fact]
    public void NoticesTakeTheirTurns()
    {
        var (notices, label) = (BattleInsertUIManager.Instance, hud.FindDeep("Notice", true)!.GetComponentInChildren<Label>(true)!);
        var isAnnounced = false;
        notices.AddFriendlyInsertData("一");
        notices.AddTimeLimitSituationData("二");
        notices.AddMissionInsertData("三", null, null, Tell(), MissionCompleteResultType.NONE);
        var seen = new List<string>();
        for (var look = 0; look < 5; look++)
        {
            World.Seconds(1.1f);
            // Notes the text while the label shows, and otherwise whether the mission's coroutine
            // has run. The third notice leaves this label hidden, so its turn can be seen only by
            // the flag.
            seen.Add(label.SceneObject.ActiveInHierarchy ? label.Text : $"{isAnnounced}");
        }
        Assert.Equal(["一", "二", "False", "False", "True"], seen);

        IEnumerator Tell()
        {
            // The body of an iterator does not run when Tell() is called, only when somebody steps
            // it. The flag therefore stays false until the queue reaches the mission.
            isAnnounced = true;
            yield break;
        }
    }

    [Fact]
    public void AVeilStaysForItsLastUser()
    {
        var (veils, veil) = (WindowBackground.Instance, hud.Find("Root/Veils/Menu")!);
        veils.Active(WindowBackground.BgType.MENU);
        veils.Active(WindowBackground.BgType.MENU);
        // Two users asked for the veil, so the first release must leave it up and only the second
        // takes it down.
        veils.Inactive(WindowBackground.BgType.MENU);
        Assert.True(veil.ActiveSelf);
        veils.Inactive(WindowBackground.BgType.MENU);
        Assert.False(veil.ActiveSelf);
    }

    [Fact]
    public void MovingNumbersAllocateNothing()
    {
        World.Make<Camera>().SceneObject.Tag = Camera.MainTag;
        Hit(1234);
        // Lets the number appear and the first-time work get done, so that the count covers steady
        // movement alone.
        World.Frames(20);
        var before = GC.GetAllocatedBytesForCurrentThread();
        World.Frames(20);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // Proves that there was a number to move during the measured frames. It has to come after
        // the count, as gathering the list allocates.
        Assert.Single(Numbers);
    }
}
