/*
 * Runs a routine's first step inside Start and resumes it from the Step methods. A routine holds
 * one slot until it ends: it is due when the slot has Steps, parked when only the Routine is
 * there, and leaves a hole when both are gone. After a step that did more than yield null,
 * AfterStep ends it, parks it or wraps it in a RoutineStack. Slots move only in Compact, at the
 * start of StepAll, so indices hold while routines start and stop others in mid-pass.
 */
namespace ONYR.Engine;

/// <summary>Steps the routines of a world in the order in which they were started.</summary>
internal sealed class RoutineRunner
{
    /// <summary>Steps is there when the routine is due in every frame; it is none while the routine waits for something.</summary>
    private struct Slot
    {
        public IEnumerator? Steps;
        public Routine? Routine;
    }

    private Slot[] slots = new Slot[64];
    private int count;
    private int holes;
    private int awaitingEndOfFrame;
    private bool hasEnded;

    /// <summary>How many routines wait for an answer since this frame, and the number of that frame.</summary>
    private int asked, frame;

    /// <summary>The slot whose routine is being stepped. A number, since storing references costs as much as a step.</summary>
    private int stepping = -1;

    /// <summary>Some began in this frame to wait for an answer, and it hasn't come.</summary>
    public bool HaveAsked => asked > 0;

    private Routine? Current => stepping < 0 ? null : slots[stepping].Routine;

    /// <summary>
    /// The first step runs before this returns, so the routine may have ended already. If the owner
    /// is not active, the iterator is disposed without a step.
    /// </summary>
    public Routine Start(Component owner, IEnumerator steps, string? name)
    {
        ArgumentNullException.ThrowIfNull(steps);
        var routine = new Routine(this, owner, name);
        if (!owner.Exists() || !owner.SceneObject.ActiveInHierarchy)
        {
            Log.Error($"{owner} can't start a routine: its object is not active.");
            routine.State = RoutineState.Refused;
            RoutineStack.GiveUp(steps);
            return routine;
        }
        Link(routine);
        routine.Steps = steps;
        var slot = routine.Slot = count++;
        if (slot == slots.Length) Array.Resize(ref slots, slot * 2);
        slots[slot] = new Slot { Steps = steps, Routine = routine };

        // Another routine's step may have called this. Marking that routine as stepping keeps Stop
        // from disposing its iterator during the inner step; restoring the old value covers deeper
        // nesting.
        var (outer, outerSlot) = (Current, stepping);
        var outerWasStepping = outer?.IsStepping ?? false;
        if (outer is not null) outer.IsStepping = true;
        StepOne(slot, steps);
        if (outer is not null) outer.IsStepping = outerWasStepping;
        stepping = outerSlot;
        return routine;
    }

    /// <summary>Who asked before the frame that begins now isn't waited for.</summary>
    public void ForgetAsked() => (asked, frame) = (0, frame + 1);

    /// <summary>Steps all that are due, then those that waited for one that ended meanwhile.</summary>
    public void StepAll()
    {
        // With 40 slots the 11th hole brings this on, with 1000 the 65th.
        if (holes > 64 || holes > count / 4) Compact();
        Pass();
        GoOnAfterEnded();
    }

    /// <summary>Steps those whose answer has come after their turn.</summary>
    public void StepAnswered()
    {
        PassOver(static wait => wait is IAnswer { IsOver: true });
        GoOnAfterEnded();
    }

    /// <summary>
    /// Slot 2 may wait for slot 5, which ends after slot 2 had its turn; the extra pass resumes 2
    /// at once. It repeats because 2 may be awaited too.
    /// </summary>
    private void GoOnAfterEnded()
    {
        while (hasEnded)
        {
            hasEnded = false;
            PassOver(static wait => wait is Routine { IsRunning: false });
        }
    }

    public void StepEndOfFrame()
    {
        if (awaitingEndOfFrame == 0) return;
        PassOver(static wait => wait == Wait.EndOfFrame);
    }

    private void Pass()
    {
        // Routines started during the pass lie beyond this; they had their first step in Start.
        var last = count;
        var i = 0;
        // The guard stands around the loop, not around each step: most steps are a few nanoseconds of work.
        while (i < last)
        {
            try
            {
                var seenHoles = holes;
                for (; i < last; i++)
                {
                    var slot = slots[i];
                    if (slot.Steps is { } steps)
                    {
                        stepping = i;
                        var goesOn = steps.MoveNext();
                        // A changed hole count means that some routine ended during the step,
                        // perhaps this one, so AfterStep must look. Otherwise a yielded null
                        // leaves it due.
                        if (goesOn && steps.Current is null && holes == seenHoles) continue;
                        AfterStep(i, slot.Routine!, steps, goesOn);
                        seenHoles = holes;
                    }
                    else if (slot.Routine is { Wait: IWait wait } routine && wait.IsOver) StepOne(i, routine.Steps!);
                }
            }
            catch (Exception e)
            {
                // The exception may come from MoveNext or from a wait's IsOver. A routine stopped
                // in its own step has left the slot already, so its exception is only logged.
                if (slots[i].Routine is { } failed) Fail(failed, failed.Steps!, e);
                else Log.Exception(e);
                i++;
            }
        }
        stepping = -1;
    }

