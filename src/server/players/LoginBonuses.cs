namespace ONYR.Server.Players;

/// <summary>The sheets that a player fills by coming back.</summary>
internal sealed class LoginBonuses(Store store, long player)
{
    private static DateTime Today => ServiceState.Today;

    /// <summary>The sheets that go on today. Their rewards go into the present box.</summary>
    public IEnumerable<GetHomeDataResponseData.UserHomeLoginBonusData> Receive()
    {
        // Asked first: the sheets that go on today end the absence.
        var away = (Today - store.All<LoginBonusSheet>(player).Select(sheet => sheet.Last).DefaultIfEmpty(Today).Max()).Days;
        foreach (var row in MasterData.LoginBonus.Values.OrderBy(row => row.sort_order))
        {
            var sheet = store.Find<LoginBonusSheet>(player, row.login_bonus_id) ?? new();
            // Whoever stays away again begins the sheet for those who come back again.
            if (IsForReturning(row) && IsBack(row, away)) sheet.Times = 0;
            if (sheet.Last == Today || !IsOpen(row, sheet, away)) continue;
            var rewards = MasterData.LoginBonusReward.Values.Where(reward => reward.login_bonus_id == row.login_bonus_id).ToList();
            sheet.Times = row.reset_times > 0 && sheet.Times >= row.reset_times ? 1 : sheet.Times + 1;
            sheet.Last = Today;
            var due = rewards.FindAll(reward => reward.times == sheet.Times);
            // The sheet is full.
            if (due.Count == 0) continue;
            store.Save(sheet, player, row.login_bonus_id);
            foreach (var reward in due)
                Presents.Gather(
                    store, player, new(reward.goods_type_id, reward.goods_id ?? 0, reward.amount), row.name, Presents.DaysOfRewards);
            yield return new() { login_bonus_id = row.login_bonus_id, times = sheet.Times };
        }
    }

    /// <summary>Makes the latest stamps a day older, so that the next ones are due.</summary>
    public void PassADay()
    {
        foreach (var id in MasterData.LoginBonus.Keys)
            if (store.Find<LoginBonusSheet>(player, id) is { } sheet)
                store.Save(new LoginBonusSheet { Times = sheet.Times, Last = sheet.Last.AddDays(-1) }, player, id);
    }

    /// <summary>Within its time; those for players who come back also want the right absence.</summary>
    private static bool IsOpen(MasterLoginBonusData row, LoginBonusSheet sheet, int away) =>
        new Period(row.start_time, row.end_time).IsNow && (!IsForReturning(row) || sheet.Times > 0 || IsBack(row, away));

    private static bool IsForReturning(MasterLoginBonusData row) => row.comeback_min != 0 || row.comeback_max != 0;
    private static bool IsBack(MasterLoginBonusData row, int away) => away >= row.comeback_min && away <= row.comeback_max;
}

/// <summary>How often the player has come for one of them, and on which day last.</summary>
[Stored("LoginBonusSheet")]
public sealed class LoginBonusSheet
{
    public int Times { get; set; }
    public DateTime Last { get; set; }
}
