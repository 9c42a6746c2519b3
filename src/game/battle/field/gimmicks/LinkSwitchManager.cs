/*
 * Keeps the numbers of the switches that are on in a set, and a list of callbacks that each wait
 * for one switch to go on or off. On and Off both go through Turn, which changes the set, tells
 * the room if asked, and then runs the matching callbacks.
 */
namespace ONYR.Battle.Field;

/// <summary>Numbered switches that the clients of a room share, with callbacks for when one is turned.</summary>
public sealed partial class LinkSwitchManager : SingletonComponentBase<LinkSwitchManager>
{
    private sealed class LinkSwitchCallBackSet(Action? callBack, int switchId, bool isOffTrigger)
    {
        public Action? CallBack { get; set; } = callBack;

        /// <summary>
        /// With isOffTrigger true, only a turn to off matches, since false != true.
        /// </summary>
        public bool Awaits(int id, bool isOn) => id == switchId && isOn != isOffTrigger;
    }

    private readonly HashSet<int> linkSwitch = [];
    private readonly List<LinkSwitchCallBackSet> callBackList = [];

    public void On(int switchId, bool isSendRPC) => Turn(switchId, true, isSendRPC);
    public void Off(int switchId, bool isSendRPC) => Turn(switchId, false, isSendRPC);

    public void CheckCallBack(int switchId, bool flag)
    {
        // FindAll copies the matches, so a callback may add or remove entries meanwhile. One
        // removed during the pass has a null CallBack and is skipped.
        foreach (var entry in callBackList.FindAll(entry => entry.Awaits(switchId, flag))) entry.CallBack?.Invoke();
    }

    private void Turn(int switchId, bool isOn, bool isSendRPC)
    {
        // Add and Remove return false when the switch already stands that way, so a repeated turn
        // neither sends nor calls back.
        if (!(isOn ? linkSwitch.Add(switchId) : linkSwitch.Remove(switchId))) return;
        if (isSendRPC && StageSynchroManager.Validation()) StageSynchroManager.Instance.SendLinkSwitchData(switchId, isOn);
        CheckCallBack(switchId, isOn);
    }
}
