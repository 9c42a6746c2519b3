/*
 * Picks one notice about the party and shows its text with a scaling animation. UpdateInformation
 * counts the fixed members and the roles in the room's party list, GetDisplayType turns these into
 * a type, and the authored entry for that type supplies the text. A type without an entry hides
 * the background.
 */
namespace ONYR.UI.Scenes.Matching;

public enum RoleBalanceDisplayType
{
    NONE = 0, GO_BATTLE = 1, ROOM_OPEN = 2, NOT_ROOM_OPEN = 3, WITHOUT_TANK = 4, WITHOUT_ATTACKER = 5, WITHOUT_HEALER = 6,
    WITHOUT_TANK_AND_ATTACKER = 7, WITHOUT_TANK_AND_HEALER = 8, WITHOUT_ATTACKER_AND_HEALER = 9,
}

/// <summary>Tells the members whether their party still lacks a role.</summary>
public sealed class RoleBalanceInformationUI : ComponentBase
{
    public sealed class RoleBalanceUIObject
    {
        [Authored] public RoleBalanceDisplayType RoleBalanceDisplayType { get; set; }
        [Authored] public string Text { get; set; } = "";
    }

    /// <summary>
    /// The last notice shown, so that the same one isn't animated again at each update.
    /// </summary>
    private RoleBalanceDisplayType activeDisplayType;

    [Authored] private SceneObject UiBackground { get; set; } = null!;
    [Authored] private Label Label { get; set; } = null!;
    [Authored] private TweenScale TweenScale { get; set; } = null!;
    [Authored] private RoleBalanceUIObject[] RoleBalanceUIObjects { get; set; } = [];

    /// <summary>
    /// The first match wins, so the head count goes before the roles, and a missing pair before a
    /// single role. Three players with no tanker, two attackers and one healer give WITHOUT_TANK;
    /// two players get one of the room notices whatever their roles.
    /// </summary>
    public static RoleBalanceDisplayType GetDisplayType(int playerCount, bool isRoomOpen, RoleCount roles) => (playerCount, roles) switch
    {
        ( < 1, _) => RoleBalanceDisplayType.NONE,
        ( <= 2, _) => isRoomOpen ? RoleBalanceDisplayType.ROOM_OPEN : RoleBalanceDisplayType.NOT_ROOM_OPEN,
        (_, { tanker: 0, attacker: 0 }) => RoleBalanceDisplayType.WITHOUT_TANK_AND_ATTACKER,
        (_, { tanker: 0, healer: 0 }) => RoleBalanceDisplayType.WITHOUT_TANK_AND_HEALER,
        (_, { tanker: 0 }) => RoleBalanceDisplayType.WITHOUT_TANK,
        (_, { attacker: 0, healer: 0 }) => RoleBalanceDisplayType.WITHOUT_ATTACKER_AND_HEALER,
        (_, { attacker: 0 }) => RoleBalanceDisplayType.WITHOUT_ATTACKER,
        (_, { healer: 0 }) => RoleBalanceDisplayType.WITHOUT_HEALER,
        _ => RoleBalanceDisplayType.GO_BATTLE,
    };

    public void UpdateInformation()
    {
        if (RealtimeNetwork.Room is null) return;
        var roles = RoleCount.Of(RoomPropertiesData.GetRoomPartyInfoList());
        var isOpen = RoomPropertiesData.GetRoomStatus() == RoomPropertiesData.RoomStatus.OPEN;
        var type = GetDisplayType(RealtimeNetwork.PlayerList.Count(PlayerPropertiesData.IsJoinFixed), isOpen, roles);
        Debug.Log($"合戦ルーム ロールバランス情報更新 [isRoomOpen:{isOpen}] [type:{type}] "
            + $"[TNK:{roles.tanker}] [ATK:{roles.attacker}] [HLR:{roles.healer}]");
        var notice = Array.Find(RoleBalanceUIObjects, known => known.RoleBalanceDisplayType == type);
        UiBackground.SetActive(notice is not null);
        // A type without an entry leaves activeDisplayType alone, so when the former notice
        // returns, its background reappears without the animation.
        if (notice is null || type == activeDisplayType) return;
        (activeDisplayType, Label.Text) = (type, notice.Text);
        TweenScale.PlayAnew();
    }
}
