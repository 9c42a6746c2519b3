/*
 * Lets other code assign the unit that this object moves.
 */
namespace ONYR.UI.Utility.Battle;

public partial class OnyrRealtimeObjectSynchronizer
{
    public void SetupCharacterController(BattleCharacterController characterController) => this.characterController = characterController;
}
