namespace ONYR.Engine;

/// <summary>What can be asked of and done to every engine object, also to a reference that may be null.</summary>
public static class EngineObjects
{
    /// <summary>False for null and for destroyed objects. Use it instead of comparing with null.</summary>
    public static bool Exists([NotNullWhen(true)] this EngineObject? thing) => thing is { IsGone: false };

    /// <summary>Destroys at the end of the frame, or of the frame in which the delay is over. Until then the thing exists.</summary>
    public static void Destroy(this EngineObject? thing, float delay = 0)
    {
        if (thing.Exists()) World.Current.Scenes.Mark(thing, delay);
    }

    /// <summary>Destroys inside this call.</summary>
    public static void DestroyNow(this EngineObject? thing)
    {
        if (thing.Exists()) thing.End();
    }
}
