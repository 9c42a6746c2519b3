namespace ONYR.UI.Utility.Battle;

/// <summary>What is kept about one member of a raid for its snapshots, also while the member is away.</summary>
public sealed class BattlePlayerSynchroData
{
    /// <summary>The member's number in the room; one who comes back has a new one.</summary>
    public int realtimeUserId;
    public SyncUserData userData { get; } = new();

    /// <summary>This is the user's own unit as last seen here, where alone that is decided: no snapshot knows it better.</summary>
    public bool IsCertain { get; private set; }

    public SyncUserData GetSyncData()
    {
        UpdateUserData();
        return userData;
    }

    public void UpdateUserData()
    {
        if (BattlePlayerSynchroManager.Validation()
            && BattlePlayerSynchroManager.Instance.GetSynchroPlayer(realtimeUserId) is BattlePlayerController player)
            UpdateUserData(player);
    }

    /// <summary>A member who is loading or on the way back keeps the values from before.</summary>
    public void UpdateUserData(BattlePlayerController player)
    {
        if (player.IsOwnerInBattle) Take(player);
    }

    public void Take(BattlePlayerController player)
    {
        IsCertain = player.IsUser;
        userData.hp = player.Parameter.Hp;
        userData.rescueContinueCount = player.RescueContinueCount;
        userData.statusData = player.CharacterState.GetSyncData();
    }
}
