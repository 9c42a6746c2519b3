/*
 * Turns the view with its character and switches between a normal and an attack mesh, both built
 * by the subclass. Frame hands a running attack to Follow, which rebuilds when the attack index
 * changes; once the attack ends, Frame restores the normal mesh. The state must be set before
 * SetViewMesh is called, because that method chooses the builder by it.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Draws on the ground where a character looks for targets, and during an attack where its shots do. It rests until it is set up.
/// </summary>
public abstract class TargetingViewBase : Component
{
    public enum ViewMeshState { TARGETING, ATTACK_TARGETING }

    protected const float FullCircle = 360;
    private const int INVALID_ATTACK_INDEX = -1;

    protected BattleCharacterController? chara;
    protected AttackSetting? currAttackSetting;

    private ViewMeshState viewMeshState;
    private int prevAttackIndex = INVALID_ATTACK_INDEX;

    public virtual void Setup(BattleCharacterController chara)
    {
        this.chara = chara;
        SetViewMesh();
    }

    public void SetViewMesh()
    {
        if (viewMeshState == ViewMeshState.ATTACK_TARGETING) SetAttackTargetingViewMesh();
        else SetTargetingViewMesh();
    }

    protected abstract void SetTargetingViewMesh();
    protected abstract void SetAttackTargetingViewMesh();

    protected override void Frame()
    {
        if (!chara.Exists()) return;
        // The character's facing is a flat direction, so its Y becomes the ground's Z: (0, 1)
        // looks along positive Z.
        Transform.Rotation = Maths.LookRotation(new(chara.CurrAngle.X, 0, chara.CurrAngle.Y));
        if (chara.IsAttack && chara.CurrAttackData?.AttackController is BattleAttackController attack) Follow(attack);
        else if (viewMeshState != ViewMeshState.TARGETING)
        {
            (viewMeshState, prevAttackIndex) = (ViewMeshState.TARGETING, INVALID_ATTACK_INDEX);
            SetViewMesh();
        }
    }

    private void Follow(BattleAttackController attack)
    {
        // Rebuilds only on entering an attack or moving to another index, such as 0 to 1, not on
        // every frame.
        if (attack.CurrAttackIndex == prevAttackIndex && viewMeshState == ViewMeshState.ATTACK_TARGETING) return;
        (viewMeshState, prevAttackIndex) = (ViewMeshState.ATTACK_TARGETING, attack.CurrAttackIndex);
        // An index outside the list gives null, and the test below then keeps the mesh as it was.
        currAttackSetting = attack.AttackSettingList.ElementAtOrDefault(prevAttackIndex);
        if (currAttackSetting.Exists()
            && currAttackSetting.OccurObjectOption is { targetingType: not OccurObjectOption.TargetingType.NONE }) SetViewMesh();
    }
}
