/*
 * Checks the coroutine-driven Task type: how links of a chain follow each other, how errors are
 * gathered and passed on, and how cancelling, side-by-side runs, retries and results behave. Most
 * tests build tasks from Work, let a HeadlessWorld run them to their end and then compare the log
 * with an expected order. The log is an instance field, and xUnit builds a new instance for each
 * test case, so it starts empty. Tests with several phases clear it or read just its tail.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Libraries.Exceptions;
using ONYR.Testing;
using Xunit;
using AggregateException = Engine.Extensions.AggregateException;

namespace ONYR.Tests;

public sealed class TaskTests
{
    private sealed class Host : ComponentBase;

    private readonly List<string> log = [];

    /// <summary>
    /// Waits the given number of frames, logs its name and then throws if told to, so the name is
    /// in the log even for a failing run. The finally entry is written on a normal end, on a throw
    /// and when a suspended iterator is disposed, which shows whether abandoned work was cleaned
    /// up. An iterator that was never stepped has not entered the try and logs nothing.
    /// </summary>
    private IEnumerator Work(string name, int frames = 1, bool fails = false)
    {
        try
        {
            for (var i = 0; i < frames; i++) yield return null;
            log.Add(name);
            if (fails) throw new InvalidOperationException(name);
        }
        finally { log.Add($"{name} left"); }
    }

    /// <summary>
    /// A task without an Error gives an empty array instead of null, so the result can be compared
    /// directly.
    /// </summary>
    private static string[] Errors(Task task) => [.. task.Error?.Exceptions.Select(e => e.Message) ?? []];

    [Fact]
    public void AnErrorSkipsTheRestOfTheChain_AndArrivesOnce()
    {
        using var world = new HeadlessWorld();
        var heard = new List<Exception>();
        // Two handlers for different exception types sit at the end of the chain. The failure of
        // "b" must pass over the link for "c" and reach the handler whose type fits, and no other.
        var chain = Task.Empty().ContinueWith(() => Work("a")).ContinueWith(() => Work("b", fails: true)).ContinueWith(() => Work("c"))
            .OnError<InvalidOperationException>(heard.Add).OnError<ArgumentException>(heard.Add);
        world.Run(chain);
        Assert.Equal(["a", "a left", "b", "b left"], log);
        Assert.Equal(TaskStatus.Faulted, chain.Status);
        Assert.Equal(["b"], heard.Select(e => e.Message));
    }

    [Fact]
    public void AFactorysExceptionEndsEveryLinkOfTheChain()
    {
        using var world = new HeadlessWorld();
        // The factory throws before it hands back any task, so there is no iterator that could
        // carry the failure. The link itself has to become Faulted, or the outer task would wait
        // forever.
        var inner = Task.Empty().ContinueWith(() => Work("a")).ContinueWithTask(() => throw new InvalidOperationException("factory"))
            .OnComplete(task => log.Add($"inner {task.Status}"));
        var outer = inner.ContinueWith(() => Work("never")).OnComplete(task => log.Add($"outer {task.Status}"));
        world.Run(outer);
        Assert.Equal(["a", "a left", "inner Faulted", "outer Faulted"], log);
        Assert.Equal(["factory"], Errors(outer));
    }

    [Fact]
    public void AConditionThatThrowsEndsTheTaskThatWaitsForIt()
    {
        using var world = new HeadlessWorld();
        var task = new Task(Wait()).OnComplete(ended => log.Add(ended.Status.ToString()));
        world.Run(task);
        Assert.Equal(["cleaned", "Faulted"], log);

        IEnumerator Wait()
        {
            // The condition throws while it is being polled, not inside this body. The finally
            // runs just if the failing task also disposes the suspended iterator, and it has to do
            // so before the completion callback logs "Faulted". The name is written in full
            // because the local function Wait hides the type.
            try { yield return ONYR.Engine.Wait.While(() => throw new InvalidOperationException("condition")); }
            finally { log.Add("cleaned"); }
        }
    }

    [Fact]
    public void AStepMayStartARoutineThatWaitsForItsOwnTask()
    {
        using var world = new HeadlessWorld();
        var host = new SceneObject("host").AddComponent<Host>();
        // The local functions capture this variable, so the compiler wants it assigned before
        // Begin is called. Calling Begin merely creates the iterator; its body runs later, when
        // the variable already holds the real task.
        Task task = null!;
        task = new Task(Begin());
        world.Run(task);
        // The run ends with the task, while the waiter is a routine of the host and needs further
        // frames to notice that and log its entry.
        world.Frames(2);
        Assert.Equal(["task", "task left", "waiter"], log);

        IEnumerator Begin()
        {
            // The waiter starts in the middle of a step of the very task it waits for. It must
            // neither step that task a second time nor end early, so "waiter" comes after "task
            // left".
            host.StartRoutine(Wait());
            yield return Work("task");
        }

        IEnumerator Wait()
        {
            yield return task;
            log.Add("waiter");
        }
    }

    [Fact]
    public void TheSharedEmptyTaskKeepsNoErrors()
    {
        using var world = new HeadlessWorld();
        world.Expect("careless");
        // A throwing callback and a forced cancel are both aimed at what Task.Empty() returns.
        // Neither may leave a trace, or the chain built on the next Task.Empty() would start out
        // failed.
        Task.Empty().OnComplete(_ => throw new InvalidOperationException("careless"));
        Task.Empty().ForceCancel();
        var next = Task.Empty().ContinueWith(() => Work("next", frames: 0));
        world.Run(next);
        Assert.True(next.IsCompleted);
    }

    [Fact]
    public void ErrorsOfCallbacksAndOfAnInnerTaskSurface()
    {
        using var world = new HeadlessWorld();
        // A throwing callback leaves the status at RanToCompletion and does not keep the next
        // callback from running, but its exception is still recorded in Error.
        var careless = new Task(Work("a")).OnComplete(_ => throw new InvalidOperationException("callback"))
            .OnComplete(_ => log.Add("next callback"));
        world.Run(careless);
        Assert.Equal((TaskStatus.RanToCompletion, "callback", "next callback"), (careless.Status, Errors(careless)[0], log[^1]));

        var inner = new Task(Fail());
        var outer = new Task(inner);
        world.Run(outer);
        // The two exceptions inside the thrown aggregate arrive as separate entries, not as one
        // wrapper. The inner task's Error is null afterwards, as the outer task has taken the
        // errors over.
        Assert.Equal(["one", "two"], Errors(outer));
        Assert.Null(inner.Error);

        static IEnumerator Fail()
        {
            yield return null;
            throw new AggregateException(new InvalidOperationException("one"), new InvalidOperationException("two"));
        }
    }

    [Fact]
    public void ASideBySideRunEndsWithItsLast_AndReportsAllFailures()
    {
        using var world = new HeadlessWorld();
        var host = world.Make<Host>();
        // The static form and the one bound to a host component must behave alike, so both go
        // through the same checks. The log is cleared in between because they share it.
        foreach (var run in new Func<Task[], Task>[] { Task.WhenAllTask, tasks => host.WhenAllTask(tasks) })
        {
            log.Clear();
            var all = run(
            [
                new Task(Work("slow", frames: 5)), new Task(Work("bad", fails: true)),
                Task.Empty().ContinueWithTask(() => throw new InvalidOperationException("factory")), Task.Return(1),
            ]);
            world.Run(all);
            // "bad" fails after one frame and "slow" needs five, so finding "slow" here proves
            // that a failure does not cut the other members short. The errors are sorted before
            // comparing, which leaves their order open.
            Assert.Contains("slow", log);
            Assert.Equal(["bad", "factory"], Errors(all).Order());
        }
        // With no members there is nothing to wait for: the task is complete as soon as it is
        // started, without a frame being stepped.
        var none = host.WhenAllTask();
        host.StartRoutine(none);
        Assert.True(none.IsCompleted);
    }

    [Fact]
    public void AMemberThatIsStoppedCountsAsCancelled()
    {
        using var world = new HeadlessWorld();
        var host = world.Make<Host>();
        var all = host.WhenAllTask(new Task(Work("a", frames: 99)));
        // The members run on one host and the waiting routine on another. Stopping the first host
        // therefore ends the member but not the waiter, which has to learn of it through a
        // TaskCanceledException instead of waiting on.
        var other = world.Make<Host>().StartRoutine(all);
        host.StopAllRoutines();
        world.Until(() => !other.IsRunning);
        Assert.IsType<TaskCanceledException>(Assert.Single(all.Error!.Exceptions));

        // Whoever waits for several hears what went wrong, and not what was given up for it.
        var waiting = new Task(host.WhenAllTask(new Task(Work("a", frames: 99)), new Task(Work("bad", fails: true))).OrFail());
        other = world.Make<Host>().StartRoutine(waiting);
        // Three frames are enough for "bad" to fail after its single one, while the 99-frame
        // member is still running and gets cancelled by the stop.
        world.Frames(3);
        host.StopAllRoutines();
        world.Until(() => !other.IsRunning);
        Assert.Equal(["bad"], Errors(waiting));

        // A maintenance and a new day have both shown a window, and neither is an error.
        var notices = new Task(host.WhenAllTask(
            Task.Empty().ContinueWithTask(() => throw new MaintenanceException(0, "closed")),
            Task.Empty().ContinueWithTask(() => throw new DateChangeExeption(0, "new day"))).OrFail());
        world.Run(notices);
        // Both members fail, yet one exception is left over, and it must still be recognisable as
        // an IHandledFailure.
        Assert.IsAssignableFrom<IHandledFailure>(Assert.Single(notices.Error!.Exceptions));
    }

    /// <summary>Attempts that fail before one succeeds, automatic retries, the player's answers; then what comes of it.</summary>
    [Theory]
    [InlineData(0, 0, "", 1, TaskStatus.RanToCompletion, 0)]
    [InlineData(1, 2, "", 2, TaskStatus.RanToCompletion, 1)]
    [InlineData(99, 2, "n", 3, TaskStatus.Canceled, 0)]
    [InlineData(99, 2, "yn", 6, TaskStatus.Canceled, 0)]
    [InlineData(4, 2, "y", 5, TaskStatus.RanToCompletion, 1)]
    [InlineData(99, 1, null, 2, TaskStatus.Canceled, 0)]
    public void Retries(int failures, int automatic, string? answers, int attempts, TaskStatus status, int successes)
    {
        using var world = new HeadlessWorld();
        var tried = 0;
        var asked = 0;
        var raised = 0;
        Task.OnRetryTaskSuccess += () => raised++;
        // The first attempt and the automatic retries come before any question, and a yes buys a
        // fresh round of the same size. With 4 failures, 2 automatic retries and "y", attempts 1
        // to 3 fail, the player agrees, attempt 4 fails and attempt 5 succeeds. With "yn" two
        // rounds of 3 make 6 attempts. Without a question function the task is cancelled after the
        // first round.
        var retry = Task.CreateRetryTask(
            () => new Task(Work("attempt", fails: tried++ < failures)),
            answers is null ? null : (_, _) => Task.Return(answers[asked++] == 'y'), automatic);
        var after = retry.ContinueWith(() => Work("after"));
        world.Run(after);
        // The success event is expected when a retry was needed, not when the first attempt
        // succeeds. Comparing the count of questions with the number of answers shows that each
        // answer was used once.
        Assert.Equal((attempts, status, successes, answers?.Length ?? 0), (tried, retry.Status, raised, asked));
        Assert.Empty(Errors(retry));
        // The following link runs even after a cancelled retry, and the failures of the attempts
        // do not show up as errors.
        Assert.Contains("after", log);
    }

    [Fact]
    public void WhatIsGivenUpCleansUp_WithoutTellingThatItCompleted()
    {
        using var world = new HeadlessWorld();
        var host = world.Make<Host>();
        var attempt = Task.CreateRetryTask(() => new Task(Work("attempt", frames: 99)), null);
        var chain = attempt.ContinueWith(() => Work("never")).OnComplete(_ => log.Add("completed")).OnEnd(() => log.Add("ended"));
        host.StartRoutine(chain);
        world.Frames(9);
        // No frame is stepped between this and the check, so deactivating the host must dispose
        // the running attempt and call OnEnd at once, while OnComplete stays silent.
        host.IsActive = false;
        Assert.Equal(["attempt left", "ended"], log);

        var cancelled = new Task(Work("a", frames: 99)).OnComplete(_ => log.Add("completed"));
        // One step by hand brings the iterator into its try block; without it, cancelling would
        // find no finally to run and "a left" would be missing.
        cancelled.MoveNext();
        cancelled.ForceCancel();
        // The first two entries belong to the chain above. OnComplete adds none here either.
        Assert.Equal(["a left"], log[2..]);
        Assert.False(cancelled.MoveNext());
        Assert.Equal(["Task force canceled."], Errors(cancelled));
    }

    [Fact]
    public void AResultPassesAlongTheChain()
    {
        using var world = new HeadlessWorld();
        // Each link gets the value of the one before and a setter for its own: 2 + 3 gives 5, and
        // 5 + 4 gives 9.
        var sum = Task.Return(2).ContinueWith<int>((value, set) => Add(value, 3, set))
            .ContinueWith<int>((value, set) => Add(value, 4, set));
        world.Run(sum);
        Assert.Equal(9, sum.Result);

        var broken = new Task<int>(_ => Work("broken", fails: true));
        world.Run(broken);
        // The task failed before a value was set, so reading Result throws instead of handing out
        // a default. The exception type is the aliased one from Engine.Extensions, not the one in
        // System.
        Assert.Throws<AggregateException>(() => broken.Result);

        static IEnumerator Add(int a, int b, Action<int> set)
        {
            yield return null;
            set(a + b);
        }
    }
}
