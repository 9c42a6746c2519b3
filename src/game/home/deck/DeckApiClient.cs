/*
 * Sends the player's deck calls to the server and declares the requests and answers that go with
 * them. Apart from GetDeckList, which can answer without the server, each method posts its request
 * and hands back the call, for the caller to yield on and then ask whether it succeeded. The
 * setters don't touch the player's own data: DeckEdits and DeckSelectController bring that up to
 * date after a success.
 */
namespace ONYR.Data.WebAPI.Deck
{
    /// <summary>The player's decks, and which one goes into battle.</summary>
    public sealed class DeckApiClient : BaseAPI<DeckApiClient>
    {
        public override string ControllerName => "deck";

        /// <summary>Until the initial tutorial is over the answer is made here, and there is nothing to wait for.</summary>
        public static ApiCall<GetDeckListResponseData>? GetDeckList(Action<GetDeckListResponseData>? callback = null,
            Action<WebApiException>? errorCallback = null)
        {
            // On the tutorial path below, the callback runs before this method returns, and the
            // result is null. Callers must check for null before they wait, and mustn't count on
            // holding the call when the callback runs.
            if (UserData.IsEndInitialTutorial()) return Post("get_deck_list", null, callback, Tell(errorCallback));
            callback?.Invoke(TutorialUserApiClientData.GetDeckListResponseData());
            return null;
        }

        /// <summary>
        /// The answers of the setters declare no fields of their own, so the caller has to apply
        /// the change itself once the call has succeeded.
        /// </summary>
        public static ApiCall SetMainDeckNumber(SetMainDeckNumberRequestData param, Action<WebApiException>? errorCallback = null) =>
            Post("set_main_deck_number", param, Tell(errorCallback));
        public static ApiCall SetDeckUnit(SetDeckUnitRequestData param, Action<WebApiException>? errorCallback = null) =>
            Post("set_deck_unit", param, Tell(errorCallback));
        public static ApiCall SetDeckWeapon(SetDeckWeaponRequestData param, Action<WebApiException>? errorCallback = null) =>
            Post("set_deck_weapon", param, Tell(errorCallback));
        public static ApiCall SetDeck(SetDeckRequestData param, Action<WebApiException>? errorCallback = null) =>
            Post("set_deck", param, Tell(errorCallback));

        public static ApiCall<GetOtherUserMainDeckResponseData> GetOtherUserMainDeck(GetOtherUserMainDeckRequestData param,
            Action<GetOtherUserMainDeckResponseData>? callback = null, Action<WebApiException>? errorCallback = null) =>
            Post("get_other_user_main_deck", param, callback, Tell(errorCallback));
    }
}

namespace ONYR.Data.WebAPI.Deck.Request
{
    public sealed class SetMainDeckNumberRequestData : ApiRequestDataBase { public int deck_number; }

    /// <summary>An id of 0 empties a sub slot.</summary>
    public sealed class SetDeckUnitRequestData : ApiRequestDataBase
    {
        public int deck_number, user_unit_id, slot_number;
        public bool main_flag;
    }

    /// <summary>An id of 0 empties a sub slot.</summary>
    public sealed class SetDeckWeaponRequestData : ApiRequestDataBase
    {
        public int deck_number, user_weapon_id, slot_number;
        public bool main_flag;
    }

    /// <summary>A whole deck.</summary>
    public sealed class SetDeckRequestData : ApiRequestDataBase
    {
        public int deck_number, main_user_unit_id, main_user_weapon_id;
        public UserDeckData.SubUnitData[]? sub_unit_list;
        public UserDeckData.SubWeaponData[]? sub_weapon_list;

        /// <summary>
        /// Needed because the constructor below takes away the implicit one; it leaves the fields
        /// to be filled by hand.
        /// </summary>
        public SetDeckRequestData() { }

        /// <summary>
        /// The sub lists are taken over as references, so the request shares them with the deck it
        /// was made from. DeckEdits.SetAsync passes a draft here, not the player's deck.
        /// </summary>
        public SetDeckRequestData(UserDeckData? deck)
        {
            // Without a deck the numbers stay 0 and the lists null.
            if (deck is null) return;
            (deck_number, main_user_unit_id, main_user_weapon_id) = (deck.deck_number, deck.main_user_unit_id, deck.main_user_weapon_id);
            (sub_unit_list, sub_weapon_list) = (deck.sub_unit_list, deck.sub_weapon_list);
        }
    }

    public sealed class GetOtherUserMainDeckRequestData : ApiRequestDataBase { public int user_id; }
}

namespace ONYR.Data.WebAPI.Deck.Response
{
    public sealed class GetDeckListResponseData : ApiResponseDataBase { public UserDeckData[]? deck_list; }

    public sealed class SetMainDeckNumberResponseData : ApiResponseDataBase;

    public sealed class SetDeckUnitResponseData : ApiResponseDataBase;

    public sealed class SetDeckWeaponResponseData : ApiResponseDataBase;

    public sealed class SetDeckResponseData : ApiResponseDataBase;

    public sealed class GetOtherUserMainDeckResponseData : ApiResponseDataBase
    {
        /// <summary>
        /// The deck names its main unit and weapon only by id. The lists below bring the data of
        /// the other player's units and weapons along.
        /// </summary>
        public UserDeckData? deck_data;
        public UserUnitData[]? user_unit_list;
        public UserWeaponData[]? user_weapon_list;
    }
}
