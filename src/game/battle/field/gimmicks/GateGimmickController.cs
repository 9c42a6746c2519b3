namespace ONYR.Battle.Field;

/// <summary>The gate before a field's exit.</summary>
public sealed class GateGimmickController : GimmickStateMachine<GateGimmickData, GateGimmickController.State>
{
    public enum State { Open, Close }

    public GateGimmickController() => CurrentState = State.Close;

    [Authored] public Collider? GateCollider { get; set; }

    public bool IsOpen => CurrentState == State.Open;

    public void Open() => Decide(State.Open);
    public void Close() => Decide(State.Close);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Enter(CurrentState);
    }

    protected override void Enter(State state)
    {
        if (GateCollider.Exists()) GateCollider.Enabled = !IsOpen;
    }
}
