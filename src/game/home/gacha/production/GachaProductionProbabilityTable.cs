namespace ONYR.UI.Scenes.Myroom.GachaProduction.Logic;

/// <summary>Chooses the look of a presentation by chance. Better looks go with higher rarities, but don't promise them.</summary>
public static class GachaProductionProbabilityTable
{
    /// <summary>
    /// Values of <see cref="Const.GatewayProduction"/>, <see cref="Const.BgProduction"/> and <see cref="Const.ReverseProduction"/>.
    /// </summary>
    public sealed class ProbabilityTable
    {
        public int gateway, bg, reverseProduction;
    }

    /// <summary>The plainest look when the rarity has none.</summary>
    public static ProbabilityTable DetermineProbability(int rarity)
    {
        var rows = MasterData.GachaEffect.Values.Where(row => row.rarity_id == rarity).ToList();
        var left = RandomRange.Float(0, rows.Aggregate(0f, (sum, row) => sum + (float)row.rate));
        foreach (var row in rows)
            if ((left -= (float)row.rate) < 0)
                return new() { gateway = row.torii_type, bg = row.background_type, reverseProduction = row.reversal_type };
        return new();
    }
}
