/*
 * Checks the life of single windows: one beside the navigator that is opened and closed in quick
 * succession or fails on the way, the code input window, and the loading window with its progress.
 * Each case has its own GameScreens, whose world is stepped frame by frame. Calls that overlap are
 * started as routines on CommonUI, while game.Do and World.Run carry a task to its end before the
 * test goes on. Most tests about closing finish with AssertFree, which has to find nothing left
 * open or blocked.
 */
using System;
using System.Collections;
using System.Linq;
using Engine.Extensions;
using ONYR.Assets;
using ONYR.Engine;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Depth;
using ONYR.UI.Common.Window;
using ONYR.UI.Utility.Load;
using Xunit;
using Answer = ONYR.UI.Common.Window.PasswordInputWindow.PostDecideType;

namespace ONYR.Tests;

public sealed class WindowTests : IDisposable
{
    private readonly GameScreens game = new();

    public void Dispose() => game.Dispose();

    /// <summary>A window beside the navigator.</summary>
    private sealed class Notice : UnmanagedWindowBase
    {
        /// <summary>
        /// Holds "+" and the parameter's id for each load and "-" for each unload. The frame steps
        /// add nothing.
        /// </summary>
        public string Log = "";

        protected override Task? OnWindowActive(WindowParameter? parameter) => Say("load", $"+{parameter?.id}");
        protected override Task? OnWindowFrameIn(WindowParameter? parameter) => Say("in", "");
        protected override Task? OnWindowFrameOut(WindowParameter? parameter) => Say("out", "");
        protected override Task? OnWindowInactive(WindowParameter? parameter) => Say("unload", "-");

        /// <summary>
        /// The mark is written before the step runs, so a step that fails is in the log as well.
        /// </summary>
        private Task? Say(string step, string mark)
        {
            Log += mark;
            return GameScreens.Step(this, step);
        }
    }

    private Notice MakeNotice()
    {
        var made = new SceneObject("Notice", CommonUI.WindowRootTransform);
        made.AddComponent<Panel>();
        made.AddComponent<OnyrPanelDepthSetting>().Setup(OnyrPanelDepth.SystemWindow, 0, true);
        // Hidden before the window component is added, so the window begins closed and nothing of
        // it is shown before the first opening.
        made.SetActive(false);
        var notice = made.AddComponent<Notice>();
        notice.IsEnableBackgroundWindow = true;
        return notice;
    }

    /// <summary>
    /// Calls come so many frames after the first one: "o" opens, "c" closes, "w" waits until it is open. The last one wins, and everybody's
    /// task ends.
    /// </summary>
    [Theory]
    [InlineData("o0", "+0", true)]
    [InlineData("c0", "", false)]
    [InlineData("o0 c2", "+0-", false)]
    [InlineData("o0 w1 c2", "+0-", false)]
    [InlineData("o0 o2", "+0", true)]
    [InlineData("o0 c3 o5", "+0", true)]
    [InlineData("o0 c40 o42", "+0-+42", true)]
    [InlineData("o0 c40 o42 c43", "+0-", false)]
    [InlineData("o0 c40 o80 c120", "+0-+80-", false)]
    public void AWindowGoesWhereItIsWanted(string calls, string log, bool isOpen)
    {
        // In "o0 c3 o5" the window is wanted again before it was unloaded, so it stays loaded with
        // id 0 and the log is "+0". In "o0 c40 o42" the close has already gone through its unload,
        // hence "+0-+42".
        var notice = MakeNotice();
        var (frame, running) = (0, new System.Collections.Generic.List<Routine>());
        foreach (var call in calls.Split(' '))
        {
            var at = int.Parse(call[1..]);
            // The numbers count from the first call, so just the difference is stepped: "o0 c40
            // o42 c43" waits 0, 40, 2 and 1 frames. They have to be in rising order.
            game.World.Frames(at - frame);
            frame = at;
            running.Add(CommonUI.Instance.StartRoutine(call[0] switch
            {
                'o' => notice.OpenAsync(new WindowParameter { id = at }),
                'c' => notice.CloseAsync(),
                _ => new Task(notice.WaitOpenAsync()),
            }));
        }
        // Callers that were overtaken have to end too, otherwise this wait fails.
        game.World.Until(() => running.TrueForAll(run => !run.IsRunning), "all callers");
        Assert.Equal((log, isOpen ? WindowState.Active : WindowState.Inactive, isOpen), (notice.Log, notice.State, notice.IsActive));
        Assert.Equal(isOpen ? 1 : 0, ComponentBase.FindObjects<BackgroundWindow>().Count);
        // Also run for windows that are closed already, where closing and waiting have to end as
        // well.
        notice.Close();
        game.World.Run(notice.WaitCloseAsync());
        game.AssertFree();
    }

