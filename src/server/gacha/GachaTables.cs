/*
 * Holds four gacha tables in memory, which Read fills from the master database and GachaOdds
 * reaches through Current. Until Read has run the lists are empty, and GachaOdds.Of then returns
 * no lots.
 */
namespace ONYR.Server.Players;

/// <summary>The tables about gachas that only the server reads.</summary>
internal sealed class GachaTables
{
    public List<MasterGachaProvidesPercentageData> Percentages { get; private set; } = [];
    public List<MasterGachaPushData> Featured { get; private set; } = [];
    public List<MasterGachaBannerData> Banners { get; private set; } = [];
    public List<MasterGachaGuaranteeData> Guarantees { get; private set; } = [];

    public static GachaTables Current => World.State<GachaTables>();

    /// <summary>
    /// Replaces each list as a whole, so calling it again doesn't double the rows.
    /// </summary>
    public void Read(MasterDatabase database)
    {
        Percentages = database.Read<MasterGachaProvidesPercentageData>("gacha_provides_percentage");
        Featured = database.Read<MasterGachaPushData>("gacha_push");
        Banners = database.Read<MasterGachaBannerData>("gacha_banner");
        Guarantees = database.Read<MasterGachaGuaranteeData>("gacha_guarantee");
    }
}
