/*
 * Writes a stage's texts and pictures from its own row, its area's row and its advice row. The
 * parts are declared nullable, so a layout may leave some out; they go to Write and Show without a
 * check here.
 */
namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>A stage's name, goal and picture, with the advice for it.</summary>
public sealed class BigBattleStageStatusDisplay : ComponentBase
{
    public const string BIG_BATTLE_NAME = "{0}　{1}";

    [Authored] private Label? BigBattleNameLabel { get; set; }
    [Authored] private Label? ClearConditionsLabel { get; set; }
    [Authored] private TextureLoader? StageTexture { get; set; }
    [Authored] private Sprite? AttributeIcon { get; set; }
    [Authored] private Label? StageAdviceLabel { get; set; }

    public void Setup(MasterBigBattleStageData stage)
    {
        // One row serves both the attribute icon and the advice text.
        var advice = MasterData.BigBattleStageAdvice[stage.big_battle_stage_advice_id];
        BigBattleNameLabel.Write(string.Format(BIG_BATTLE_NAME, MasterData.BigBattleArea[stage.big_battle_area_id].name, stage.name));
        ClearConditionsLabel.Write(stage.goal);
        StageTexture.Show(ImageResourceSetting.BigBattle.BigBattleAreaSelect.StageTextureName(stage.big_battle_area_id));
        AttributeIcon.Show(ImageResourceSetting.BigBattle.BigBattleStageInfo.EnemyAttributeIconName(advice.recommend_attribute_id));
        StageAdviceLabel.Write(advice.explanation);
    }
}
