namespace ONYR.Server.Players;

/// <summary>Tables that only the server reads.</summary>
internal sealed class ServerTables
{
    public List<MasterHomeBannerData> HomeBanners { get; private set; } = [];
    public string[] RefusedWords { get; private set; } = [];

    public static ServerTables Current => World.State<ServerTables>();

    public void Read(MasterDatabase database)
    {
        HomeBanners = database.Read<MasterHomeBannerData>("home_banner");
        RefusedWords = [.. database.Read<MasterNgWordData>("ng_word").Select(row => row.word)];
    }
}
