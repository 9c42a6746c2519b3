namespace ONYR.Engine;

/// <summary>An iterator that takes what escapes from its own step, so that it ends with an error instead of ending its caller.</summary>
public interface ITakesFault : IEnumerator
{
    void Fault(Exception exception);
}

/// <summary>
/// A routine with the routines it waits for, stepped as one. A nested routine that ends without waiting costs no frame.
/// Only the innermost wait is shown, and none once the stack has ended.
/// </summary>
public sealed class RoutineStack(IEnumerator first) : IEnumerator, IDisposable
{
    private IEnumerator? top = first;
    private Stack<IEnumerator>? outer;
    private bool isStepping;
    private bool isGivenUp;

    /// <summary>null for the next frame, <see cref="Wait.EndOfFrame"/>, or a wait that is not over.</summary>
    public object? Current { get; private set; }

    public bool MoveNext()
    {
        // A step has started a routine that waits for this very stack.
        if (isStepping) return true;
        Current = null;
        while (top is { } step)
        {
            if (!Advance(step)) top = outer is { Count: > 0 } ? outer.Pop() : null;
            else if (Halts(step.Current)) return true;
        }
        return false;
    }

    /// <summary>Takes over a first iterator that was stepped before it turned out to need a stack.</summary>
    internal bool Adopt() => Halts(top!.Current) || MoveNext();

    private bool Advance(IEnumerator step)
    {
        isStepping = true;
        try { return step.MoveNext() && !isGivenUp; }
        catch (Exception e) when (step is ITakesFault)
        {
            ((ITakesFault)step).Fault(e);
            return false;
        }
        catch
        {
            isGivenUp = true;
            throw;
        }
        finally
        {
            isStepping = false;
            if (isGivenUp) Dispose();
        }
    }

    /// <summary>Gives a fault of the current wait to the task that waits, if it is one; the stack then goes on without it.</summary>
    public bool Take(Exception exception)
    {
        if (top is not ITakesFault task) return false;
        task.Fault(exception);
        top = outer is { Count: > 0 } ? outer.Pop() : null;
        return true;
    }

    private bool Halts(object? yielded)
    {
        switch (yielded)
        {
            case IEnumerator nested:
                (outer ??= new()).Push(top!);
                top = nested;
                return false;
            case IWait { IsOver: true }:
                return false;
            default:
                Current = yielded;
                return true;
        }
    }

    /// <summary>
    /// Gives up: every nested iterator is disposed, innermost first, so that their finally blocks run.
    /// Called from inside a step, it waits for the end of that step.
    /// </summary>
    public void Dispose()
    {
        isGivenUp = true;
        if (isStepping) return;
        Current = null;
        while (top is { } step)
        {
            top = outer is { Count: > 0 } ? outer.Pop() : null;
            GiveUp(step);
        }
    }

    internal static void GiveUp(IEnumerator step)
    {
        try { (step as IDisposable)?.Dispose(); }
        catch (Exception e) { Log.Exception(e); }
    }

    void IEnumerator.Reset() => throw new NotSupportedException();
}
