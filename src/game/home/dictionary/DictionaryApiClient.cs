/*
 * Asks the server for the four lists of the dictionary. Each method posts to an endpoint under the
 * "dictionary" controller without any arguments, and returns the call typed by its response class.
 * The callback is optional, as the returned ApiCall can be used instead.
 */
namespace ONYR.Data.WebAPI.Dictionary
{
    /// <summary>What the player has met: stories, units, enemies and weapons.</summary>
    public sealed class DictionaryApiClient : BaseAPI<DictionaryApiClient>
    {
        public override string ControllerName => "dictionary";

        /// <summary>
        /// The type of the callback's argument also fixes the response type of Post, so the two
        /// change together.
        /// </summary>
        public static ApiCall<GetBigBattleStoryAreaListResponseData> GetBigBattleStoryAreaList(
            Action<GetBigBattleStoryAreaListResponseData>? callback = null) => Post("get_big_battle_story_area_list", callback);

        public static ApiCall<GetUnitListResponseData> GetUnitList(Action<GetUnitListResponseData>? callback = null) =>
            Post("get_unit_list", callback);

        public static ApiCall<GetEnemyListResponseData> GetEnemyList(Action<GetEnemyListResponseData>? callback = null) =>
            Post("get_enemy_list", callback);

        public static ApiCall<GetWeaponListResponseData> GetWeaponList(Action<GetWeaponListResponseData>? callback = null) =>
            Post("get_weapon_list", callback);
    }
}

namespace ONYR.Data.WebAPI.Dictionary.Response
{
    /// <summary>
    /// In this and the other responses the array may be null, so a reader must allow for that as
    /// well as for an empty one.
    /// </summary>
    public sealed class GetBigBattleStoryAreaListResponseData : ApiResponseDataBase
    {
        public BigBattleStoryAreaListData[]? big_battle_story_area_list;
    }

    public sealed class GetUnitListResponseData : ApiResponseDataBase { public BaseUnitListData[]? base_unit_list; }

    public sealed class GetEnemyListResponseData : ApiResponseDataBase { public EnemyListData[]? enemy_list; }

    public sealed class GetWeaponListResponseData : ApiResponseDataBase { public BaseWeaponListData[]? base_weapon_list; }
}
