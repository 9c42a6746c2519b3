/*
 * Runs the master data checker against the built content and against a damaged copy of it, and
 * compares the problems it lists. Run starts one check and waits until the checker is done,
 * because the work goes on over later frames.
 */
using MasterCheck;
using ONYR.Testing;
using ONYR.Tests.Home;
using Xunit;
using Directory = System.IO.Directory;
using Path = System.IO.Path;

namespace ONYR.Tests;

public sealed class MasterCheckTests
{
    [Fact]
    public void OurContentIsWholeAndAnUnknownStageIsNot()
    {
        using var game = new HomeGame();
        var checker = game.World.Make<MasterCheckManager>();
        checker.stageId = Raids.RaidGame.BurningStreet;
        Assert.Empty(Run(game, checker, checker.CheckAllInstantiate));
        foreach (var stage in MasterData.BigBattleStage.Keys)
        {
            checker.stageId = stage;
            Assert.Empty(Run(game, checker, checker.CheckEnemy));
        }
        game.World.Allow("enemy_status");
        checker.stageId = 5;
        // Stage 5 isn't in the content and must give exactly one problem.
        Assert.Single(Run(game, checker, checker.CheckEnemy));
    }

    [Fact]
    public void ARemovedFileAndARowWithoutAPackageAreReported()
    {
        // The files are copied to a temporary folder so that the one left out is missing there
        // only, and the built content stays whole.
        var (built, served) = (Repository.Path("artifacts/content/served"), Directory.CreateTempSubdirectory("onyr-served-").FullName);
        foreach (var file in Directory.GetFiles(built, "*", System.IO.SearchOption.AllDirectories))
        {
            var copy = Path.Combine(served, Path.GetRelativePath(built, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            if (!Path.GetFileName(file).StartsWith("skill_12_controller")) System.IO.File.Copy(file, copy);
        }
        try
        {
            // Disposed at the end of the try block, hence before the finally block deletes the
            // folder it is served from.
            using var game = new HomeGame(served: served);
            game.World.Allow("skill_12_controller", "DOWNLOAD_FILE_NOT_FOUND", "auto retry");
            var checker = game.World.Make<MasterCheckManager>();
            // Row 1 now points to a package that exists nowhere, while row 12 is untouched and
            // lacks only its file. Both must be reported.
            MasterData.Skill[1].skill_controller_id = 987654;
            Assert.Equal(["1: skill_987654_controller", "12: skill_12_controller"], Run(game, checker, checker.CheckSkill));
        }
        finally { Directory.Delete(served, recursive: true); }
    }

    private static List<string> Run(HomeGame game, MasterCheckManager checker, Action check)
    {
        check();
        game.World.Until(() => !checker.IsChecking, seconds: 120);
        return checker.Problems;
    }
}