    [Theory]
    [InlineData("Notice load")]
    [InlineData("Notice in")]
    [InlineData("Notice out")]
    [InlineData("Notice unload")]
    public void AWindowThatFailsIsClosed(string step)
    {
        game.World.Allow("Notice load", "Notice unload");
        // Hooks report to the failure dialog, animations to the log.
        if (step is "Notice in" or "Notice out") game.World.Expect(step);
        var notice = MakeNotice();
        GameScreens.Failing = step;
        // Begins to wait before anybody has asked for the window, and must be released even though
        // the opening fails or is followed by a close.
        var waiting = CommonUI.Instance.StartRoutine(notice.WaitOpenAsync());
        var both = new[] { notice.OpenAsync(), notice.CloseAsync() };
        foreach (var task in both) game.Do(task);
        // The failure reaches exactly one of the two callers; the other task ends without an
        // error.
        Assert.Single(both, task => task.Error is not null);
        Assert.Equal((WindowState.Inactive, false), (notice.State, notice.IsActive));
        game.World.Until(() => !waiting.IsRunning, "who waits for the window without having asked for it");
        game.AssertFree();
        // The failure was used up by the first attempt, so the same window has to open normally
        // now.
        game.Do(notice.OpenAsync());
        Assert.Equal(WindowState.Active, notice.State);
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("1234", false)]
    [InlineData("12 34", true)]
    [InlineData("123 ", false)]
    [InlineData("123456", true)]
    public void OnlyAWholeCodeIsDecidedOn(string typed, bool isWhole)
    {
        var window = OpenPassword(new());
        // Four characters are too few and five are enough, and a space counts as one: "12 34"
        // passes, "123 " doesn't.
        Field(window).Value = typed;
        Assert.Equal(isWhole, window.GetComponentsInChildren<Button>().Single(button => button.Name == "Decide").Enabled);
    }

    /// <summary>Touches are blocked while the caller works with the code, and free afterwards whatever comes of it.</summary>
    [Theory]
    [InlineData(Answer.Value.CLOSE, false, "")]
    [InlineData(Answer.Value.CLEAR_INPUT, true, "")]
    [InlineData(Answer.Value.NONE, true, "12345")]
    [InlineData(null, true, "12345")]
    public void TheCallerDecidesHowTheCodeWindowGoesOn(Answer.Value? answer, bool staysOpen, string text)
    {
        // Filled in by Work below, which runs as the window's callback when the code is decided
        // on.
        var (given, isBlocked) = ("", false);
        var window = OpenPassword(new() { decideCallback = Work });
        // As an input method writes it.
        Field(window).Value = "１２３４５";
        if (answer is null) game.World.Expect("broken");
        window.OnClickDecide();
        game.World.Seconds(0.6f);
        // The full-width digits arrive as plain "12345". Without a usable answer, after NONE or an
        // exception, the window stays open with its text; CLEAR_INPUT keeps it open but empties
        // the field.
        Assert.Equal(("12345", true, staysOpen), (given, isBlocked, window.IsActive));
        if (staysOpen) Assert.Equal(text, Field(window).Value);
        // Also called when the answer has closed the window already, which must do no harm.
        window.OnClickGoBack();
        game.Settle();
        game.AssertFree();

        IEnumerator Work(string code)
        {
            given = code;
            yield return null;
            // Measured a frame into the work, on the input field itself, which can't be touched
            // while the block is on.
            isBlocked = !CommonUI.CanCollidedObject(Field(ObjectFactory.Window.Single<PasswordInputWindow>()!).SceneObject);
            if (answer is not { } value) throw new InvalidOperationException("broken");
            // The answer goes back as the last value the routine yields.
            yield return new Answer(value);
        }
    }

    private static TextInput Field(PasswordInputWindow window) => window.GetComponentInChildren<TextInput>(includeInactive: true)!;

    private PasswordInputWindow OpenPassword(PasswordInputWindowParameter parameter)
    {
        var window = ObjectFactory.Window.Single<PasswordInputWindow>()!;
        game.Do(NavigationHelper.GoToWindowAsync(window, parameter));
        return window;
    }

    [Theory]
    [InlineData(0.456f, "45%")]
    [InlineData(1.5f, "100%")]
    [InlineData(-0.2f, "0%")]
    public void TheLoadingWindowTellsHowFarItIs(float progress, string text)
    {
        var window = LoadingWindow.Instance!;
        CommonUI.Instance.StartRoutine(window.OpenAsync());
        game.World.Run(window.WaitOpenAsync());
        // Progress stays hidden until a value is reported.
        Assert.False(window.ProgressRoot.ActiveSelf);
        window.SetDownloadCount(3, 10);
        // Percentages are cut off, not rounded, so 0.456 gives 45%, and values outside 0 to 1 are
        // held at the ends.
        window.LoadingProgress = progress;
        Assert.Equal((true, true, text, "3", "10"), (window.ProgressRoot.ActiveSelf, window.DownloadCountRoot.ActiveSelf,
            window.ProgressLabel.Text, window.CurrentDownloadCountLabel.Text, window.TotalDownloadCountLabel.Text));
    }

    /// <summary>The bar catches up in steps of a hundredth, never goes back, and begins anew after it was full.</summary>
    [Theory]
    [InlineData(0.5f, 0.2f, 2, "50%")]
    [InlineData(0f, 0.5f, 11, "10%")]
    [InlineData(0f, 0.5f, 200, "50%")]
    [InlineData(1f, 0.2f, 2, "20%")]
    public void ProgressCatchesUpStepByStep(float from, float to, int frames, string text)
    {
        var window = LoadingWindow.Instance!;
        CommonUI.Instance.StartRoutine(window.OpenAsync());
        game.World.Run(window.WaitOpenAsync());
        LoadingController.Instance.LoadingProgress = from;
        // A full bar takes a hundred steps, so 200 frames are enough to reach any starting value.
        game.World.Frames(200);
        LoadingController.Instance.LoadingProgress = to;
        // From 0, 11 frames give 10% and 200 stop at the goal of 50%. A lower goal leaves 50%
        // standing, but after 100% the bar takes the new 20% directly.
        game.World.Frames(frames);
        Assert.Equal(text, window.ProgressLabel.Text);
        LoadingController.OnReportDownloadCount(3, 7);
        Assert.Equal("3", window.CurrentDownloadCountLabel.Text);
    }
}
