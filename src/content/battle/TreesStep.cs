using System.IO;
using ONYR.Content.Build;
using ONYR.Engine;

namespace ONYR.Content.Battle;

/// <summary>The behaviour trees in <c>battle/trees/</c>: each is checked, and becomes a package of its own name.</summary>
public sealed class TreesStep : IBuildStep
{
    public void AddTo(ContentPlan plan)
    {
        // Tasks are found by their names among the loaded classes.
        _ = typeof(ONYR.UI.Utility.Battle.BattleAIController).Assembly;
        foreach (var file in Names.Files(plan.Folder("battle", "trees")))
        {
            if (YamlFile.Read(SourceText.Read(file), file, plan.Problems) is not { } tree) continue;
            TreeAsset.From(tree, plan.Problems);
            var package = plan.Package(Path.GetFileNameWithoutExtension(file));
            package.DownloadPoint = PackagePlan.BeforeTutorial;
            package.Add("record", package.Name, NodeBinary.Write(tree.Map(("record", nameof(TreeAsset)), ("tree", tree))));
        }
    }
}
