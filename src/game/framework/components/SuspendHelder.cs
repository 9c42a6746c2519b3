namespace Engine.Extensions;

/// <summary>A counted suspension: the first suspend takes effect, and the last resume ends it.</summary>
public abstract partial class SuspendHelder : ComponentBase
{
    private int count;

    /// <summary>Meanwhile suspend and resume only count.</summary>
    private bool isSpecial;

    protected virtual void ExecuteSuspend() { }
    protected virtual void ExecuteResume() { }

    /// <summary>Comes before the suspension, to note what <see cref="Restore"/> brings back after it.</summary>
    protected virtual void Save() { }
    protected virtual void Restore() { }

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

    public void Resume(int count)
    {
        for (; count > 0; count--) Resume();
    }

    public void ForceResume() => Resume(count);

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
