/*
 * Switches one enemy between its two forms in a small stage and checks that names, pointer, hate
 * and watcher mark belong to the form on show. Each form has a controller of its own, so the
 * display has to change over and the hate has to be carried across. Provoke adds hate to the
 * visible form and checks who is watching the player; Names reads both name displays.
 */
using Engine.Extensions;
using ONYR.Battle.Stage;
using ONYR.Engine;
using ONYR.Tests.Stages;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests.Raids;

public sealed class ShownFormTests
{
    /// <summary>
    /// The panel at the top, the board over its head and the mission's pointer follow it into each form, also again. So do whom it hates
    /// and the mark that shows whom it is after.
    /// </summary>
    [Fact]
    public void AnEnemyHasTheNameThePointerAndTheHateOfTheFormThatItShows()
    {
        using var stage = new SmallStage { Tables = RaidGame.Procession }.Enter(
            "enemies: { tengu: { status: 20010005, class: MID_BOSS, at: [30, 0], "
            + "transformationDataList: [{ enemyId: 33310030, statusId: 20010007 }] } }, mission: { id: 1, groups: [tengu] }");
        var tengu = stage.One<BattleEnemyController>("tengu");
        // The stage declares one transformation, so the first controller in the list is that form.
        var swallow = tengu.EnemyParameter.GetTransformationControllerList()[0];
        // The second turn starts from what the first left behind, and so catches a display or a
        // hate value that survives one change but not a repeated one.
        for (var turn = 0; turn < 2; turn++)
        {
            tengu.Transformation(swallow, TransformationType.NONE, null);
            Assert.Equal(("紙燕", "紙燕"), Names());
            stage.World.Seconds(0.2f);
            Assert.NotEmpty(HudView.Instance.SceneObject.Find("Root/Field/Indicators")!.GetComponentsInChildren<Sprite>());
            Provoke(swallow);
            swallow.CancellationTransformationEnemy(null);
            Provoke(tengu);
            Assert.Equal(("天狗", "天狗"), Names());
        }
        // Two turns with two provocations of 70 make 280. Half of it was gathered while the other
        // form was shown, so the sum holds only if hate passes both ways.
        Assert.Equal(4 * 70, tengu.EnemyParameter.GetHate(RaidGame.Own));

        static void Provoke(BattleEnemyController shown)
        {
            var (own, before) = (RaidGame.Own, shown.EnemyParameter.GetHate(RaidGame.Own));
            own.CalcHate(70);
            shown.TargetChara = own;
            // Emptied and rebuilt, so the list reflects present targets. The hidden form must not
            // appear in it, though it was given the same target earlier.
            own.ClearEnemyWatcherList();
            own.UpdateAllEnemyWatcherList();
            Assert.Equal(before + 70, shown.EnemyParameter.GetHate(own));
            Assert.Equal([shown], own.EnemyWatcherList);
        }

        (string Board, string Panel) Names() =>
            (NameIn(tengu.ObjectInfoBoardController!.SceneObject), NameIn(HudView.Instance.SceneObject.Find("Root/Controls/Enemy")!));

        static string NameIn(SceneObject part) => part.Find("View/Name")!.GetComponent<Label>()!.Text;
    }
}
