/*
 * Keeps rows of the master database in memory, in the shape in which they are looked up. Read
 * fills all properties, and Current hands out the one instance that World holds. Before the first
 * Read they are empty, so lookups find nothing and Presents.Comment gives an empty text.
 */
namespace ONYR.Server.Players;

/// <summary>Tables that only the server reads.</summary>
internal sealed class ServerTables
{
    public List<MasterHomeBannerData> HomeBanners { get; private set; } = [];
    public Dictionary<int, string> PresentComments { get; private set; } = [];
    public Dictionary<int, int> EventOfChallenge { get; private set; } = [];
    public List<MasterExchangeWeaponAbilityData> ExchangeAbilities { get; private set; } = [];
    public List<MasterBigBattleBonusData> RaidBonuses { get; private set; } = [];
    public string[] RefusedWords { get; private set; } = [];

    public static ServerTables Current => World.State<ServerTables>();

    /// <summary>
    /// Replaces each collection whole, one after another. When a table fails to load, those before
    /// it are already new and the rest keep their former rows.
    /// </summary>
    public void Read(MasterDatabase database)
    {
        GachaTables.Current.Read(database);
        HomeBanners = database.Read<MasterHomeBannerData>("home_banner");
        PresentComments = database.Read<MasterPresentCommentData>("present_comment")
            .ToDictionary(row => row.present_comment_id, row => row.text);
        // An achievement may belong to one event only, as a repeated key throws.
        EventOfChallenge = database.Read<MasterAchievementEventData>("achievement_event")
            .ToDictionary(row => row.achievement_id, row => row.event_id);
        ExchangeAbilities = database.Read<MasterExchangeWeaponAbilityData>("exchange_weapon_ability");
        RaidBonuses = database.Read<MasterBigBattleBonusData>("big_battle_bonus");
        RefusedWords = [.. database.Read<MasterNgWordData>("ng_word").Select(row => row.word)];
    }
}
