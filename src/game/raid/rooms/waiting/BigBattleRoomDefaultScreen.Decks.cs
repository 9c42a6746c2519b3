/*
 * Runs the deck windows and keeps the list of resource loads started for the coming battle. A deck
 * change goes out as player properties first and to the server after. Looking at a member's deck
 * uses the copy in UserData while its deck number still matches, and asks the server otherwise.
 * Each load adds its routine to preloads, which WaitPreloadResourceAsync watches until none is
 * running.
 */
namespace ONYR.UI.Scenes.Matching;

// Changing the own deck, looking at a member's, and loading ahead what the battle will need of them.
public sealed partial class BigBattleRoomDefaultScreen
{
    private readonly List<Routine> preloads = [];
    /// <summary>
    /// Set while the deck change window is open and null again once it closes, so the notice that
    /// the room has opened reaches the window only in between.
    /// </summary>
    private BigBattleRoomDeckChangeWindowParameter? deckChangeWindowParam;

    public void OnClickDeckChangeButton() =>
        StartRoutine(Open<BigBattleRoomDeckChangeWindow>(deckChangeWindowParam = new() { onClosed = OnDeckChangeWindowClosed }));

    public Task OnDeckChangeWindowClosed(int prevDeckNumber, int postDeckNumber)
    {
        deckChangeWindowParam = null;
        // An unchanged number costs no request, and a room already left must not be written to.
        if (prevDeckNumber == postDeckNumber || BigBattleRoomUI.IsAlreadyExit()) return Task.Empty();
        // The others hear of it first: the party may set out while the server is still being told.
        MatchingPlayerProperty.SetPlayerProperties();
        PlayerPropertiesData.SetMyTotalParamValue(MatchingPlayerProperty.GetTotalParamValue());
        return new(BigBattleMatchingApiClient.SetMatchingMainDeckNumber(
            new() { big_battle_room_id = GetRoomId(), room_increment_count = Room.RoomIncrementCount, main_deck_number = postDeckNumber }));
    }

    public void OnClickDeckDetailButton(Player targetPlayer)
    {
        if (!IsBusy) StartRoutine(OpenDeckDetailWindow(targetPlayer.Status!));
    }

    private IEnumerator OpenDeckDetailWindow(UserPlayerStatus member)
    {
        var owner = member.user_id == UserContext.UserId ? UserData.Player : UserData.GetPlayer(member.user_id);
        // A copy held with deck 2 is fetched again when the member now reports deck 3; with equal
        // numbers the window opens without a request.
        if (owner?.Status?.current_deck_number != member.current_deck_number)
        {
            UserData.SelectUserId = member.user_id;
            GetOtherUserMainDeckResponseData? found = null;
            using (CommonUI.BlockInput())
                yield return DeckApiClient.GetOtherUserMainDeck(new() { user_id = member.user_id }, answer => found = answer);
            // Without an answer that holds a deck there is nothing to show, so no window opens.
            if (found?.deck_data is not { } deck) yield break;
            UserData.AddPlayer(owner = new()
            {
                Status = new() { user_id = member.user_id, name = member.name, rank = member.rank, current_deck_number = deck.deck_number },
                DeckDataList = [deck],
                UnitDataList = [.. found.user_unit_list ?? []],
                WeaponDataList = [.. found.user_weapon_list ?? []],
            });
        }
        yield return Open<BigBattleRoomDeckDetailWindow>(
            new DeckDetailWindowParameter { userDeck = owner!.GetCurrentDeckData()!, ownerPlayer = owner, disableBackKey = false });
    }

    /// <summary>
    /// Gives up without a trace when the deck, its main unit or its main weapon can't be found; the
    /// battle's resources for that player are then not loaded ahead.
    /// </summary>
    public void PreloadBattleResource(Player playerData)
    {
        if (playerData.GetCurrentDeckData() is not { } deck) return;
        var (unit, weapon) = (playerData.GetUnitData(deck.main_user_unit_id), playerData.GetWeaponData(deck.main_user_weapon_id));
        // The numbers come from another player's game.
        if (unit is null || weapon is null || !MasterData.Unit.ContainsKey(unit.unit_id)) return;
        preloads.Add(Hub.StartRoutine(
            BattleCharacterGenerator.Instance.PlayerResourceLoad(unit.unit_id, weapon.weapon_id, isEffectCacheOnly: true)));
    }

    public void PreloadBattleStageResource(int stageId) =>
        preloads.Add(Hub.StartRoutine(StageProductionManager.LoadIntroResource(stageId, null)));

    /// <summary>
    /// The list is looked at anew each frame, so a load added during the wait is waited for too.
    /// Clearing it at the end leaves the next wait with new loads only.
    /// </summary>
    public IEnumerator WaitPreloadResourceAsync()
    {
        while (preloads.Exists(preload => preload.IsRunning)) yield return null;
        preloads.Clear();
    }
}
