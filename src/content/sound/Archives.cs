using System.IO;
using ONYR.Content.Build;
using ONYR.Content.Master;
using ONYR.Engine;

namespace ONYR.Content.Sound;

/// <summary>Plans an archive for each recipe file: its folder says with which list players get it. Voices come from the tables' rows.</summary>
internal sealed class Archives(ContentPlan plan)
{
    private readonly string root = plan.Folder("archives");

    public IEnumerable<SoundArchive> All(IEnumerable<string> lists) => [.. lists.SelectMany(OfFolder), .. Voices()];

    private IEnumerable<SoundArchive> OfFolder(string list)
    {
        var folder = Path.Combine(root, list);
        if (!Directory.Exists(folder)) yield break;
        foreach (var file in Directory.GetFiles(folder).Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            var text = File.ReadAllText(file);
            var sounds = Guard(() => Path.GetExtension(file) switch
            {
                ".score" => [new PlannedSound(name, SoundKind.OfMusic(name), () => Music.Play(ReadScore(file, text)))],
                ".effects" => [.. EffectReader.Read(file, text).Select(effect => new PlannedSound(effect.Name, SoundKind.Effect, effect.Play))],
                _ => Array.Empty<PlannedSound>(),
            });
            if (sounds is { Length: > 0 }) yield return new(list, name, new Fingerprint().Add(WithModels(text)), sounds);
        }
    }

    private Score ReadScore(string file, string text) => ScoreReader.Read(file, text, model => File.ReadAllText(ModelPath(model)));

    private string ModelPath(string name) =>
        Directory.GetFiles(root, name + ".score", SearchOption.AllDirectories).FirstOrDefault() ?? throw new FormatException($"There is no score \"{name}\".");

    /// <summary>The recipe with those that it begins with.</summary>
    private string WithModels(string text)
    {
        var model = text.Split('\n').FirstOrDefault(line => line.StartsWith("like ", StringComparison.Ordinal));
        return model is null ? text : text + WithModels(File.ReadAllText(ModelPath(model[5..].Trim())));
    }

    private IEnumerable<SoundArchive> Voices()
    {
        var files = Directory.GetFiles(Path.Combine(root, "voices"), "*.voice").Order(StringComparer.Ordinal)
            .Select(file => Guard(() => VoiceFile.Read(file, File.ReadAllText(file)))).OfType<VoiceFile>().ToList();
        return from character in VoiceCharacter.All(plan.Folder("master"), files)
               select new SoundArchive(character.List, "voice_" + character.Id, new Fingerprint().Add(character.Recipe), character.Sounds);
    }

    private T? Guard<T>(Func<T> read) where T : class
    {
        try { return read(); }
        catch (RecipeException e)
        {
            plan.Problems.Add(new ContentProblem(e.File, e.Line, "", e.Problem));
            return null;
        }
    }
}
