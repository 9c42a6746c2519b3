/*
 * Adds small entry points and views to gimmick classes: requests for a state, which pass through
 * Decide, read access to the current state, and the lookup and bookkeeping of the link switches.
 */
namespace ONYR.Battle.Field;

public partial class BattleGimmickParameter
{
    public GimmickStatus gimmickStatus = new();

    [Authored] public int GimmickId { get; set; }
    /// <summary>
    /// Stored in ObjectID, so setting either one changes both.
    /// </summary>
    [Authored] public int GimmickStatusId { get => ObjectID; set => ObjectID = value; }
}

public partial class BigCannonGimmickController
{
    public void BeforeActivation() => Decide(BigCannonState.BeforeActivation);
}

public partial class GateGimmickController
{
    public void Close() => Decide(State.Close);
}

public partial class GimmickAnimationEvent
{
    public IReadOnlyList<ParticleSystem> GetParticles => Particles;
}

public partial class GimmickControllerBase
{
    public void SetTrigger(string name)
    {
        foreach (var animator in GimmickAnimatorArray) animator.SetTrigger(name);
    }
}

public partial class GrantGimmickController
{
    public void Close() => Decide(State.CLOSE);
}

public partial class LinkSwitchManager
{
    /// <summary>
    /// Only switches that are on are in the set, so one that was never turned counts as off.
    /// </summary>
    public bool IsOn(int switchId) => linkSwitch.Contains(switchId);
    public bool IsOff(int switchId) => !IsOn(switchId);
    public void AddCallBack(Action? callBack, int switchId, bool isOffTrigger) => callBackList.Add(new(callBack, switchId, isOffTrigger));

    public void RemoveCallBack(Action callBack)
    {
        // An entry can hold several joined delegates. Only the given one is taken out, and the
        // entry goes once nothing is left in it.
        foreach (var entry in callBackList) entry.CallBack -= callBack;
        callBackList.RemoveAll(entry => entry.CallBack is null);
    }

    public void Reset()
    {
        // Empties the switches silently: no off callback runs and nothing is sent to the room.
        linkSwitch.Clear();
        callBackList.Clear();
    }
}

public partial class WallGimmickController
{
    public WallGimmickState NowWallGimmickState => CurrentState;
}
