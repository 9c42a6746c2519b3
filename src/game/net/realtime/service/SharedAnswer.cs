namespace ONYR.Network.Realtime;

/// <summary>
/// A long answer of the host that goes to the whole room. Whoever asks soon after the last one shares the next; the longer they are, the
/// longer is the pause.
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
            var written = RealtimeNetwork.Client.Written;
            answer();
            yield return Wait.Seconds((float)RealtimeNetwork.Client.PauseAfter(written));
        }
    }
}
