/*
 * Gathers the objects of the scenes, their components and the assets reached from these, and
 * reports their sizes. All walks each tree of scene objects and follows authored members from
 * asset to asset; Dump turns its list into lines of text, and the SizeOf methods measure textures
 * in it. The result is a plain list made anew by each call.
 */
using System.Text;

namespace ONYR.AppDebug.Menu;

/// <summary>
/// The objects of the loaded scenes with the assets that they show. Only a texture's size is known; all others count as 0.
/// </summary>
public static class LoadedObjects
{
    private const int LongestContent = 100;

    public static List<EngineObject> All()
    {
        // Only assets go through the set: many owners can share one, and assets that refer to each
        // other would otherwise be followed without end.
        var (found, seen) = (new List<EngineObject>(), new HashSet<EngineObject>());
        var scenes = World.Current.Scenes;
        foreach (var root in scenes.Loaded.Append(scenes.Kept).SelectMany(scene => scene.Roots)) AddTree(root);
        return found;

        void AddTree(SceneObject thing)
        {
            found.Add(thing);
            found.AddRange(thing.Components);
            foreach (var component in thing.Components) AddAssetsOf(component);
            foreach (var child in thing.Children) AddTree(child);
        }

        void AddAssetsOf(EngineObject owner)
        {
            // For an array the element type decides: a Texture[] member is taken, while a List of
            // textures is not, having no element type and being no asset itself.
            foreach (var member in Authored.Members(owner.GetType()))
                if (typeof(Asset).IsAssignableFrom(member.Type.GetElementType() ?? member.Type)) Add(member.Get(owner));
            if (owner is Atlas atlas) Add(atlas.Sheets);
            if (owner is SkeletonData skeleton) Add(skeleton.Atlases);
        }

        void Add(object? value)
        {
            // Takes a single value, a sequence or null alike; null matches neither test and is
            // dropped.
            if (value is IEnumerable several) foreach (var one in several) Add(one);
            if (value is not Asset asset || !asset.Exists() || !seen.Add(asset)) return;
            found.Add(asset);
            AddAssetsOf(asset);
        }
    }

    /// <summary>
    /// The cast makes the whole product a long: 32768 x 32768 x 4 is 4,294,967,296, too much for an
    /// int.
    /// </summary>
    public static long SizeOf(EngineObject thing) =>
        thing is Texture { Data: var data } ? (long)data.Width * data.Height * data.BytesPerPixel : 0;

    /// <summary>Several textures may stand on the same pixels; those count once.</summary>
    public static long SizeOf(IEnumerable<EngineObject> things) => things.OfType<Texture>().DistinctBy(texture => texture.Data).Sum(SizeOf);

    /// <summary>
    /// Lazy: the scenes are walked when the first line is asked for. The sizes in the rows can add
    /// up to more than the total, which counts shared pixels once.
    /// </summary>
    public static IEnumerable<string> Dump()
    {
        var all = All();
        var total = SizeOf(all);
        yield return $"Engine.Object数={all.Count} 合計メモリー={Util.ToMemSizeString(total)}({total,10:N0}bytes) "
            + $"プラットフォーム ={DeviceInfo.PlatformTypePath}";
        yield return "";
        yield return $"{"クラス名",-24}\t{"Instance",8}\t{"サイズ",6}\t{"名前",-36}\t内容";
        yield return new string('-', 200);
        foreach (var thing in all)
        {
            var content = thing is SceneObject place ? place.FullName() : MarkLineBreaks($"{thing}", LongestContent);
            yield return $"{thing.GetType().FullName,-30}\t{thing.InstanceId,8:X8}\t{SizeOf(thing),10:N0}\t{thing.Name,-36}\t{content}";
        }
    }

    /// <summary>Writes "[CR]" for a carriage return, and for a line feed that no carriage return has come before.</summary>
    public static string MarkLineBreaks(string text, int limit)
    {
        // "a\r\nb" becomes "a[CR]b", as the line feed after the return is dropped, and "a\n\nb"
        // becomes "a[CR][CR]b".
        var (marked, hasReturned) = (new StringBuilder(), false);
        foreach (var sign in text)
        {
            if (sign == '\r' || sign == '\n' && !hasReturned) marked.Append("[CR]");
            else if (sign != '\n') marked.Append(sign);
            if (sign is '\r' or '\n') hasReturned = sign == '\r';
            // Checked after appending, so a mark is kept whole: 99 characters and a "[CR]" give
            // 103 at a limit of 100.
            if (marked.Length >= limit) break;
        }
        return marked.ToString();
    }
}
