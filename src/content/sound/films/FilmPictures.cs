using ONYR.Content.Art;
using ONYR.Content.Art.Places;
using ONYR.Content.Art.Textures;

namespace ONYR.Content.Sound;

/// <summary>What films show: the world's places, its people and foes, words in brushed letters, and what the title is made of.</summary>
public sealed class FilmPictures(string content)
{
    private const float LetterSize = 72;

    private readonly Lazy<Troupe> troupe = new(() => new Catalogue(content).Troupe);

    public Picture Find(string kind, string name) => kind switch
    {
        "place" => Place(name),
        "figure" => Figure(name),
        "words" => Words(name),
        "title" => Title("title_" + name),
        _ => throw new FormatException($"Films show no \"{kind}\"."),
    };

    private static Picture Place(string name)
    {
        var draw = Places.All[name];
        return new("place_" + name, 540, 960, ink => draw(new Scenery(ink, 540, 960)));
    }

    /// <summary>Somebody standing, with room for a long weapon or wide claws.</summary>
    private Picture Figure(string name)
    {
        var id = int.Parse(name);
        return new("figure_" + name, 1240, 800, ink =>
            ink.At(620, 740, () => troupe.Value.Draw(ink, id), 0, 640 / troupe.Value.HeightOf(id)));
    }

    private Picture Title(string name)
    {
        var title = new TitlePictures(troupe.Value);
        return title.All().Append(title.Logo()).First(picture => picture.Name == name);
    }

    private static Picture Words(string text)
    {
        var width = (int)Lettering.Width(text, LetterSize, serif: true) + 60;
        return new("words_" + text, width, 120, ink => ink.Write(text, width / 2f, 60, LetterSize, Palette.White, serif: true, edge: 7));
    }
}
