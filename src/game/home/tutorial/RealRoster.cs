namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// Until the initial tutorial is over the player's units, weapons and decks are made up on this side. Later a new day drops the answer that
/// tells of it, with what it said of the player's goods. The real ones must be fetched before anything is sent that names them.
/// </summary>
public static partial class RealRoster
{
    /// <summary>What is known here of the player's possessions differs from what the server has.</summary>
    [PerWorld] public static partial bool IsOutdated { get; set; }

    /// <summary>Tried again at the next visit of the home when one of the calls fails.</summary>
    public static IEnumerator LoadWhenDue()
    {
        if (!IsOutdated || !UserData.IsEndInitialTutorial()) yield break;
        var (player, answers) = (UserData.Player, 0);
        yield return UserApiClient.GetUserData(answer =>
        {
            player.Status = answer.user_data;
            answers++;
        });
        yield return Roster.Fetch(GoodsTypeKind.UNIT, _ => answers++);
        yield return Roster.Fetch(GoodsTypeKind.WEAPON, _ => answers++);
        yield return Roster.Fetch(GoodsTypeKind.MATERIAL_ITEM, _ => answers++);
        yield return Roster.FetchDecks(_ => answers++);
        if (answers == 5) IsOutdated = false;
    }
}
