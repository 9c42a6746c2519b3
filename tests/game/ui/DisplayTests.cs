/*
 * Shows badges, counters, labels, switches, effects and other small displays in a headless world
 * and compares what they show with fixed texts, sprites and numbers. Show puts a template under
 * the screen's root and returns the component to test, and Texts gathers its labels into one
 * string; other tests build their component by hand. Where a component takes its settings as it
 * enters the screen, the test makes a detached object, fills it in and only then sets its parent.
 * Time passes only through the world's steps, so a test can stop in the middle of an animation.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Common;
using ONYR.UI.Common.Const;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Exchange;
using Xunit;

namespace ONYR.Tests;

/// <summary>Small displays, from the templates that players see.</summary>
public sealed class DisplayTests : IDisposable
{
    private readonly HeadlessWorld world = new HeadlessWorld().WithSounds();
    private readonly HeadlessScreen screen;

    public DisplayTests()
    {
        screen = new(world);
        // The limits must be set before an amount is shown. The coin limit of 999 is the one that
        // cuts 5000 down further below.
        OnyrConst.Setup(new() { max_value = new() { goods = new() { coin = 999, money = 9999, soul = 99 } } });
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Searches the children too, since the component need not sit on the template's root. The
    /// result is null-forgiven, so a template without it fails at the first use.
    /// </summary>
    private T Show<T>(string template) where T : Component =>
        BuiltIn.Load<SceneObject>(template)!.Instantiate(screen.Root).GetComponentInChildren<T>()!;

    /// <summary>
    /// Empty labels are left out, so a display that shows nothing gives "" and not a row of blanks.
    /// </summary>
    private static string Texts(Component shown) =>
        string.Join(' ', shown.GetComponentsInChildren<Label>().Select(label => label.Text).Where(text => text.Length > 0));

    [Theory]
    [InlineData(0, "")]
    [InlineData(99, "99")]
    [InlineData(100, "99+")]
    [InlineData(-1, "!")]
    public void ABadgeCountsToNinetyNine(int number, string shown)
    {
        var badge = Show<NumberBadgeUnit>("Home/NumberBadge");
        // The badge first shows a 5, so that the row with 0 proves that an earlier number is
        // cleared away.
        badge.Number = 5;
        // A negative number in the test data stands for the call of AttentionOn and isn't handed
        // to Number.
        if (number < 0) badge.AttentionOn();
        else badge.Number = number;
        Assert.Equal(shown, Texts(badge));
        Assert.Equal(shown.Length > 0, badge.GetComponentInChildren<Sprite>().Exists());
    }

    /// <summary>
    /// From 10,000 on the price is told in 万, and from 100,000,000 on in 億: 49,500 / 10,000 is
    /// 4.95. Digits that don't fit are cut, not rounded: 54,129,999 is 5412.9999万 and shows 5412万.
    /// </summary>
    [Theory]
    [InlineData(9999, "9999")]
    [InlineData(49_500, "4.95万")]
    [InlineData(3_000_000, "300万")]
    [InlineData(54_129_999, "5412万")]
    [InlineData(148_500_000, "1.485億")]
    public void AnExchangeTellsWhatItCosts(int price, string shown)
    {
        var counter = Show<ExchangeItemCounterLabel>("Home/exchange/ExchangeItemCounterLabel");
        counter.SetCounter(price);
        Assert.Equal(shown, Texts(counter));
    }

    /// <summary>
    /// Under NONE a level at its maximum gets the colour on the slash and the maximum only. Under
    /// LOWER_MAX_LEVEL the whole text is coloured while the level is below the maximum, 10 of 40,
    /// and nothing is at 40 of 40.
    /// </summary>
    [Theory]
    [InlineData(LevelDisplayData.LevelAndMaxLevelColorApplyState.NONE, 40, "40[ff0000]/40[-]")]
    [InlineData(LevelDisplayData.LevelAndMaxLevelColorApplyState.LOWER_MAX_LEVEL, 10, "[ff0000]10/40[-]")]
    [InlineData(LevelDisplayData.LevelAndMaxLevelColorApplyState.LOWER_MAX_LEVEL, 40, "40/40")]
    public void ALevelIsColouredByItsRule(LevelDisplayData.LevelAndMaxLevelColorApplyState rule, int level, string shown)
    {
        var label = new SceneObject("Level").AddComponent<Label>();
        new LevelDisplayData
        {
            LevelAndMaxLevelLabel = label,
            LevelAndMaxLevelColorState = rule,
            MaxLevelColorCode = "ff0000",
        }.SetLevel(level, 40);
        Assert.Equal(shown, label.Text);
    }

    [Fact]
    public void LimitBreaksToComeBlink()
    {
        var marks = Show<LimitBreakLevelDisplay>("Myroom/LimitBreakLevelDisplay");
        // Of the five marks two are reached, two more are still to come up to 4, and the last lies
        // beyond that, hence plain, plain, _yw, _yw, _g.
        marks.Setup(2, 4);
        var names = marks.GetComponentsInChildren<Sprite>().Select(sprite => sprite.SpriteName.Replace("gauge_limitbreak", ""));
        Assert.Equal(["", "", "_yw", "_yw", "_g"], names.Take(5));
        world.Seconds(0.25f);
        // Skipping one takes the second and third marks, the pair at the border: the reached one
        // keeps its full alpha while the one to come has begun to fade.
        Assert.Equal([false, true], marks.GetComponentsInChildren<Sprite>().Skip(1).Take(2).Select(sprite => sprite.Alpha < 1));
    }

    [Fact]
    public void LimitBreaksThatWereGainedWhileHiddenStayLit()
    {
        var marks = Show<LimitBreakLevelDisplay>("Myroom/LimitBreakLevelDisplay");
        marks.Setup(2, 4);
        var blinking = marks.GetComponentsInChildren<TweenAlpha>()[2];
        // Steps on by 0.05 seconds until the factor is lower than in the step before, which means
        // that the tween is on its way back. The marks are hidden in that phase, so a tween that
        // merely went on from there would leave a mark half faded.
        for (var before = 0f; blinking.Factor >= before; world.Seconds(0.05f)) before = blinking.Factor;
        marks.SceneObject.SetActive(false);
        // This Setup reaches the marks while they are inactive; all of them now count as reached
        // and must be fully lit once they are shown.
        marks.Setup(4, 4);
        marks.SceneObject.SetActive(true);
        world.Seconds(0.25f);
        Assert.All(marks.GetComponentsInChildren<Sprite>(), sprite => Assert.Equal(1, sprite.Alpha));
    }

    [Fact]
    public void AmountsStayWithinTheGamesLimits_AndRunToTheirTarget()
    {
        var done = "";
        var panel = new SceneObject("Panel").AddComponent<PlayerStatusDisplay>();
        panel.CoinLabel = panel.AddComponent<Label>();
        panel.OnCompletedUpdateCoinAmount = () => done += "done";
        // Sets a known start of 0 as well as checking the lower limit, so the run to 800 below has
        // a range of 1 to 799 to be caught in.
        panel.SetCoinAmount(-5, isInterpolate: false);
        Assert.Equal("0", panel.CoinLabel.Text);
        panel.SetCoinAmount(800, isInterpolate: true);
        world.Seconds(0.2f);
        Assert.InRange(int.Parse(panel.CoinLabel.Text), 1, 799);
        world.Seconds(1);
        // The callback appends, so a second call during the run would read "donedone".
        Assert.Equal(("800", "done"), (panel.CoinLabel.Text, done));
        panel.SetCoinAmount(5000, isInterpolate: false);
        Assert.Equal("999", panel.CoinLabel.Text);
    }

    /// <summary>
    /// Only the largest unit is told and the rest is dropped: 25 hours are one day and one hour,
    /// and show as 1日前.
    /// </summary>
    [Theory]
    [InlineData(25 * 60, "1日前")]
    [InlineData(59, "59分前")]
    [InlineData(12 * 60, "12時間前")]
    public void ALastLoginIsTold(int minutes, string shown) =>
        Assert.Equal(shown, PlayerStatusDisplay.SetLoginTimeDisplay(TimeSpan.FromMinutes(minutes)));

    [Fact]
    public void PartsAreToldInPercent()
    {
        var bar = new SceneObject("Bar").AddComponent<UI.Common.ProgressBar>();
        (bar.ProgressLabel, bar.ProgressGauge) =
            (bar.SceneObject.AddComponent<Label>(), bar.SceneObject.AddComponent<Engine.ProgressBar>());
        bar.InitializeProgressBar(3);
        var shown = new List<string>();
        // 1 of 3 is 33.3 percent; 4 of 3 would be 133.3 and is held at 100.
        foreach (var progress in new[] { 1, 4 })
        {
            bar.UpdateProgress(progress);
            shown.Add(bar.ProgressLabel.Text);
        }
        Assert.Equal(["33.3%", "100.0%"], shown);
    }

    [Fact]
    public void OnlyPagesOpenFromATextsLinks()
    {
        var text = screen.Add<Label>("Text", 0, 0, 400, 60);
        text.Text = "[url=file:///etc/hosts]一[/url][url=https://example.com/]二二二[/url]";
        // The first link has one character and the second three of the same width, so the border
        // lies at a quarter of the printed width. 0.3 is thus in the second link, and 0.2 and 0.1
        // are in the first.
        var links = text.SceneObject.AddComponent<UILabelURLController>();
        links.Label = text;
        links.Setup();
        world.Frames(2);
        var width = text.PrintedSize.X;
        // The finger slips from the second link to the first one.
        screen.Press(text.LocalRect.X + width * 0.3f, 0);
        screen.Release(text.LocalRect.X + width * 0.2f, 0);
        screen.Tap(text.LocalRect.X + width * 0.1f, 0);
        // The link under the press counts, not the one under the release. The tap on the file link
        // comes last, so it would have replaced this value if it had opened.
        Assert.Equal("https://example.com/", Machine.Current.Opened);
    }

    [Fact]
    public void ASwitchThatHidesWhileItSlidesKeepsItsState()
    {
        const float On = 28;
        var told = new List<bool>();
        var toggle = Show<UI.Common.Interaction.OnyrSwitch>("Common/Switch");
        toggle.OnChangeSwitch = told.Add;
        screen.Tap(0, 0);
        // The second tap comes while the knob still slides from the first and must be ignored;
        // otherwise the switch would be off again.
        screen.Tap(0, 0);
        world.Seconds(0.3f);
        Assert.Equal((On, true), (toggle.Sum!.Transform.LocalPosition.X, toggle.Status));
        toggle.OnClickSwitch();
        // The click starts a slide that the hiding breaks off. The switch returns to its last
        // settled state, and told gets no second entry.
        toggle.IsActive = false;
        toggle.IsActive = true;
        Assert.Equal((On, true), (toggle.Sum.Transform.LocalPosition.X, toggle.Status));
        Assert.Equal([true], told);
    }

    [Fact]
    public void LabelsGetTheirFontsByName()
    {
        world.Expect("フォント情報が設定されていません");
        var replacer = BuiltIn.Load<SceneObject>("Prefabs/Common/BaseSystemComponents")!.Instantiate().GetComponent<DynamicFontReplacer>()!;
        var title = BuiltIn.Load<Font>("Fonts/Title");
        // Before the first replacement even a known name gives the system font. Afterwards "Title"
        // finds its own, while an empty or unknown name still falls back.
        Assert.Equal(replacer.systemFontGetter, replacer.GetUIFont("Title"));
        replacer.ReplaceDynamicFont(SequenceType.PRODUCTION);
        replacer.ReplaceDynamicFont(SequenceType.DEVELOPMENT);
        Assert.Equal([title, replacer.systemFontGetter, replacer.systemFontGetter],
            new[] { "Title", "", "Unknown" }.Select(replacer.GetUIFont));

        var setter = SceneObject.Detached("Setter").AddComponent<DynamicFontSetter>();
        setter.FontArray = [.. new[] { "Unknown", "Title" }.Select(name =>
            new UseFont { FontName = name, TargetLabel = new SceneObject(name, setter.SceneObject).AddComponent<Label>() })];
        // The setter was filled while detached, as it hands out the fonts once it is on the
        // screen.
        setter.SceneObject.SetParent(screen.Root);
        world.Frames();
        Assert.Equal([replacer.systemFontGetter, title], setter.FontArray.Select(use => use.TargetLabel.Font));
    }

    [Fact]
    public void EffectsThatIgnoreTheGamesTimeGoOnWhileItStands()
    {
        var systems = new[] { true, false }.Select(plays =>
        {
            var system = new SceneObject("Sparks", screen.Root).AddComponent<ParticleSystem>();
            (system.Loops, system.Duration) = (true, 100);
            if (plays) system.Play();
            else system.Stop();
            return system;
        }).ToList();
        new SceneObject("Effect", screen.Root).AddComponent<IgnoreTimeScaleParticleController>().TargetList = systems;
        world.Seconds(1);
        var before = systems[0].Time;
        Clock.Scale = 0;
        world.Seconds(1);
        // The clock stands, yet the effect goes on by the full second.
        Assert.Equal(1, systems[0].Time - before, 0.05f);
        Clock.Scale = 1;
        world.Seconds(1);
        // With the clock running again the total is 2 and not 3, so the controller's own steps
        // aren't added to the normal ones.
        Assert.Equal(2, systems[0].Time - before, 0.05f);
        // The system that was stopped must not be set going by the controller; it reports that it
        // is paused.
        Assert.Equal([false, true], systems.Select(system => system.IsPaused));
    }

    [Fact]
    public void ABackgroundGrowsOnce_AndPicturesTakeTheirButtonsTint()
    {
        var (plain, swelling) = (Ground(BgSizeAdjuster.BgSettingType.NORMAL), Ground(BgSizeAdjuster.BgSettingType.TWEEN_SCALE));
        var button = screen.Add<Sprite>("Button", 0, 0, 100, 100).SceneObject.AddComponent<Button>();
        var tint = button.SceneObject.AddComponent<UIButtonColorAssistant>();
        (tint.ButtonSprite, tint.SpriteList) = (button.GetComponent<Sprite>(), [screen.Add<Sprite>("Mark", 0, 200, 50, 50)]);
        world.Frames(2);
        // The plain ground takes the factor 1.2 itself, and its adjuster is gone afterwards, so it
        // can't grow a second time. The swelling one keeps its scale and passes 1.2 on as the end
        // of its tween.
        Assert.Equal(new Vector3(1.2f, 1.2f, 1), plain.Transform.LocalScale);
        Assert.Equal((Vector3.One, new(1.2f, 1.2f, 1)), (swelling.Transform.LocalScale, swelling.GetComponent<TweenScale>()!.To));
        Assert.Null(plain.GetComponent<BgSizeAdjuster>());

        Assert.Equal(Colour.White, tint.SpriteList[0].Colour);
        screen.Press(0, 0);
        world.Seconds(0.2f);
        // The mark isn't pressed itself; it follows the tint of the button, after 0.2 seconds for
        // the change of colour.
        Assert.Equal(button.PressedTint, tint.SpriteList[0].Colour);

        SceneObject Ground(BgSizeAdjuster.BgSettingType type)
        {
            var ground = SceneObject.Detached("Ground");
            ground.AddComponent<BgSizeAdjuster>().SettingType = type;
            // The tween is switched off before the ground enters the screen, so that it doesn't
            // alter the scale that the test reads.
            if (type == BgSizeAdjuster.BgSettingType.TWEEN_SCALE) ground.AddComponent<TweenScale>().Enabled = false;
            ground.SetParent(screen.Root, keepWorld: false);
            return ground;
        }
    }

    [Fact]
    public void AFilmThatCantBePreparedStillEnds()
    {
        var hasEnded = false;
        var film = SceneObject.Detached("Film").AddComponent<MoviePlayerObject>();
        (film.IsFade, film.MeshRenderer) = (false, film.SceneObject.AddComponent<MeshRenderer>());
        film.SceneObject.SetParent(screen.Root);
        film.Setup("movie_none", () => hasEnded = true);
        film.PlayMovie();
        // The callback must come although the film can't be prepared, or whoever waits for the end
        // would be stuck.
        world.Until(() => hasEnded, "the end");
    }
}
