using System.IO;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>The game's pages for a browser, which the content server hands out as they were written.</summary>
public sealed class SiteStep : IBuildStep
{
    public void AddTo(ContentPlan plan)
    {
        var folder = plan.Folder("site");
        if (!Directory.Exists(folder)) return;
        foreach (var file in SourceText.Files(folder))
        {
            var page = SourceText.ReadBytes(file);
            plan.AddFile(Path.Combine("site", Path.GetFileName(file)), new Fingerprint().Add(page), _ => page);
        }
    }
}
