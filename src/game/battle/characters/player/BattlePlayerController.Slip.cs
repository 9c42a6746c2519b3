namespace ONYR.UI.Utility.Battle;

// How it gets out of where a body and a wall have shut it in: it slips through all bodies until it is clear of them.
public sealed partial class BattlePlayerController
{
    /// <summary>Seconds for which its run may be held up.</summary>
    private const float HeldUpMax = 0.3f;

    /// <summary>What lies so near to its body holds it.</summary>
    private const float Touch = 0.1f;

    private const int Bodies = 1 << LayerValue.StaticEnemy | 1 << LayerValue.StaticBoss | 1 << LayerValue.StaticPlayer;
    private const int Walls = 1 << 0 | 1 << LayerValue.StageObstacle | 1 << LayerValue.Wall;

    private readonly List<Collider> near = [];
    private Vector3 runPosition;
    private float heldUpTime;
    private bool isSlipping;

    /// <summary>From now on it passes through other bodies, until it has left them.</summary>
    public void Slip()
    {
        (isSlipping, heldUpTime) = (true, 0);
        SetFieldColliderLayerToStaticBody();
    }

    /// <summary>One that slips stays as it is while it is inside a body, which would throw it out.</summary>
    public override void ResetFieldColliderLayer()
    {
        isSlipping = isSlipping && IsNear(Bodies, 0);
        if (isSlipping)
        {
            SetFieldColliderLayerToStaticBody();
            return;
        }
        base.ResetFieldColliderLayer();
        if (FieldColliderObject.Exists()) FieldColliderObject.Layer = LayerValue.StaticPlayer;
    }

    private void NoteProgress()
    {
        var isHeldUp = Vector3.Distance(Transform.Position, runPosition) < CharaRigidbody.Velocity.Length() * Clock.Delta / 4;
        runPosition = Transform.Position;
        heldUpTime = isHeldUp ? heldUpTime + Clock.Delta : 0;
    }

    /// <summary>Attacks and a fall settle for themselves whom it passes.</summary>
    private void UpdateSlip()
    {
        if (isSlipping && (IsWait || IsMoving)) ResetFieldColliderLayer();
        else if (IsMoving && heldUpTime > HeldUpMax && IsNear(Bodies, Touch) && IsNear(Walls, Touch)) Slip();
    }

    private bool IsNear(int layers, float distance)
    {
        Physics.OverlapSphere(Transform.Position, BodyCollider.Radius + distance, near, layers);
        return near.Exists(shape => !shape.IsTrigger && shape.SceneObject != FieldColliderObject);
    }
}
