namespace ONYR.UI.Utility.Battle;

/// <summary>
/// The base of everything in a fight that takes part in it or is placed by the stage: characters, gimmicks, fields and colliders.
/// </summary>
public class ObjectController : ComponentBase, IEventExecuter
{
    public const float DEFAULT_APPEARANCE_SIZE = 1;

    /// <summary>None for an object that never shakes.</summary>
    protected ObjectShakeController? shakeController;

    public event Action<ObjectController>? DisableEvent;

    /// <summary>The record from which the stage placed it.</summary>
    public virtual ObjectDataBase? objectBaseData { get; set; }
    public virtual float AppearanceSize => DEFAULT_APPEARANCE_SIZE;

    /// <summary>The board of the HUD that follows it.</summary>
    public ObjectInfoBoardController? ObjectInfoBoardController { get; set; }

    /// <summary>What happens to it is computed on this client; the other clients only play that back.</summary>
    public virtual bool Decides => StageManager.IsAIManageOwner;

    /// <summary>This client tells the others of its room what it has decided about it.</summary>
    public virtual bool Announces => StageManager.IsMulti && Decides;

    public virtual void Execute(EventDataBase eventData, EventTable? data) { }

    /// <summary>Only the user's own kills shake the camera.</summary>
    public virtual void DeadCameraQuake(ObjectController? attacker)
    {
        if (!attacker.Exists() || !StageManager.Validation() || !BattleMainCameraController.Validation()) return;
        if (attacker == StageManager.Instance.UserPlayerChara) BattleMainCameraController.Instance.SetObjectDeadQuake();
    }

    /// <param name="angleCalculateTarget">What it is shaken away from.</param>
    public void StartObjectShake(Transform? angleCalculateTarget)
    {
        if (shakeController.Exists()) shakeController.StartShake(angleCalculateTarget);
    }

    public void StopObjectShake()
    {
        if (shakeController.Exists()) shakeController.StopShake();
    }

    protected override void OnDisabled() => DisableEvent?.Invoke(this);
}
