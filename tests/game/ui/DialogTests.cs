/*
 * Asks questions through the common dialog and opens the battle entry notice, then checks which
 * action follows from a touch, the back key or a window that is taken away. The constructor
 * creates the dialog and gives its four buttons actions that write a word into acted. Ask opens a
 * question and returns while its routine still waits for an answer; a test then answers through
 * Touch or NavigationHelper, waits for the routine to end and compares acted. Most of that waiting
 * is done by stepping frames of the world in GameScreens, whose AssertFree tells whether anything
 * still covers the scene.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Window;
using Xunit;
using Kind = ONYR.UI.Common.Base.CommonWindowButtonSetting.Kind;
using Result = ONYR.UI.Common.Base.CommonWindow.ButtonActionResult;

namespace ONYR.Tests;

public sealed class DialogTests : IDisposable
{
    private readonly GameScreens game = new();
    private readonly CommonWindowHelper helper = new();
    private readonly List<string> acted = [];

    public DialogTests()
    {
        // The window is made under the root that GameScreens has brought up; field initialisers
        // run before this body, so that root exists by now. Run comes first because Dialog is
        // null-forgiven and the tests use it at once.
        game.World.Run(helper.CreateSystemWindow(CommonUI.WindowRootTransform));
        helper.OnActionInFrameOne = () => acted.Add("one");
        helper.OnActionInFrameTwo = () => acted.Add("two");
        helper.OnActionOutFrameCenter = () => acted.Add("centre");
        helper.OnActionOutFrameLeft = () => acted.Add("left");
    }

    public void Dispose() => game.Dispose();

    private CommonWindow Dialog => helper.CommonWindow!;

    /// <summary>
    /// Returns the running routine and not its result, as the routine ends only with an answer. It
    /// must be called before Touch, since it waits until the dialog is ACTIVE and then lets one
    /// more frame pass.
    /// </summary>
    private Routine Ask(params Kind[] kinds)
    {
        var asking = CommonUI.Instance.StartRoutine(helper.OpenWindowAsync("題", "本文", false, kinds));
        game.World.Until(() => Dialog.State == NavigationState.ACTIVE, "the dialog");
        LetListen();
        return asking;
    }

    /// <summary>In the frame in which a question has opened it hears no answer yet.</summary>
    private void LetListen() => game.World.Frames();

    /// <summary>
    /// Finds the button by its path below the dialog and turns its world position into a screen
    /// point for the finger. Two frames pass after the press and two after the release, so that
    /// both are seen as separate events.
    /// </summary>
    private void Touch(CommonWindow dialog, string path)
    {
        var at = CommonUI.CommonCamera.WorldToScreen(dialog.SceneObject.Find(path)!.Transform.Position);
        var input = World.State<InputState>();
        input.Press(new(at.X, at.Y));
        game.World.Frames(2);
        input.Release(new(at.X, at.Y));
        game.World.Frames(2);
    }

    /// <summary>As over a fight that is played alone, and paused.</summary>
    [Fact]
    public void ADialogOpensAndClosesWhileTheTimeStandsStill()
    {
        // With a scale of 0 an opening or closing that counted scaled time would never get on, and
        // one of the waits below could not end.
        Clock.Scale = 0;
        var asking = Ask(Kind.OK);
        Touch(Dialog, "Paper/Rows/Buttons/One");
        game.World.Until(() => !asking.IsRunning, "the answer");
        Assert.Equal(["one"], acted);
    }

    /// <summary>The answer's action runs when the dialog has closed and the screen behind is free again.</summary>
    [Theory]
    [InlineData("Paper/Rows/Buttons/One", "one")]
    [InlineData("Paper/Rows/Buttons/Two", "two")]
    [InlineData("Paper/Rows/Last/Centre", "centre")]
    [InlineData("Paper/Rows/Last/Left", "left")]
    [InlineData("back key", "centre")]
    [InlineData("closed from elsewhere", null)]
    [InlineData("destroyed", null)]
    [InlineData("hidden", null)]
    public void AQuestionEndsWithItsAnswer(string button, string? action)
    {
        // The back key has no button of its own: this setting makes it answer as the outer centre
        // button, which is why its row expects "centre".
        helper.BackkeyActionResult = Result.OUT_CENTER;
        helper.SetButtonsOutFrame(Kind.CONFIRMATION, Kind.QUIT);
        var asking = Ask(Kind.CANCEL, Kind.OK);
        // One background lies behind the open question; AssertFree at the end wants none.
        Assert.Single(ComponentBase.FindObjects<BackgroundWindow>());
        // A name that matches no branch is taken as the path of a button to touch. The three ways
        // that take the dialog away must end the waiting routine too, without an action.
        if (button == "back key") NavigationHelper.Instance.OnBackKey();
        else if (button == "destroyed") helper.Release();
        else if (button == "hidden") CommonUI.InatciveTheActiveWindow();
        else if (button == "closed from elsewhere") CommonUI.ResetAllCommonUI(false);
        else Touch(Dialog, button);
        game.World.Until(() => !asking.IsRunning, "the answer");
        // A null action stands for an empty list, so a row with null fails if any button's action
        // has run.
        Assert.Equal(action is null ? [] : [action], acted);
        // Who asks a moment too late gets an answer as well.
        if (button != "destroyed") game.World.Run(Dialog.GetButtonAction(null));
        game.AssertFree();
    }

    [Fact]
    public void AQuestionWithoutButtonsHasOneToCloseIt()
    {
        // Ask gets no kinds here, so the outer Close button is the one to touch. It ends the
        // question without writing to acted.
        Dialog.SetEnableOutFrameButton(true);
        var asking = Ask();
        Touch(Dialog, "Paper/Rows/Last/Close");
        game.World.Until(() => !asking.IsRunning, "the answer");
        Assert.Empty(acted);
        game.AssertFree();
    }

    /// <summary>Who starts over while the notice is open isn't led on from it.</summary>
    [Theory]
    [InlineData("Paper/Rows/Last/Centre", 1)]
    [InlineData("back key", 1)]
    [InlineData("closed from elsewhere", 0)]
    public void ANoticeLeadsOnOnlyWhenItWasRead(string button, int times)
    {
        var led = 0;
        // The callback counts instead of setting a flag, so that a notice which leads on twice
        // fails as well.
        BattleEntryCheckWindow.Instance.Open(BattleEntryCheckWindow.TransitionDestination.NONE, onClose: () => led++);
        CommonWindow? notice = null;
        // The notice is looked up anew in each check, because it doesn't exist yet when Open
        // returns. The assignment inside the condition keeps the window for the touch and for the
        // wait for its end.
        game.World.Until(() => (notice = ComponentBase.FindObjects<CommonWindow>().FirstOrDefault()) is { State: NavigationState.ACTIVE },
            "the notice");
        LetListen();
        if (button == "back key") NavigationHelper.Instance.OnBackKey();
        else if (button == "closed from elsewhere") CommonUI.ResetAllCommonUI(false);
        else Touch(notice!, button);
        game.World.Until(() => !notice.Exists(), "its end");
        Assert.Equal(times, led);
        game.AssertFree();
    }

    [Fact]
    public void AQuestionThatCannotOpenActsOnNothing()
    {
        // A first question is answered so that the helper has an earlier answer behind it. The
        // failing one must not act on that answer again, and for this acted is cleared in between.
        var first = Ask(Kind.OK);
        Touch(Dialog, "Paper/Rows/Buttons/One");
        game.World.Until(() => !first.IsRunning, "the answer");
        acted.Clear();
        // Three kinds are asked for, but the frame has two buttons, One and Two. The error is kept
        // in the task, where it is read after Do has seen the routine end.
        var failing = helper.OpenWindowAsync("", "", false, Kind.OK, Kind.OK, Kind.OK);
        game.Do(failing);
        Assert.Equal("初期化指定数に対しボタンの数が足りません。", failing.Error!.Exceptions.Single().Message);
        Assert.Empty(acted);
        game.AssertFree();
    }

    /// <summary>Also while the notice is still on its way.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(40)]
    public void ANoticeCanBeTakenAway(int frames)
    {
        BattleEntryCheckWindow.Instance.Open(BattleEntryCheckWindow.TransitionDestination.NONE, onClose: () => acted.Add("read"));
        // The counts put Release at different points after Open, from the first frame on.
        // Whichever point it hits, "read" must not be written and input must not stay blocked.
        game.World.Frames(frames);
        BattleEntryCheckWindow.Instance.Release();
        game.World.Frames(3);
        Assert.Empty(acted);
        Assert.False(CommonUI.IsInputBlocked);
        game.AssertFree();
    }

    [Fact]
    public void LooksFollowTheKinds()
    {
        Dialog.SetEnableOutFrameButton(true);
        Dialog.InitOutFrameButtonParameters(Kind.OK, Kind.QUIT);
        Dialog.InitUI("", "一行", Kind.NONE, Kind.GOTO_STORY);
        // The height is copied here, with one line of text and no title, since Paper is looked up
        // again at each use and will show the later height.
        var (small, rows) = (Paper.Height, "Paper/Rows/");
        // The empty title and the button of kind NONE are hidden, while the second button stays:
        // false, false, true.
        Assert.Equal([false, false, true],
            new[] { rows + "Title", rows + "Buttons/One", rows + "Buttons/Two" }.Select(path => Dialog.SceneObject.Find(path)!.ActiveSelf));
        Assert.Equal(("btnbase1_l_gn", "btntxt_story"), (Sprite(rows + "Buttons/Two"), Sprite(rows + "Buttons/Two/Caption")));
        Assert.Equal(("btnbase1_l_rd", "btnbase3_m_bl"), (Sprite("Paper/Rows/Last/Centre"), Sprite("Paper/Rows/Last/Left")));
        Dialog.InitUI("題", string.Concat(Enumerable.Repeat("行\n", 8)), Kind.OK);
        // Eight lines and a title make the paper higher by at least 100, but by no more than 400,
        // so it neither stays as it was nor grows without bound.
        Assert.InRange(Paper.Height, small + 100, small + 400);
        // A value outside the enum throws, unlike NONE, which is a known kind whose parameter is
        // null.
        Assert.Throws<KeyNotFoundException>(() => Dialog.InitButtonParameter((Kind)99));
        Assert.All(Enum.GetValues<Kind>(), kind => Assert.Equal(kind == Kind.NONE, CommonWindowButtonSetting.GetParameter(kind) is null));

        string Sprite(string path) => Dialog.SceneObject.Find(path)!.GetComponent<Sprite>()!.SpriteName;
    }

    private Sprite Paper => Dialog.SceneObject.Find("Paper")!.GetComponent<Sprite>()!;
}
