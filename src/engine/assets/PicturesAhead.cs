using System.Collections.Concurrent;
using Job = System.Threading.Tasks.Task;
using Parallel = System.Threading.Tasks.Parallel;

namespace ONYR.Engine;

/// <summary>
/// Pictures that will be shown soon. They are unpacked on other threads and go to the card a part each frame, so that whoever asks for
/// them finds them ready. Dispose it when they are in use, or no longer wanted.
/// </summary>
public sealed class PicturesAhead : IDisposable
{
    /// <summary>What the window hands to the card when it has a moment.</summary>
    internal sealed class Waiting
    {
        public readonly ConcurrentQueue<TextureData> Pictures = new();

        /// <summary>That of the game's screen in the window. Without one it is 0, and nobody takes the pictures.</summary>
        public volatile int ScreenHeight;

        /// <summary>What a small window doesn't need of them takes no memory while they wait.</summary>
        public void Fit(IEnumerable<TextureData> pictures)
        {
            if (ScreenHeight is not (> 0 and var height)) return;
            foreach (var picture in pictures) picture.Halve(height, again: false);
        }

        /// <summary>Those that the card had before are unpacked anew.</summary>
        public void Take(IEnumerable<TextureData> pictures, bool again = false)
        {
            if (ScreenHeight is not (> 0 and var height)) return;
            foreach (var picture in pictures)
            {
                picture.Halve(height, again);
                Pictures.Enqueue(picture);
            }
        }
    }

    private readonly Waiting waiting = World.State<Waiting>();
    private readonly List<object> held = [];
    private bool isOver;

    private PicturesAhead(Action<PicturesAhead> read)
    {
        // Where many games run that draw nothing, pictures stay packed.
        if (!SystemMemory.IsForTests) Job.Run(() => read(this));
    }

    /// <summary>All pictures of packages. Files that are missing or damaged are left to those who will ask for them.</summary>
    public static PicturesAhead In(IReadOnlyCollection<(string Path, uint? Crc)> packageFiles)
    {
        var decoded = World.State<DecodedAssets>();
        return new(ahead => Parallel.ForEach(packageFiles, package =>
        {
            using var file = PackageFile.Open(package.Path, package.Crc);
            if (file is null) return;
            foreach (var (kind, _, entry) in file.Assets)
                if (AssetReader.Of(kind) is { IsSlow: true }) ahead.Take(() => decoded.Get(file, kind, entry, unpacks: false));
        }));
    }

    /// <summary>Those that rest will be seen again.</summary>
    public static void Wake(IEnumerable<Texture> pictures)
    {
        var (waiting, resting) = (World.State<Waiting>(), pictures.Select(picture => picture.Data).Distinct().ToList());
        Job.Run(() => waiting.Take(resting));
    }

    /// <summary>What widgets below a hidden object will show takes no memory until then, unless it is seen elsewhere.</summary>
    public static void Postpone(SceneObject hidden)
    {
        foreach (var picture in Below(hidden)) picture.Data.Rest(evenIfSeen: false);
    }

    /// <summary>The hidden object will be seen soon.</summary>
    public static void Wake(SceneObject hidden) => Wake(Below(hidden));

    private static IEnumerable<Texture> Below(SceneObject parent) => parent.GetComponentsInChildren<TextureWidget>(includeInactive: true)
        .Select(widget => widget.Texture).OfType<Texture>().Where(picture => picture.Exists());

    /// <summary>What a maker will ask for one after the other.</summary>
    internal static PicturesAhead Of(IReadOnlyCollection<Func<object?>> pictures) =>
        new(ahead => Parallel.ForEach(pictures, ahead.Take));

    private void Take(Func<object?> read)
    {
        if (isOver || read() is not { } data) return;
        var pictures = (data as IShared)?.Pictures.ToList() ?? [];
        lock (held)
        {
            if (isOver) return;
            held.Add(data);
            foreach (var picture in pictures) picture.AddUser();
        }
        waiting.Take(pictures);
    }

    public void Dispose()
    {
        lock (held)
        {
            if (isOver) return;
            isOver = true;
            foreach (var picture in held.OfType<IShared>().SelectMany(shared => shared.Pictures)) picture.RemoveUser();
            held.Clear();
        }
    }
}
