/*
 * Plans archives from the recipe files beneath the archives folder; sounds are played only later,
 * through the delegates that each plan holds. All walks the folders named by the lists, where a
 * file's extension picks how it is read, and then adds the voices. Each plan carries a fingerprint
 * of what it is made from. A recipe that can't be read becomes a problem of the content plan and
 * yields no archive, while the other files go on.
 */
using System.IO;
using ONYR.Content.Build;
using ONYR.Engine;

namespace ONYR.Content.Sound;

/// <summary>
/// Plans an archive for each recipe file: its folder says with which list players get it. Voices come from the tables' rows,
/// and a film is a row of archives, one for each shot.
/// </summary>
internal sealed class Archives(ContentPlan plan)
{
    private readonly string root = plan.Folder("archives");

    public IEnumerable<PlannedArchive> All(IEnumerable<string> lists) => [.. lists.SelectMany(OfList), .. Voices()];

    private IEnumerable<PlannedArchive> OfList(string list) =>
        from file in Files(list)
        from archive in Guard(file, () => OfFile(list, file)) ?? []
        select archive;

    /// <summary>
    /// A list without a folder has no recipes, which is no problem.
    /// </summary>
    private string[] Files(string folder)
    {
        var path = Path.Combine(root, folder);
        return Directory.Exists(path) ? [.. SourceText.Files(path)] : [];
    }

    /// <summary>
    /// The spread runs the film's lazy query here, inside Guard; handed on unread, its exceptions
    /// would come after the try block has ended.
    /// </summary>
    private PlannedArchive[] OfFile(string list, string file) => Path.GetExtension(file) switch
    {
        ".score" => [OfScore(list, file)],
        ".effects" => [OfEffects(list, file)],
        ".reel" => [.. OfFilm(list, file)],
        _ => throw new RecipeException(file, 1, "There are .score, .effects and .reel files."),
    };

    private SoundArchive OfScore(string list, string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        var score = ScoreReader.Read(file, SourceText.Read(file), model => SourceText.Read(ModelPath(model)));
        // Arranged here only for the fingerprint; the delegate below plays the score itself.
        var notes = new Arranger(score).Arrange(score.Form).Notes;
        return new(list, name, Recipe(WithModels(file), notes),
            [new PlannedSound(name, () => Music.Play(score))]);
    }

    private static SoundArchive OfEffects(string list, string file)
    {
        var text = SourceText.Read(file);
        var effects = EffectReader.Read(file, text);
        return new(list, Path.GetFileNameWithoutExtension(file), Recipe(text, effects.SelectMany(effect => effect.Layers)),
            [.. effects.Select(effect => new PlannedSound(effect.Name, effect.Play))]);
    }

    /// <summary>The notes count beside the text, so that the sounds are made again when it is read differently.</summary>
    private static Fingerprint Recipe(string text, IEnumerable<Note> notes) => new Fingerprint().Add(text).Add(string.Join('\n', notes));

    /// <summary>
    /// The music's fingerprint is part of the shot's, so a changed score changes the film too. A
    /// silent film adds an empty text in its place.
    /// </summary>
    private IEnumerable<PlannedArchive> OfFilm(string list, string file) =>
        from shot in new FilmReader(file, new FilmPictures(plan.Source)).Read(SourceText.Read(file))
        let music = shot.Film.Sound is { } name ? OfScore(list, ModelPath(name)) : null
        let recipe = shot.Pictures.Aggregate(new Fingerprint().Add(shot.Film.Write()).Add($"{music?.Recipe}"), (sum, picture) =>
            sum.Add(picture))
        select new FilmArchive(list, shot, recipe, music);

    /// <summary>
    /// Searches the folders of all lists, so a score can build on one from another list.
    /// </summary>
    private string ModelPath(string name) =>
        Directory.GetFiles(root, name + ".score", SearchOption.AllDirectories).FirstOrDefault()
            ?? throw new FormatException($"There is no score \"{name}\".");

    /// <summary>A score with those that it begins with.</summary>
    private string WithModels(string file)
    {
        var text = SourceText.Read(file);
        // Only the first such line counts: "like march" leaves "march", whose text is appended,
        // followed by that of its own model, until a score names none.
        var model = text.Split('\n').FirstOrDefault(line => line.StartsWith("like "));
        return model is null ? text : text + WithModels(ModelPath(model[5..].Trim()));
    }

    private IEnumerable<PlannedArchive> Voices()
    {
        // Files that failed come back as null, and OfType drops them.
        var files = Files("voices").Select(file => Guard(file, () => VoiceFile.Read(file, SourceText.Read(file))))
            .OfType<VoiceFile>().ToList();
        return from character in VoiceCharacter.All(plan.Folder("master"), files)
               select new SoundArchive(character.List, "voice_" + character.Id, new Fingerprint().Add(character.Recipe), character.Sounds);
    }

    private T? Guard<T>(string file, Func<T> read) where T : class
    {
        try { return read(); }
        catch (RecipeException e) { plan.Problems.Add(new ContentProblem(e.File, e.Line, "", e.Problem)); }
        catch (FormatException e) { plan.Problems.Add(new ContentProblem(file, 1, "", e.Message)); }
        return null;
    }
}
