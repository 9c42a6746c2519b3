using System.Collections.Concurrent;
using System.Diagnostics;
using System.Threading;

namespace ONYR.Engine;

/// <summary>
/// What other threads bring to a world, at the start of each frame. Who has asked for a load or a call in the frame itself gets the result
/// still within it, if that comes soon: on the way to the home dozens follow one another, and a frame for each would add up.
/// </summary>
internal sealed class Answers(World world)
{
    /// <summary>Seconds since its start after which a frame goes to the screen without further answers.</summary>
    private const double Patience = 0.008;

    /// <summary>How many follow one another within a frame of a stepped world: about as many as a real one has time for.</summary>
    private const int MostInTurn = 3;

    private readonly ConcurrentQueue<Action> posted = new();
    private readonly ManualResetEventSlim news = new();
    private readonly List<Errand> errands = [];
    private long began;
    private int due;

    public void Add(Errand errand) => errands.Add(errand);

    public void Post(Action work)
    {
        posted.Enqueue(work);
        news.Set();
    }

    public void BeginFrame()
    {
        began = Stopwatch.GetTimestamp();
        world.Routines.ForgetAsked();
        Await();
        due = errands.Count;
    }

    /// <summary>
    /// Delivers what had begun before this frame. A stepped world repeats exactly only when the rest comes later, however fast it is.
    /// </summary>
    public void Deliver()
    {
        Deliver(due);
        RunPosted();
    }

    public void EndFrame()
    {
        // A server has then answered this world before the next one takes its turn.
        Await();
        if (world.Clock.Source is not SteppedTime time)
            while (world.Routines.HaveAsked && Patience - Stopwatch.GetElapsedTime(began).TotalSeconds is > 0 and var left
                && news.Wait(TimeSpan.FromSeconds(left)))
            {
                RunPosted();
                LetGoOn();
            }
        else if (time.AnswersSoon)
            for (var left = MostInTurn; left > 0 && world.Routines.HaveAsked; left--)
            {
                Deliver(errands.Count, isWithinFrame: true);
                LetGoOn();
                Await();
            }
    }

    /// <summary>What was made and destroyed since the last steps is so for the next ones, as it would be in a new frame.</summary>
    private void LetGoOn()
    {
        world.Hooks.Start();
        world.Routines.StepAnswered();
        world.Scenes.DestroyMarked();
    }

    private void Await()
    {
        foreach (var errand in errands) errand.Await();
    }

    private void Deliver(int count, bool isWithinFrame = false)
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
            if (!errands[i].Deliver(isWithinFrame)) errands[kept++] = errands[i];
        errands.RemoveRange(kept, count - kept);
    }

    private void RunPosted()
    {
        news.Reset();
        for (var left = posted.Count; left > 0 && posted.TryDequeue(out var work); left--) World.Guard(work);
    }
}
