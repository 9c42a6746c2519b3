/*
 * Command line of the content tools: the first argument picks a command, and none at all means a
 * build. Building and writing licences end in Tell, which turns problems into the exit status. The
 * commands for looking and listening select through Pictures or the catalogue, write their result
 * and return 0.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using ONYR.Content;
using ONYR.Content.Art;
using ONYR.Content.Art.Atlas;
using ONYR.Content.Art.Textures;
using ONYR.Content.Build;
using ONYR.Content.Licences;
using ONYR.Content.Sound;
using ONYR.Engine;
using SkiaSharp;

// Run at the top of the checkout: makes what ships and what is served from what people wrote in "content".

// The project sets this, too, but DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=0 would overrule it.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
switch (args)
{
    case [] or ["build"]:
        var builder = new ContentBuilder("content", "artifacts/content") { Progress = Terminal.IsRedirected ? null : ShowProgress };
        var problems = builder.Build();
        // The report is read only after Build has run.
        return Tell(problems, builder.Report);
    // For the build of the finished game.
    case ["licences", var assets, var game]:
        return Tell(Licences.Write(assets, game));
    case ["sheet", var names, var file]:
        ContactSheet.Save([.. Pictures(names)], file);
        return 0;
    case ["list", var names]:
        foreach (var picture in Pictures(names))
            Terminal.Output.WriteLine($"{picture.Name}  {picture.Width} x {picture.Height}{Border(picture.Border)}");
        return 0;
    case ["figures", var file]:
        ContactSheet.Save([.. FigureSheet.Of(new Catalogue("content").Fighters)], file, width: 2000, scale: .3f);
        return 0;
    case ["hear", var cue, var wave]:
        Terminal.Output.WriteLine(Audition.Record("content", cue, wave));
        return 0;
    default:
        // Status 2 sets a wrong call apart from the 1 that Tell returns for problems in the
        // content.
        Terminal.Errors.WriteLine("usage: Onyr.Content [build | list NAMES | sheet NAMES FILE.png | figures FILE.png | hear CUE FILE.wav]\n"
            + "(NAMES is a regular expression, for instance ^thumb_chara_)");
        return 2;
}

static int Tell(ContentProblems problems, string? report = null)
{
    // Problems take the place of the report, so the report appears only after a run without any.
    Terminal.Output.Write(problems.Count > 0 ? problems + "\n" : report);
    return problems.Count > 0 ? 1 : 0;
}

// The expression may match anywhere in a name, so "chara" also finds "thumb_chara_1"; "^" ties it
// to the beginning.
static IEnumerable<Picture> Pictures(string names) => Atlases.Names
    .SelectMany(atlas => Atlases.Sprites(atlas, "content/pictures")).Concat(new Catalogue("content").All())
    .Where(picture => Regex.IsMatch(picture.Name, names));

static string Border(SKRectI kept) => kept.IsEmpty ? "" : $", border {kept.Left} {kept.Top} {kept.Right} {kept.Bottom}";

// The last call writes 50 blanks over the message, whose fixed words take 33 characters and leave
// 17 for the two numbers.
static void ShowProgress(int done, int all) =>
    Terminal.ShowForNow(done < all ? $"Drawing and recording: {done} of {all} files" : $"{"",50}");
