/*
 * Sends the operations on the player's weapons to the server and declares their requests and
 * answers. Each static method names an endpoint and leaves the sending to Post, returning the call
 * so that a routine can wait for it. Answers reach the caller through its callback, and nothing
 * here applies them to the player's data. What a weapon was turned into or used up for is mostly
 * known from the request, since the answers carry little beyond money and materials.
 */
namespace ONYR.Data.WebAPI.Weapon
{
    /// <summary>The player's weapons: the list, favourites, and the work of the smithy.</summary>
    public sealed class WeaponApiClient : BaseAPI<WeaponApiClient>
    {
        public override string ControllerName => "weapon";

        /// <summary>Until the initial tutorial is over the answer is made here, and there is nothing to wait for.</summary>
        public static ApiCall<GetUserWeaponListResponseData>? GetUserWeaponList(Action<GetUserWeaponListResponseData>? callback = null,
            Action<WebApiException>? errorCallback = null)
        {
            // During the tutorial the callback has already run when this returns null. Code after
            // the call can't count on having a call to wait for.
            if (UserData.IsEndInitialTutorial()) return Post("get_user_weapon_list", null, callback, Tell(errorCallback));
            callback?.Invoke(TutorialUserApiClientData.GetUserWeaponListResponseData());
            return null;
        }

        /// <summary>
        /// Only failure has a callback here; success shows in the returned call alone.
        /// </summary>
        public static ApiCall SetUserWeaponFavoriteState(SetUserWeaponFavoriteStateRequestData param,
            Action<WebApiException>? errorCallback = null) =>
            Post("set_user_weapon_favorite_state", param, Tell(errorCallback));

        public static ApiCall<ExecuteWeaponArousalResponseData> ExecuteWeaponArousal(ExecuteWeaponArousalRequestData param,
            Action<ExecuteWeaponArousalResponseData>? callback = null, Action<WebApiException>? errorCallback = null) =>
            Post("execute_weapon_arousal", param, callback, Tell(errorCallback));

        public static ApiCall<ExecuteWeaponBuildupResponseData> ExecuteWeaponBuildup(ExecuteWeaponBuildupRequestData param,
            Action<ExecuteWeaponBuildupResponseData>? callback = null, Action<WebApiException>? errorCallback = null) =>
            Post("execute_weapon_buildup", param, callback, Tell(errorCallback));

        public static ApiCall<ExecuteWeaponForgingResponseData> ExecuteWeaponForging(ExecuteWeaponForgingRequestData param,
            Action<ExecuteWeaponForgingResponseData>? callback = null, Action<WebApiException>? errorCallback = null) =>
            Post("execute_weapon_forging", param, callback, Tell(errorCallback));

        public static ApiCall<ExecuteWeaponInheritanceResponseData> ExecuteWeaponInheritance(ExecuteWeaponInheritanceRequestData param,
            Action<ExecuteWeaponInheritanceResponseData>? callback = null, Action<WebApiException>? errorCallback = null) =>
            Post("execute_weapon_inheritance", param, callback, Tell(errorCallback));

        /// <summary>
        /// The answer holds only money, so the caller has to remember from its request which weapon
        /// was the material.
        /// </summary>
        public static ApiCall<ExecuteWeaponLimitBreakResponseData> ExecuteWeaponLimitBreak(ExecuteWeaponLimitBreakRequestData param,
            Action<ExecuteWeaponLimitBreakResponseData>? callback = null, Action<WebApiException>? errorCallback = null) =>
            Post("execute_weapon_limit_break", param, callback, Tell(errorCallback));

        /// <summary>
        /// The answer doesn't repeat the sold ids. Keep the request's list until the callback runs
        /// to know which weapons to take out of the player's data.
        /// </summary>
        public static ApiCall<ExecuteWeaponSaleResponseData> ExecuteWeaponSale(ExecuteWeaponSaleRequestData param,
            Action<ExecuteWeaponSaleResponseData>? callback = null, Action<WebApiException>? errorCallback = null) =>
            Post("execute_weapon_sale", param, callback, Tell(errorCallback));
    }
}

namespace ONYR.Data.WebAPI.Weapon.Request
{
    public sealed class ExecuteWeaponBuildupRequestData : ApiRequestDataBase { public int base_user_weapon_id, buildup_level; }

