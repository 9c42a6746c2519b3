using System.IO;
using System.Text;
using ONYR.Content.Art;
using ONYR.Content.Art.Atlas;
using ONYR.Content.Art.Textures;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>The atlases that templates use, and a package for every picture that the game asks for by name.</summary>
public sealed class PicturesStep : IBuildStep
{
    /// <summary>
    /// What players see first comes first, by the beginnings of the pictures' names. The rest comes after the tutorial, in which
    /// f809999011_ is the guide's face and a33120060_ the enemy at the end.
    /// </summary>
    private static readonly (int Point, string[] Names)[] times =
    [
        (PackagePlan.AtStart, ["title_", "bg_start", "bg_download", "img_prologue_"]),
        (PackagePlan.BeforeTutorial, ["bg_", "img_loading_", "img_tutorial_", "f809999011_", "img_story_", "a33120060_",
            "icon_targetcircle_", "txt_battle_", "stage_bigbattle_", "banner_", "thumb_arms_", "thumb_item_", "thumb_skill_",
            "download_chr_", "name_"]),
    ];

    public void AddTo(ContentPlan plan)
    {
        var pictures = plan.Folder("pictures");
        foreach (var name in Atlases.Names) plan.BuiltIn.AddAtlas(name, Atlases.Sprites(name, pictures));
        var surroundings = Screens.Surroundings();
        plan.BuiltIn.Add("texture", surroundings.Name, new Fingerprint().Add(surroundings), () => PictureFiles.Texture(surroundings));
        // The game replaces the common atlas with the newest one that is served.
        foreach (var (name, served) in new[] { ("common_ui", "common_ui_atlas"), ("RankPlate_Atlas", "RankPlate_Atlas") })
        {
            var package = plan.Package(served);
            package.DownloadPoint = PackagePlan.AtStart;
            package.AddAtlas(served, Atlases.Sprites(name, pictures));
        }

        var textures = new Catalogue(plan.Source).All().ToList();
        foreach (var (texture, drawing) in textures.Zip(Drawings(plan, textures)))
        {
            var package = plan.Package(texture.Name);
            package.DownloadPoint = Array.Find(times, time =>
                Array.Exists(time.Names, texture.Name.StartsWith)) is { Point: > 0 and var point } ? point : PackagePlan.AfterTutorial;
            package.Add("texture", texture.Name, new Fingerprint().Add(drawing), () => PictureFiles.Texture(texture));
        }
    }

    /// <summary>What each picture draws. To learn it they all have to be drawn once, so it is kept until sources or code change.</summary>
    private static string[] Drawings(ContentPlan plan, List<Picture> textures)
    {
        var sources = new Fingerprint().Add(MakingCode.Of("content/art/", "content/build/Picture"));
        foreach (var folder in (string[])["pictures", "master", "packages/gimmick_box"])
            foreach (var file in SourceText.Files(plan.Folder(folder)))
                sources.Add(SourceText.ReadBytes(file));
        var lines = plan.Made.Get(sources.ToString(), () => Encoding.ASCII.GetBytes(string.Join('\n',
            SideBySide.Work(textures, texture => new Fingerprint().Add(texture).ToString()))));
        return Encoding.ASCII.GetString(lines).Split('\n');
    }
}