    private void PassOver(Func<object?, bool> isDue)
    {
        var last = count;
        for (var i = 0; i < last; i++)
            if (slots[i] is { Steps: null, Routine: { Wait: not null } routine } && isDue(routine.Wait)) StepOne(i, routine.Steps!);
        stepping = -1;
    }

    private void StepOne(int slot, IEnumerator steps)
    {
        var routine = slots[slot].Routine!;
        Unpark(routine);
        slots[slot].Steps = steps;
        stepping = slot;
        try
        {
            var goesOn = steps.MoveNext();
            AfterStep(slot, routine, steps, goesOn);
        }
        catch (Exception e) { Fail(routine, steps, e); }
    }

    private void AfterStep(int slot, Routine routine, IEnumerator steps, bool goesOn)
    {
        // Iterators that yield only null never need a stack. At the first other value the stack
        // adopts the iterator, and runs on at once if that wait is already over.
        if (goesOn && steps.Current is not null && steps is not RoutineStack && routine.IsRunning)
        {
            var stack = new RoutineStack(steps);
            routine.Steps = slots[slot].Steps = steps = stack;
            goesOn = stack.Adopt();
        }
        // Tested before goesOn: Stop has ended this routine and left its iterator to be disposed
        // here. A second End would count the hole twice.
        if (!routine.IsRunning) RoutineStack.GiveUp(steps);
        else if (!goesOn) End(routine, RoutineState.Finished);
        else if (steps.Current is { } wait) Park(slot, routine, wait);
    }

    private void Park(int slot, Routine routine, object wait)
    {
        if (wait != Wait.EndOfFrame && wait is not IWait)
        {
            Log.Warning($"A routine of {routine.Owner} yielded a {wait.GetType().Name}, which is no wait; it goes on in the next frame.");
            return;
        }
        routine.Wait = wait;
        slots[slot].Steps = null;
        if (wait == Wait.EndOfFrame) awaitingEndOfFrame++;
        if (wait is Routine awaited) awaited.IsAwaited = true;
        if (wait is not IAnswer) return;
        routine.AskedIn = frame;
        asked++;
    }

    private void Unpark(Routine routine)
    {
        if (routine.Wait == Wait.EndOfFrame) awaitingEndOfFrame--;
        // One parked in frame 7 and resumed in frame 8 was dropped from the count by ForgetAsked;
        // taking it off again would give -1.
        if (routine.Wait is IAnswer && routine.AskedIn == frame) asked--;
        routine.Wait = null;
    }

    public void Stop(Routine routine)
    {
        if (!routine.IsRunning) return;
        var isInStep = routine == Current || routine.IsStepping;
        var steps = routine.Steps!;
        // Ended before the disposal, so that a finally block that calls Stop again finds nothing
        // to do.
        End(routine, RoutineState.Stopped);
        if (!isInStep) RoutineStack.GiveUp(steps);
    }

    private void Fail(Routine routine, IEnumerator steps, Exception exception)
    {
        // Take succeeds when the innermost iterator takes faults and its wait threw from IsOver;
        // the stack is then due again. After a throw out of its own step the stack has emptied
        // itself, and Take refuses.
        if (steps is RoutineStack stack && routine.IsRunning && stack.Take(exception))
        {
            Unpark(routine);
            slots[routine.Slot].Steps = steps;
            return;
        }
        var state = RoutineState.Failed;
        // The iterator keeps the error itself, so the routine counts as finished and its Error
        // stays null.
        if (steps is ITakesFault task)
        {
            task.Fault(exception);
            state = RoutineState.Finished;
        }
        else
        {
            RoutineStack.GiveUp(steps);
            // Work that gives itself up has not failed.
            if (exception is OperationCanceledException) state = RoutineState.Stopped;
            else
            {
                routine.Error = exception;
                if (exception is IHandledFailure) Log.Info($"{routine.Owner}: {exception.Message}");
                else Log.Exception(exception, routine.Owner.ToString());
            }
        }
        if (routine.IsRunning) End(routine, state);
    }

    private void End(Routine routine, RoutineState state)
    {
        Unpark(routine);
        routine.State = state;
        slots[routine.Slot] = default;
        holes++;
        routine.Steps = null;
        hasEnded |= routine.IsAwaited;
        Unlink(routine);
    }

    private static void Link(Routine routine)
    {
        var owner = routine.Owner;
        routine.NextOfOwner = owner.FirstRoutine;
        if (owner.FirstRoutine is { } first) first.PreviousOfOwner = routine;
        owner.FirstRoutine = routine;
    }

    private static void Unlink(Routine routine)
    {
        if (routine.PreviousOfOwner is { } previous) previous.NextOfOwner = routine.NextOfOwner;
        else routine.Owner.FirstRoutine = routine.NextOfOwner;
        if (routine.NextOfOwner is { } next) next.PreviousOfOwner = routine.PreviousOfOwner;
    }

    /// <summary>
    /// Closes the holes, keeps the order of the rest and tells each moved routine its new slot. It
    /// must not run during a pass, whose indices it would shift.
    /// </summary>
    private void Compact()
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            if (slots[i].Routine is not { } routine) continue;
            if (kept != i)
            {
                slots[kept] = slots[i];
                routine.Slot = kept;
            }
            kept++;
        }
        Array.Clear(slots, kept, count - kept);
        count = kept;
        holes = 0;
    }
}
