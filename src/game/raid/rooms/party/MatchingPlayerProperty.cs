using static ONYR.Network.Realtime.PlayerBattlePropertyKey;
using static ONYR.Network.Realtime.PlayerMatchingPropertyKey;
using JoinStatus = ONYR.Network.Realtime.PlayerPropertiesData.JoinStatus;
using UserStatus = ONYR.Network.Realtime.PlayerPropertiesData.UserStatus;

namespace ONYR.UI.Scenes.Matching;

/// <summary>What a player tells a room about itself, and what it makes of what the others tell.</summary>
public static partial class MatchingPlayerProperty
{
    /// <summary>The host copies these into the room's properties: a guest must not be able to make them too large.</summary>
    private const int LongestComment = 200, MostFriends = 100;

    /// <summary>The seat's number means nothing yet: the host gives a guest its seat.</summary>
    public static void SetPlayerPropertiesPreJoin() => Publish(BigBattleRoomConst.HOST_MEMBER_ID, JoinStatus.PREJOIN);

    public static void SetPlayerProperties()
    {
        if (!RealtimeNetwork.InRoom)
        {
            Debug.LogError("ルーム入室後に使用してください.");
            return;
        }
        var memberId = RealtimeNetwork.IsMasterClient
            ? BigBattleRoomConst.HOST_MEMBER_ID
            : GetVacantMemberID(RealtimeNetwork.Room!.MaxPlayers);
        Publish(memberId, PlayerPropertiesData.GetJoinStatus(RealtimeNetwork.LocalPlayer.CustomProperties));
    }

    private static void Publish(int memberId, JoinStatus joinStatus)
    {
        var (player, own) = (UserData.Player, OwnSeat());
        (player.MatchingUnitLevel, player.MatchingWeaponLevel) = (own.unitLv, own.weaponLv);
        PlayerPropertiesData.SetRoomInMatchingProperties(
            own.userId, (byte)memberId, own.rank, own.unitId, own.unitLv, own.weaponId, own.weaponLv,
            own.deckMember, player.Status!, own.friendList, UserStatus.NONE, joinStatus);
    }

    /// <summary>This player with its current deck, in the host's seat.</summary>
    public static RoomPartyInfo OwnSeat()
    {
        var player = UserData.Player;
        var (status, deck) = (player.Status!, player.GetCurrentDeckData()!);
        var (unit, weapon) = (player.GetClientUnitData(deck.main_user_unit_id), player.GetClientWeaponData(deck.main_user_weapon_id));
        unit.CalculateParameter(isSafe: false);
        weapon.CalculateParameter(isSafe: false);
        return new()
        {
            userId = (int)UserContext.UserId,
            nickName = status.name,
            memberId = BigBattleRoomConst.HOST_MEMBER_ID,
            rank = (short)status.rank,
            unitId = player.GetUnitData(deck.main_user_unit_id)!.unit_id,
            unitLv = unit.Level,
            weaponId = player.GetWeaponData(deck.main_user_weapon_id)!.weapon_id,
            weaponLv = weapon.Level,
            deckMember = deck.deck_number,
            comment = status.comment ?? "",
            friendList = [.. player.FriendList?.Select(friend => friend.user_id) ?? []],
        };
    }

    /// <summary>A member as its properties describe it. Who it is comes from the service.</summary>
    public static RoomPartyInfo SeatOf(RealtimePlayer player, byte memberId)
    {
        var table = player.CustomProperties;
        return new()
        {
            userId = player.UserId,
            nickName = player.NickName,
            memberId = memberId,
            rank = GetValue<short>(table, RANK, 0),
            unitId = GetValue(table, UNIT_ID, 0),
            unitLv = GetValue(table, UNIT_LEVEL, 0),
            weaponId = GetValue(table, WEAPON_ID, 0),
            weaponLv = GetValue(table, WEAPON_LEVEL, 0),
            deckMember = GetValue(table, DECK_NUMBER, 0),
            comment = string.Concat((GetValue(table, COMMENT, "") ?? "").Take(LongestComment)),
            friendList = [.. (GetValue<int[]>(table, FRIEND_LIST, []) ?? []).Take(MostFriends)],
        };
    }

    /// <summary>
    /// A member's profile: one deck with its main unit and weapon. Their levels stand in the profile, not in their records.
    /// </summary>
    public static Player GetPlayerData(RealtimePlayer player)
    {
        var seat = SeatOf(player, 0);
        return new()
        {
            Status = new()
            {
                name = seat.nickName,
                user_id = seat.userId,
                rank = seat.rank,
                current_deck_number = seat.deckMember,
                comment = seat.comment,
            },
            DeckDataList = [new() { deck_number = seat.deckMember, main_user_unit_id = 1, main_user_weapon_id = 1 }],
            UnitDataList = [new() { user_unit_id = 1, unit_id = seat.unitId }],
            WeaponDataList = [new() { user_weapon_id = 1, weapon_id = seat.weaponId }],
            FriendList = [.. seat.friendList.Select(id => new UserLiteData { user_id = id })],
            MatchingUnitLevel = seat.unitLv,
            MatchingWeaponLevel = seat.weaponLv,
        };
    }

    /// <summary>-1 when all are taken.</summary>
    public static int GetVacantMemberID(int maxPlayer) =>
        Enumerable.Range(1, Math.Max(0, maxPlayer)).Except(GetMemberIdList()).FirstOrDefault(-1);

    /// <summary>Those of the other members.</summary>
    public static List<int> GetMemberIdList()
    {
        var ids = new List<int>();
        foreach (var player in RealtimeNetwork.PlayerList.Where(player => !player.IsLocal))
        {
            if (PlayerPropertiesData.GetMemberId(player.CustomProperties) is > 0 and var id) ids.Add(id);
            else Debug.LogError("メンバーIDが設定されていません PlayerID: " + player.ID);
        }
        return ids;
    }

    /// <summary>The strength of the current deck, by which matching brings like to like.</summary>
    public static float GetTotalParamValue()
    {
        if (UserData.Player.GetCurrentDeckData() is not { } current)
        {
            Debug.LogError("総戦力算出時にデッキデータ取得に失敗しました。");
            return 0;
        }
        var deck = UserData.Player.GetClientDeckData(current.deck_number);
        deck.CalculateParameter(isSafe: false);
        var status = deck.DeckStatusWithoutAbility;
        var total = status.Offense + status.Defense + status.Special + status.Hp / 10;
        Debug.Log($"総戦力取得 [ {RealtimeNetwork.LocalPlayer.NickName} ] 総戦力:{total} = ( HP:{status.Hp} /10 ) "
            + $"+ 攻撃力:{status.Offense} + 防御力:{status.Defense} + 特殊値:{status.Special}");
        return total;
    }

    public static T? GetValue<T>(RealtimeTable properties, Enum key, T? defaultValue) => GetValue(properties, ToKey(key), defaultValue);

    /// <summary>A value of another type reads as the zero of the wanted one.</summary>
    public static T? GetValue<T>(RealtimeTable properties, string key, T? defaultValue)
    {
        if (!properties.TryGetValue(key, out var stored)) return defaultValue;
        if (stored is T value) return value;
        Debug.Log($"プロパティのキャストに失敗しました: {key}:{stored?.GetType().Name}");
        Debug.Log("Value = " + stored);
        return default;
    }

    public static string ToKey(Enum key) => PropertiesKeyData.GetPropertyKey(key);

    public static bool CheckMembersUserStatus(UserStatus userStatus) =>
        RealtimeNetwork.PlayerList.All(player => PlayerPropertiesData.GetUserStatus(player.CustomProperties) == userStatus);
}
