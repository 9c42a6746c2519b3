using UserStatus = ONYR.Network.Realtime.PlayerPropertiesData.UserStatus;

namespace ONYR.UI.Scenes.BigBattle;

public partial class BigBattleManager
{
    /// <summary>Whether everybody in the room has one of the statuses.</summary>
    public bool CheckMembersUserStatus(params UserStatus[] statuses) => !RaidRoom.AllBut(statuses).Any();
}

public static partial class RaidRoom
{
    /// <summary>The members that are in none of the statuses.</summary>
    public static IEnumerable<RealtimePlayer> AllBut(UserStatus[] statuses) =>
        RealtimeNetwork.PlayerList.Where(member => !statuses.Contains(PlayerPropertiesData.GetUserStatus(member.CustomProperties)));
}
