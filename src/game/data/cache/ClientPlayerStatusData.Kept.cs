namespace ONYR.Data.DataCache;

/// <summary>The computed progress of a player's rank.</summary>
public sealed class ClientPlayerStatusData : ClientView<UserPlayerStatus>
{
    public ClientPlayerStatusData() { }
    public ClientPlayerStatusData(UserPlayerStatus playerStatus, Player ownerPlayer) => SetReferense(playerStatus, ownerPlayer);

    public int Rank { get; private set; }
    public MasterUserGrowData? NowUserGrow { get; private set; }

    /// <summary>The next rank; at the highest one that rank itself.</summary>
    public MasterUserGrowData? NextUserGrow { get; private set; }

    protected override void Calculate(UserPlayerStatus status)
    {
        var now = MasterData.GetUserGrowFromExperience(status.experience_value)!;
        (Rank, NowUserGrow) = (now.rank, now);
        NextUserGrow = MasterData.IsUserRankMax(now.rank) ? now : MasterData.UserGrow[now.user_grow_id + 1];
    }
}
