using ONYR.Content.Art.Atlas;

namespace ONYR.Content.Build;

/// <summary>The atlases that templates use by name; the common one is served too, because the game replaces it with the newest.</summary>
public sealed class CommonPicturesStep : IBuildStep
{
    public void AddTo(ContentPlan plan)
    {
        foreach (var name in Atlases.Names) plan.BuiltIn.AddAtlas(name, Atlases.Sprites(name, plan.Folder("pictures")));
        foreach (var (name, served) in new[] { ("common_ui", "common_ui_atlas"), ("RankPlate_Atlas", "RankPlate_Atlas") })
        {
            var package = plan.Package(served);
            package.DownloadPoint = 2;
            package.AddAtlas(served, Atlases.Sprites(name, plan.Folder("pictures")));
        }
    }
}
