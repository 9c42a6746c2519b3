namespace ONYR.UI.Utility.Load;

/// <summary>A card about the place of a raid. It alone has room for the tip's text.</summary>
public sealed class BigBattleTipsContent : MasterTipsContent
{
    [Authored] private Label BodyLabel { get; set; } = null!;
    [Authored] private TextureLoader ConceptArtLoader { get; set; } = null!;
    [Authored] private TextureLoader StageNameLoader { get; set; } = null!;

    protected override void Show(TipsContentParameter parameter)
    {
        BodyLabel.Text = parameter.text;
        StageNameLoader.Show(ImageResourceSetting.BigBattle.BigBattleAreaSelect.StageTextTextureName(parameter.masterId));
        ConceptArtLoader.Show(ImageResourceSetting.Tips.GetStageLargeTextureName(parameter.masterId));
    }
}
