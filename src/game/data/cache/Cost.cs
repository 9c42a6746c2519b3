namespace ONYR.Data.DataCache;

/// <summary>What something costs. Windows show it, and the server takes it.</summary>
public sealed record Cost(int Money = 0, int Soul = 0, int Coins = 0)
{
    /// <summary>Coins for which free ones can't stand in.</summary>
    public int PaidCoins { get; init; }

    /// <summary>Amounts by the id of the material.</summary>
    public IReadOnlyDictionary<int, int> Materials { get; init; } = new Dictionary<int, int>();

    /// <summary>Amounts by the id of the gacha ticket.</summary>
    public IReadOnlyDictionary<int, int> Tickets { get; init; } = new Dictionary<int, int>();

    /// <summary>The same cost with these materials; one that is named twice counts twice.</summary>
    public Cost With(IEnumerable<(int Id, int Amount)> materials) =>
        this with { Materials = materials.GroupBy(each => each.Id).ToDictionary(same => same.Key, same => same.Sum(each => each.Amount)) };
}
