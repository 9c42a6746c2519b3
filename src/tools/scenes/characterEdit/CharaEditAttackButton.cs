/*
 * Keeps the character and attack number given to Setup, and on a press hands that number to the
 * character's Attack.
 */
namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

/// <summary>Makes a character use one of its skills or attacks.</summary>
public sealed class CharaEditAttackButton : ComponentBase
{
    private int attackId;
    private BattleCharacterController? questChara;

    [Authored] private Label noLabel { get; set; } = null!;

    public void Setup(BattleCharacterController targetChara, int attackId) =>
        (questChara, this.attackId, noLabel.Text) = (targetChara, attackId, $"{attackId}");

    [Callable]
    public void Attack()
    {
        // Before Setup, or once the character is gone, a press does nothing.
        if (questChara.Exists()) questChara.Attack(attackId);
    }
}
