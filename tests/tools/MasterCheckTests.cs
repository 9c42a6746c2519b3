using MasterCheck;
using ONYR.Tests.Home;
using Xunit;

namespace ONYR.Tests;

public sealed class MasterCheckTests
{
    [Fact]
    public void OurContentIsWholeUntilARowLosesItsAsset()
    {
        using var game = new HomeGame();
        var checker = game.World.Make<MasterCheckManager>();
        checker.stageId = 10010110;
        Assert.Empty(Run(checker.CheckAllInstantiate));

        var skill = MasterData.Skill.Values.First();
        skill.skill_controller_id = 987654;
        Assert.Equal($"{skill.skill_id}: {ResourceSetting.Battle.PlayerSkillName(987654)}", Assert.Single(Run(checker.CheckSkill)));

        List<string> Run(Action check)
        {
            check();
            game.World.Until(() => !checker.IsChecking, seconds: 120);
            return checker.Problems;
        }
    }
}
