/*
 * Keeps a gate's collider in step with its state, so that it is on while the gate is closed and
 * off once Open has been decided.
 */
namespace ONYR.Battle.Field;

/// <summary>The gate before a field's exit.</summary>
public sealed partial class GateGimmickController : GimmickStateMachine<GateGimmickData, GateGimmickController.State>
{
    public enum State { Open, Close }

    public GateGimmickController() => CurrentState = State.Close;

    [Authored] public Collider? GateCollider { get; set; }

    public bool IsOpen => CurrentState == State.Open;

    public void Open() => Decide(State.Open);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // The base only plays the animation again, so the collider is set here.
        Enter(CurrentState);
    }

    protected override void Enter(State state)
    {
        if (GateCollider.Exists()) GateCollider.Enabled = !IsOpen;
    }
}
