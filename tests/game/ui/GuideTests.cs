/*
 * Checks the tutorial guide, the window for newly unlocked features, the raid guide pop-up and the
 * character limits of text fields by calling their handlers from code. A test puts its pages into
 * MasterData.TutorialGuide or hands them to Setup, builds the window from a template with Make,
 * opens it and plays the clicks itself. It lets time pass through game.Do and game.World wherever
 * an opening, a page turn or a closing has to finish before the next check. Shown turns the
 * visible parts into one string, and callbacks write into told, so a callback that comes twice is
 * noticed.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Const;
using ONYR.UI.Common.Setting;
using ONYR.UI.Common.Window;
using Xunit;
using static ONYR.UI.Common.Window.DisplayGuidePopUpDefine;

namespace ONYR.Tests;

public sealed class GuideTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so neither the game nor the entries in told
    /// carry over.
    /// </summary>
    private readonly GameScreens game = new();
    private readonly List<string> told = [];

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The ! marks check nothing: a wrong template path or a missing component shows up as a null
    /// reference here or at the first use.
    /// </summary>
    private static T Make<T>(string template) where T : Component =>
        BuiltIn.Load<SceneObject>(template)!.Instantiate(CommonUI.WindowRootTransform).GetComponent<T>()!;

    /// <summary>
    /// Keeps the order in which the names are passed, so the expected strings must list the parts
    /// in that same order.
    /// </summary>
    private static string Shown(Component window, params string[] names) =>
        string.Join(' ', names.Where(name => window.SceneObject.Find(name)!.ActiveInHierarchy));

    [Fact]
    public void TheGuideTurnsItsPagesAndGivesTheVoicesBack()
    {
        // Two pages for group 2 and three for group 3 make five in a row, so four clicks on Next
        // lead from the first to the last.
        MasterData.TutorialGuide = Guides((2, 2), (3, 3));
        var window = Make<TutorialGuideWindow>("Window/TutorialGuideWindow");
        // Set to a value other than 0 before the window opens, so that both the silence during the
        // guide and the return to 0.8 can be seen.
        OnyrSound.Instance.VoiceVolume = 0.8f;
        game.Do(window.OpenAsync(
            new TutorialGuideWindowParameter { tutorialMasterDatas = [Tutorial(2), Tutorial(3)], onClickOkButton = () => told.Add("ok") }));
        Assert.Equal(0, OnyrSound.Instance.VoiceVolume);
        Assert.Equal("Next Guide/Arrows/Right", Buttons());
        for (var i = 0; i < 4; i++) window.OnClickNextButton();
        Assert.Equal("Ok Guide/Arrows/Left", Buttons());
        window.OnClickOkButton();
        // The second click comes while the window is closing and must not call the callback again;
        // told holds a single "ok".
        window.OnClickOkButton();
        game.World.Until(() => !window.IsActive, "the closed guide");
        Assert.Equal(["ok"], told);
        Assert.Equal(0.8f, OnyrSound.Instance.VoiceVolume);
        game.AssertFree();

        string Buttons() => Shown(window, "Next", "Ok", "Guide/Arrows/Left", "Guide/Arrows/Right");
    }

    [Fact]
    public void NewFeaturesAreNamedAndThenExplained()
    {
        MasterData.TutorialGuide = Guides((1, 1), (2, 1), (3, 1));
        var window = Make<TutorialUnlockWindow>("Window/TutorialUnlockWindow");
        var paper = window.SceneObject.Find("Paper")!.GetComponent<ONYR.Engine.Widget>()!;
        // Taken before the first opening, as the height to which the paper is compared in both
        // rounds.
        var usual = paper.Height;
        // The same window is opened twice, so the second round also shows that it can be used
        // again after closing.
        foreach (var tutorials in new[] { 1, 3 })
        {
            game.Do(window.OpenAsync(new TutorialUnlockWindowParameter
            {
                tutorialMasterDatas = [.. Enumerable.Range(1, tutorials).Select(Tutorial)],
                onClickOkButton = () => told.Add("read")
            }));
            // Split gives one piece more than there are marks, so three features with a mark each
            // give 4 - 1 = 3.
            Assert.Equal(tutorials, window.SceneObject.Find("Paper/Text")!.GetComponent<Label>()!.Text.Split('・').Length - 1);
            Assert.Equal(tutorials > 2, paper.Height > usual);
            window.OnClickOkButton();
            // The guide is not opened by the test but follows from the click on Ok, so it has to
            // be waited for.
            var guide = Open<TutorialGuideWindow>();
            for (var i = 1; i < tutorials; i++) guide.OnClickNextButton();
            guide.OnClickOkButton();
            game.World.Until(() => !guide.IsActive, "the closed guide");
            game.AssertFree();
        }
        Assert.Equal(["read", "read"], told);
    }

    /// <summary>The window, once it has opened by itself.</summary>
    private T Open<T>() where T : UnmanagedWindowBase
    {
        game.World.Until(() => World.Current.Scenes.Find<T>().Exists(window => window.State == WindowState.Active), typeof(T).Name);
        // Single throws if more than one such window is found, so a second guide opened by mistake
        // fails here.
        return World.Current.Scenes.Find<T>().Single();
    }

    /// <summary>
    /// Stands in for the raid's window. The guide gets it together with the method's name as a
    /// string, so renaming the method means changing that string too.
    /// </summary>
    private sealed class Raid : Component
    {
        public int Closed { get; private set; }

        [Callable] public void OnClickCloseButton() => Closed++;
    }

    [Theory]
    [InlineData(1, "Close", false)]
    [InlineData(3, "Next Normal/Pager/Dots", false)]
    [InlineData(3, "Next Loop/Pager/Dots", true)]
    public void ARaidsGuideTurnsItsPagesUntilItCanBeClosed(int pages, string first, bool goesRound)
    {
        var raid = game.World.Make<Raid>();
        var guide = Make<GuidePopUpWindowController>("Guide/GuidePopUp");
        // The second page has another format than its neighbours, so turning three pages passes
        // from one format to the other and back.
        guide.Setup(new() { isEnableLoopScroll = goesRound },
            [.. Enumerable.Range(1, pages).Select(i => new GuidePopUpFormat { pageValue = i, formatType = i == 2
                ? GuidePopUpFormatType.ONE_IMAGE_TYPE : GuidePopUpFormatType.FULL_TYPE, imageName = "none" })], raid, "OnClickCloseButton");
        guide.OpenWindowStartEvent();
        guide.OpenWindowEndEvent();
        game.World.Seconds(0.5f);
        Assert.Equal(first, Buttons());
        for (var i = 1; i < pages; i++)
        {
            guide.SceneObject.Find("Next")!.GetComponent<Button>()!.Clicked.Raise();
            game.World.Frames(1);
            // Raising Clicked goes straight to the handlers, so the block against touches has to
            // be checked on its own: on after one frame, off a second later.
            Assert.True(CommonUI.IsInputBlocked, "A double click would skip a page.");
            game.World.Seconds(1);
            Assert.False(CommonUI.IsInputBlocked);
        }
        // With three pages the dots still follow "Close", with one page nothing does, hence only
        // the start is compared.
        Assert.StartsWith("Close", Buttons());
        guide.SceneObject.Find("Close")!.GetComponent<Button>()!.Clicked.Raise();
        Assert.Equal(1, raid.Closed);
        // One more turn on the last page: a looping guide goes from 3 to 1, the other stays where
        // it is.
        guide.SceneObject.Find("Next")!.GetComponent<Button>()!.Clicked.Raise();
        game.World.Seconds(1);
        guide.CloseWindowStartEvent();
        var grid = guide.SceneObject.Find(goesRound ? "Loop/Pages/Grid" : "Normal/Pages/Grid")!;
        Assert.Equal(goesRound ? "1" : pages.ToString(), Assert.Single(grid.Children, page => page.ActiveSelf).Name);
        guide.IsActive = false;
        // After the rewind the guide must open as it did at first, although it was left at its
        // end.
        guide.Rewind();
        guide.IsActive = true;
        guide.OpenWindowStartEvent();
        game.World.Seconds(1);
        Assert.Equal(first, Buttons());
        guide.Release();

        string Buttons() => Shown(guide, "Close", "Next", "Normal/Pager/Dots", "Loop/Pager/Dots");
    }

    /// <summary>A number that no kind has leaves the field as it is.</summary>
    [Theory]
    [InlineData(5, CharLimitType.BATTLE_PASSWORD)]
    [InlineData(6, CharLimitType.FRIEND_ID)]
    [InlineData(0, CharLimitType.INITIAL)]
    public void TextFieldsTakeTheLimitOfTheirKind(int wanted, CharLimitType kind)
    {
        var input = Make<TextInput>("Common/Input");
        var setting = input.SceneObject.AddComponent<UIInputSetting>();
        // The field begins as FRIEND_ID, so a case that expects another kind passes only if the
        // call changes it.
        setting.CharLimitType = CharLimitType.FRIEND_ID;
        setting.UpdateCharLimitType(wanted);
        // The number behind the kind is itself the limit that the input must have.
        Assert.Equal((kind, (int)kind), (setting.CharLimitType, input.CharacterLimit));
    }

    /// <summary>
    /// The tutorial's number is also its group, so Tutorial(2) leads to the pages that Guides made
    /// for group 2.
    /// </summary>
    private static MasterTutorialData Tutorial(int group) => new() { tutorial_id = group, tutorial_guide_group_id = group };

    /// <summary>So many pages for each group.</summary>
    private static MasterDataList<int, MasterTutorialGuideData> Guides(params (int Group, int Pages)[] groups)
    {
        // Ids are the group times ten plus the page, as 20 and 21 for (2, 2). More than ten pages
        // in a group would run into the ids of the next one.
        var list = new MasterDataList<int, MasterTutorialGuideData>(8);
        foreach (var (group, pages) in groups)
            for (var i = 0; i < pages; i++)
                list.Add(group * 10 + i, new() { tutorial_guide_id = group * 10 + i, group_id = group, guide_text = "text" });
        return list;
    }
}
