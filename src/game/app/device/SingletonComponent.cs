namespace ONYR.Libraries.DevicePushHelper;

/// <summary>A component of which there is one. It is made when it is first needed, and outlives all scenes.</summary>
public abstract class SingletonComponent<T> : ComponentBase where T : SingletonComponent<T>, new()
{
    private sealed class Cache { public T? One; }

    public static T Instance
    {
        get
        {
            var cache = World.State<Cache>();
            return cache.One.Exists() ? cache.One : cache.One = FindObjects<T>().FirstOrDefault() ?? Make();
        }
    }

    private static T Make()
    {
        var made = Util.CreateObject<T>("(singleton) " + typeof(T).FullName);
        made.SceneObject.Keep();
        return made;
    }
}
