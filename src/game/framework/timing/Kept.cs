/*
 * Times one section at a time: Start names it and Stop files its duration under that name.
 */
namespace Engine.Extensions;

public partial class ProcessStopWatch
{
    public void Start(string? name = null)
    {
        section = string.IsNullOrEmpty(name) ? $"Unknown{unnamed++}" : name;
        watch.Start();
    }

    public void Stop(bool isOutput = true)
    {
        watch.Stop();
        var (ended, time) = (section, watch.Elapsed);
        section = null;
        watch.Reset();
        if (ended is null) return;
        // Add throws on a name that is already there, so a name serves once until Clear.
        times.Add(ended, time);
        if (isOutput) OutputResult(ended, time);
    }

    public void Clear()
    {
        times.Clear();
        unnamed = 1;
    }

    public static void OutputResult(string name, TimeSpan time) => Log.Info($"<color=cyan>{name}: {time}</color>");
}
