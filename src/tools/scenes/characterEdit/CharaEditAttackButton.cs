namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

/// <summary>Makes a character use one of its skills or attacks.</summary>
public sealed class CharaEditAttackButton : ComponentBase
{
    private int attackId;
    private BattleCharacterController? character;

    [Authored] private Label noLabel { get; set; } = null!;

    public void Setup(BattleCharacterController targetChara, int attackId) =>
        (character, this.attackId, noLabel.Text) = (targetChara, attackId, $"{attackId}");

    [Callable]
    public void Attack()
    {
        if (character.Exists()) character.Attack(attackId);
    }
}
