using ONYR.Engine;

namespace ONYR.Content.Sound;

/// <summary>
/// Reads a film: shots with their seconds, and below each what it shows, the rearmost first.
/// <code>
/// sound  movie_op                                     the score that is played to it
/// shot   2.4
/// place  dawn     .5 .5 1 > .5 .55 1.1                where its middle is, and its height, at the beginning and at the end
/// figure 1001001  .2 .4 .8 > .3 .4 .8  in .3 eased    a unit or a foe that fades in
/// words  はじめに、筆があった。  .5 .2 .04  at .5 until 2.1 in .4 out .3
/// title  logo     .5 .8 .28                           the game's name, or another layer of the title's picture
/// </code>
/// </summary>
internal sealed class FilmReader(string file, FilmPictures pictures)
{
    private readonly List<(float Seconds, List<FilmLayer> Layers, Dictionary<string, Picture> Pictures)> shots = [];
    private string? sound;

    public List<FilmShot> Read(string text)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0][0] == '#') continue;
            try { Read(words); }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException or ArgumentOutOfRangeException
                or KeyNotFoundException)
            {
                throw new RecipeException(file, number, $"{e.Message} \"{line.Trim()}\"");
            }
        }
        var name = System.IO.Path.GetFileNameWithoutExtension(file);
        return [.. shots.Select((shot, i) => new FilmShot($"{name}_{i + 1:00}",
            new Film(shot.Seconds, [.. shot.Layers]) { Sound = i == 0 ? sound : null }, [.. shot.Pictures.Values]))];
    }

    private void Read(string[] words)
    {
        if (words[0] == "sound") sound = words[1];
        else if (words[0] == "shot") shots.Add((Number(words[1]), [], []));
        else AddLayer(words);
    }

    private void AddLayer(string[] words)
    {
        var (_, layers, own) = shots[^1];
        var picture = pictures.Find(words[0], words[1]);
        own[picture.Name] = picture;
        var from = PlaceOf(words, 2);
        var next = 5;
        var to = from;
        if (words.Length > next && words[next] == ">") (to, next) = (PlaceOf(words, next + 1), next + 4);
        var layer = new FilmLayer(picture.Name, from, to);
        while (next < words.Length)
        {
            layer = words[next++] switch
            {
                "at" => layer with { Start = Number(words[next++]) },
                "until" => layer with { End = Number(words[next++]) },
                "in" => layer with { FadeIn = Number(words[next++]) },
                "out" => layer with { FadeOut = Number(words[next++]) },
                "eased" => layer with { IsEased = true },
                var other => throw new FormatException($"Pictures have no \"{other}\"."),
            };
        }
        layers.Add(layer);
    }

    private static FilmPlace PlaceOf(string[] words, int from) =>
        new(Number(words[from]), Number(words[from + 1]), Number(words[from + 2]));
    private static float Number(string text) => float.Parse(text);
}
