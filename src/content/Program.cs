using System;
using System.Linq;
using System.Text.RegularExpressions;
using ONYR.Content;
using ONYR.Content.Art;
using ONYR.Content.Art.Atlas;
using ONYR.Content.Art.Textures;
using ONYR.Content.Build;
using ONYR.Content.Sound;

// Run in the project's folder: makes what ships and what is served from what people wrote in "content".
switch (args)
{
    case [] or ["build"]:
        var builder = new ContentBuilder("content", "artifacts/content") { Progress = Console.IsOutputRedirected ? null : ShowProgress };
        var problems = builder.Build();
        Console.Write(problems.Count > 0 ? problems + "\n" : builder.Report);
        return problems.Count > 0 ? 1 : 0;
    case ["sheet", var names, var file]:
        var pictures = Atlases.Names.SelectMany(atlas => Atlases.Sprites(atlas, "content/pictures")).Concat(new Catalogue("content").All());
        ContactSheet.Save([.. pictures.Where(picture => Regex.IsMatch(picture.Name, names))], file);
        return 0;
    case ["figures", var file]:
        ContactSheet.Save([.. FigureSheet.Of(new Catalogue("content").Fighters)], file, 2000, .3f);
        return 0;
    case ["hear", var cue, var wave]:
        Console.WriteLine(Audition.Record("content", cue, wave));
        return 0;
    default:
        Console.Error.WriteLine("usage: Onyr.Content [build | sheet NAMES FILE.png | figures FILE.png | hear CUE FILE.wav]\n"
            + "(NAMES is a regular expression, for instance ^thumb_chara_)");
        return 2;
}

static void ShowProgress(int done, int all) => Console.Write(done < all ? $"Drawing and recording: {done} of {all} files\r" : $"{"",50}\r");
