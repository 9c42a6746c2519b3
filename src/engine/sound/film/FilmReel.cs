/*
 * Loads each distinct picture of a film once and decodes it in a job of its own, while a counter
 * holds how many are still out. FilmPlayer begins the film only when that counter is back at 0. A
 * picture that is missing or can't be decoded gets no texture, and the player passes over its
 * layers.
 */
using Job = System.Threading.Tasks.Task;

namespace ONYR.Engine;

/// <summary>A film with its pictures, which are unpacked on another thread.</summary>
internal sealed class FilmReel : IDisposable
{
    private readonly Dictionary<string, Texture> textures = [];
    private int waiting;

    public FilmReel(Film film, ArchiveBinder binder)
    {
        Film = film;
        foreach (var picture in film.Layers.Select(layer => layer.Picture).Distinct())
            if (binder.Load(picture) is { } file) Unpack(picture, file);
            else Log.Warning($"The film's picture \"{picture}\" is in no bound archive.");
    }

    public Film Film { get; }
    public bool IsReady => waiting == 0;

    /// <summary>Null for a picture that is missing or damaged.</summary>
    public Texture? Find(string picture) => textures.GetValueOrDefault(picture);

    private void Unpack(string name, byte[] file)
    {
        var errand = new Errand();
        waiting++;
        Job.Run(() =>
        {
            TextureData? data = null;
            try { data = TextureData.Decode(file); }
            // On this thread it would end the game.
            catch (Exception) { }
            finally { errand.End(() => Take(name, data)); }
        });
    }

    private void Take(string name, TextureData? data)
    {
        // Counts down for failed pictures too, or the player would wait for this film forever: of
        // three pictures with one damaged, the count goes 3, 2, 1, 0 and two textures are kept.
        waiting--;
        if (data is not null) textures[name] = new Texture(data, name);
    }

    public void Dispose()
    {
        foreach (var texture in textures.Values)
        {
            texture.PlainMaterial.DestroyNow();
            texture.DestroyNow();
        }
        textures.Clear();
    }
}
