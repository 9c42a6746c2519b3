namespace Engine.Extensions;

/// <summary>Something that several parties may hold at once: it is suspended by the first and resumed with the last.</summary>
public abstract class SuspendHelder : ComponentBase
{
    private int count;
    private bool isSpecial;

    protected virtual void ExecuteSuspend() { }
    protected virtual void ExecuteResume() { }
    protected virtual void Save() { }
    protected virtual void Restore() { }

    public bool IsSuspend() => count > 0 && !isSpecial;
    public int GetSuspendCount() => count;

    public void Suspend()
    {
        if (++count == 1 && !isSpecial) Hold();
    }

    public void Resume()
    {
        if (count < 1) return;
        if (count == 1 && !isSpecial) LetGo();
        count--;
    }

    public void Suspend(int count)
    {
        for (; count > 0; count--) Suspend();
    }

    public void Resume(int count)
    {
        for (; count > 0; count--) Resume();
    }

    public void ForceResume() => Resume(count);

    /// <summary>Until it is disabled, suspends and resumes only count.</summary>
    public void EnableSpecial()
    {
        if (IsSuspend()) LetGo();
        isSpecial = true;
    }

    public void DisableSpecial()
    {
        isSpecial = false;
        if (count > 0) Hold();
    }

    private void Hold()
    {
        Save();
        ExecuteSuspend();
    }

    private void LetGo()
    {
        ExecuteResume();
        Restore();
    }
}
