/*
 * Builds one database file from the CSV tables of the master folder and plans it as an asset of a
 * package that players get at the start. The fingerprint takes in the making code and each table's
 * name and bytes, and the build's result is asked for under it.
 */
using System.IO;
using ONYR.Content.Master;
using ONYR.Data.Master.Base;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>The master database, served as a package of its own.</summary>
public sealed class MasterStep : IBuildStep
{
    public void AddTo(ContentPlan plan)
    {
        var folder = plan.Folder("master");
        var sum = SourceText.Files(folder, "*.csv")
            .Aggregate(new Fingerprint().Add(MakingCode.Of("content/master/", "game/data/master/")), (sum, file) =>
                sum.Add(Path.GetFileName(file)).Add(SourceText.ReadBytes(file)));
        var package = plan.Package(ServerContext.MASTER_AB_NAME);
        package.DownloadPoint = PackagePlan.AtStart;
        package.Add("text", ServerContext.MASTER_ASSET_NAME, plan.Made.Get(sum.ToString(), () =>
        {
            var file = Path.GetTempFileName();
            try
            {
                // Any problem in the plan, not only one from this build, makes the result empty.
                plan.Problems.AddRange(MasterDatabaseBuilder.Build(folder, file));
                return plan.Problems.Count == 0 ? File.ReadAllBytes(file) : [];
            }
            finally { File.Delete(file); }
        }));
    }
}
