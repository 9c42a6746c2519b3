namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

/// <summary>A row for the controller's id of one test skill.</summary>
public sealed class CharaEditSkillInput : ComponentBase
{
    [Authored] public TextInput IdInput { get; private set; } = null!;
    [Authored] private Label nameLabel { get; set; } = null!;
    [Authored] private string nameText { get; set; } = "";

    /// <summary>The row's number, from 1. Nobody reads it at present.</summary>
    public int attackId { get; private set; }

    public void Setup(int attackId) => (this.attackId, nameLabel.Text) = (attackId, nameText + attackId);
}