    /// <summary>
    /// Both ids are of weapons the player owns: the one to improve and the one given as material.
    /// Arousal and forging name no material weapon, and their answers list material items instead.
    /// </summary>
    public sealed class ExecuteWeaponLimitBreakRequestData : ApiRequestDataBase { public int base_user_weapon_id, material_user_weapon_id; }

    /// <summary>One ability of the base weapon gives way to one of the material.</summary>
    public sealed class ExecuteWeaponInheritanceRequestData : ApiRequestDataBase
    {
        public int base_user_weapon_id;
        /// <summary>
        /// Starts as null, like material_ability below. Both have to be filled in, since the ids of
        /// the weapons alone don't say which abilities are meant.
        /// </summary>
        public InheritanceAbilityData? base_ability;
        public int material_user_weapon_id;
        public InheritanceAbilityData? material_ability;
    }

    /// <summary>
    /// Points at one ability of a weapon by its id, its slot and whether it is the main one. The
    /// same shape serves both sides of an inheritance.
    /// </summary>
    public sealed class InheritanceAbilityData
    {
        public int ability_id, slot_number;
        public bool main_flag;
    }

    public sealed class ExecuteWeaponArousalRequestData : ApiRequestDataBase { public int base_user_weapon_id; }

    public sealed class ExecuteWeaponForgingRequestData : ApiRequestDataBase { public int base_user_weapon_id, forging_level; }

    /// <summary>
    /// Starts as an empty array, not null, and takes several weapons for one sale.
    /// </summary>
    public sealed class ExecuteWeaponSaleRequestData : ApiRequestDataBase { public int[] sale_user_weapon_id_list = []; }

    public sealed class SetUserWeaponFavoriteStateRequestData : ApiRequestDataBase
    {
        public UserWeaponFavoriteInfo[] user_weapon_list = [];

        public SetUserWeaponFavoriteStateRequestData() { }

        /// <summary>
        /// Copies id and flag out of each weapon immediately, so the weapons must already have the
        /// wanted favorite_flag. An empty array gives an empty list, and a null one throws.
        /// </summary>
        public SetUserWeaponFavoriteStateRequestData(UserWeaponData[] weapons) =>
            user_weapon_list = [.. weapons.Select(weapon =>
                new UserWeaponFavoriteInfo { user_weapon_id = weapon.user_weapon_id, favorite_flag = weapon.favorite_flag })];

        public sealed class UserWeaponFavoriteInfo
        {
            public int user_weapon_id;
            public bool favorite_flag;
        }
    }
}

namespace ONYR.Data.WebAPI.Weapon.Response
{
    /// <summary>
    /// The array may be null, so a callback has to allow for that before it counts or copies the
    /// weapons.
    /// </summary>
    public sealed class GetUserWeaponListResponseData : ApiResponseDataBase { public UserWeaponData[]? user_weapon_list; }

    public sealed class SetUserWeaponFavoriteStateResponseData : ApiResponseDataBase;

    /// <summary>The player's money after the operation, here and below.</summary>
    public sealed class ExecuteWeaponBuildupResponseData : ApiResponseDataBase { public int money; }

    public sealed class ExecuteWeaponLimitBreakResponseData : ApiResponseDataBase { public int money; }

    public sealed class ExecuteWeaponInheritanceResponseData : ApiResponseDataBase { public int money; }

    public sealed class ExecuteWeaponSaleResponseData : ApiResponseDataBase { public int money; }

    public sealed class ExecuteWeaponArousalResponseData : ApiResponseDataBase
    {
        public int money;
        /// <summary>
        /// May be null. Each entry pairs a material item's id with an amount; ForgingMaterialData
        /// has the same fields but is a type of its own, so code for one doesn't take the other.
        /// </summary>
        public ArousalMaterialData[]? material_item_list;

        public sealed class ArousalMaterialData { public int material_item_id, amount; }
    }

    public sealed class ExecuteWeaponForgingResponseData : ApiResponseDataBase
    {
        public int money;
        public ForgingMaterialData[]? material_item_list;

        public sealed class ForgingMaterialData { public int material_item_id, amount; }
    }
}
