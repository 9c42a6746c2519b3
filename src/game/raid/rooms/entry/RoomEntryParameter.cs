namespace ONYR.UI.Scenes.BigBattleRoom;

/// <summary>Into which room a player wants, and what is to happen when that fails.</summary>
public sealed class RoomEntryParameter
{
    public const int ROOM_ID_DIGIT = 5;

    public RoomUseType UseType { get; set; } = RoomUseType.BIG_BATTLE;

    /// <summary>Becomes <see cref="RoomEntryStatus.CREATE"/> when matching finds no room and makes one.</summary>
    public RoomEntryStatus EntryStatus { get; set; }

    /// <summary>A guest's is replaced by that of the room.</summary>
    public int StageId { get; set; }

    /// <summary>The stages of <see cref="RoomEntryStatus.AUTO_MATCHING_ALL"/>.</summary>
    public int[]? StageIds { get; set; }
    public int RoomId { get; set; }
    public int RoomIncrementCount { get; set; }
    public int DeckNumber { get; set; }

    /// <summary>The unit of whoever asks for help. Nobody reads it at present.</summary>
    public int UnitId { get; set; }

    /// <summary>A room that is made is open to random joiners from the start.</summary>
    public bool IsAutoMatching { get; set; }
    public Action? OnNotFoundError { get; set; }

    /// <summary>Runs instead of the usual notice that the room was not found.</summary>
    public Task? RealtimeRoomNotFoundErrorPopupTask { get; set; }

    /// <summary>The room service was out of reach.</summary>
    public Action? OnErrorRealtimeConnect { get; set; }

    /// <summary>The server has refused with this code, or the stage is not open.</summary>
    public Action<long>? OnErrorEntryRoom { get; set; }

    public bool Validation()
    {
        if (!Enum.IsDefined(EntryStatus)) Debug.LogError("エントリータイプが不正です。");
        else if (EntryStatus == RoomEntryStatus.CREATE && StageId == 0) Debug.LogError("ルーム作成時は、挑戦先ステージIDを指定してください。");
        else return true;
        return false;
    }
}
