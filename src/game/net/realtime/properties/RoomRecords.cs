namespace ONYR.Network.Realtime;

/// <summary>One of a room's four seats; empty while its user is 0.</summary>
public sealed class RoomPartyInfo
{
    public int userId;
    public string nickName = "";
    public int unitId;
    public byte memberId;
    public short rank;
    public int unitLv, weaponId, weaponLv;

    /// <summary>The number of the deck with which the member fights.</summary>
    public int deckMember;
    public string comment = "";
    public int[] friendList = [];

    /// <summary>Frees the seat, which keeps its number.</summary>
    public void Empty()
    {
        (userId, unitId, rank, unitLv, weaponId, weaponLv, deckMember) = (0, 0, 0, 0, 0, 0, 0);
        (nickName, comment, friendList) = ("", "", []);
    }
}

/// <summary>Who sits where. Only the host writes it.</summary>
public sealed class RoomPartyInfoList
{
    public RoomPartyInfo[] entries = [];

    /// <summary>Nobody reads it at present.</summary>
    public bool isFixed;
}

/// <summary>Whom a room takes from random matching: the least level, and how many of each role. -1 is "not set".</summary>
public sealed class RoomMatchingCondition
{
    public int unitLevel = -1, attacker = -1, tanker = -1, healer = -1;

    /// <summary>Nobody reads it at present, nor the level.</summary>
    public bool enable;
}
