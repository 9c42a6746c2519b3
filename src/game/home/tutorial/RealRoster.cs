namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// Until the initial tutorial is over the player's units, weapons and decks are made up on this side. They must be replaced by the real
/// ones before anything is sent that names them.
/// </summary>
public sealed class RealRoster
{
    /// <summary>The player's possessions were made here.</summary>
    public static bool IsLocal { get => World.State<RealRoster>().isLocal; set => World.State<RealRoster>().isLocal = value; }

    private bool isLocal;

    /// <summary>Tried again at the next visit of the home when one of the calls fails.</summary>
    public static IEnumerator LoadWhenDue()
    {
        if (!IsLocal || !UserData.IsEndInitialTutorial()) yield break;
        var (player, answers) = (UserData.Player, 0);
        yield return UserApiClient.GetUserData(answer =>
        {
            player.Status = answer.user_data;
            answers++;
        });
        yield return Roster.Fetch(GoodsTypeKind.UNIT, _ => answers++);
        yield return Roster.Fetch(GoodsTypeKind.WEAPON, _ => answers++);
        yield return Roster.FetchDecks(_ => answers++);
        if (answers == 4) IsLocal = false;
    }
}
