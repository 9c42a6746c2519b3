namespace Engine.Extensions;

/// <summary>A singleton component. It is looked up in the loaded scenes, and never created on demand.</summary>
public abstract partial class SingletonComponentBase<T> : ComponentBase, ISingle where T : SingletonComponentBase<T>
{
    private sealed class Cache
    {
        public T? Found;
        /// <summary>When a search found nothing: no need to look again until something new can be found.</summary>
        public int MissingSince = -1;
    }

    /// <summary>The instance. Where the scene may have none, call <see cref="Validation"/> first.</summary>
    public static T Instance
    {
        get
        {
            var cache = World.State<Cache>();
            if (!cache.Found.Exists() && cache.MissingSince != World.Current.Scenes.SinglesVersion) Search(cache);
            return cache.Found!;
        }
    }

    /// <summary>Whether the scene has one.</summary>
    public static bool Validation() => Instance.Exists();

    void ISingle.Forget()
    {
        var cache = World.State<Cache>();
        if (ReferenceEquals(cache.Found, this)) cache.Found = null;
    }

    private static void Search(Cache cache)
    {
        var all = FindObjects<T>();
        if (all.Count > 1) Log.Warning($"シングルトンのコンポーネント<{typeof(T).FullName}>が複数存在します。");
        cache.Found = all.FirstOrDefault();
        cache.MissingSince = all.Count == 0 ? World.Current.Scenes.SinglesVersion : -1;
    }
}
