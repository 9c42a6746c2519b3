namespace ONYR.Network.Realtime;

/// <summary>
/// A long answer of the host that goes to the whole room. Whoever asks within a second of the last one shares the next: otherwise a member
/// could drive the host beyond the service's limits, and so out of its own room.
/// </summary>
public sealed class SharedAnswer(Component host, Action answer)
{
    private Routine? answering;
    private bool isAsked;

    public void Ask()
    {
        isAsked = true;
        if (answering is not { IsRunning: true }) answering = host.StartRoutine(Answer());
    }

    private IEnumerator Answer()
    {
        while (isAsked)
        {
            isAsked = false;
            answer();
            yield return Wait.Seconds(1);
        }
    }
}
