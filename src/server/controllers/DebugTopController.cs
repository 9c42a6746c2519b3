/*
 * Looks for dangling references between the master data tables. Each entry hands one column's
 * values and the keys of the table they point to to a single helper, and the results are joined
 * into one list of messages. The tables are only read, and an empty list means that each column
 * checked here resolves.
 */
using ONYR.Data.WebAPI.Debug.Top.Response;

namespace ONYR.Server.Controllers;

/// <summary>Tells developers which rows of the server's master data name a row that isn't there.</summary>
public sealed class DebugTopController : Controller
{
    /// <summary>
    /// A new reference column needs an entry of its own. The helper takes a set difference, so a
    /// missing id is told once per column however many rows name it: values 7, 7, 0 and 3 against
    /// keys 1 to 3 give one message, for 7.
    /// </summary>
    [Open]
    public CheckMasterDataResponseData CheckMasterData() => new()
    {
        result =
        [
            .. Missing("unit.base_unit_id", MasterData.Unit.Values.Select(row => row.base_unit_id), MasterData.Unit.Keys),
            .. Missing("unit.rarity_id", MasterData.Unit.Values.Select(row => row.rarity_id), MasterData.Rarity.Keys),
            .. Missing("weapon.base_weapon_id", MasterData.Weapon.Values.Select(row => row.base_weapon_id), MasterData.Weapon.Keys),
            .. Missing("weapon.mysteries_parameter_id", MasterData.Weapon.Values.Select(row => row.mysteries_parameter_id),
                MasterData.MysteriesParameter.Keys),
            .. Missing("mysteries_parameter.mysteries_id", MasterData.MysteriesParameter.Values.Select(row => row.mysteries_id),
                MasterData.Mysteries.Keys),
            .. Missing("skill_parameter.skill_id", MasterData.SkillParameter.Values.Select(row => row.skill_id), MasterData.Skill.Keys),
            .. Missing("skill_parameter.unit_id", MasterData.SkillParameter.Values.Select(row => row.unit_id), MasterData.Unit.Keys),
            .. Missing("big_battle_stage.big_battle_area_id", MasterData.BigBattleStage.Values.Select(row => row.big_battle_area_id),
                MasterData.BigBattleArea.Keys),
        ],
    };

    /// <summary>0 names no row.</summary>
    private static IEnumerable<string> Missing(string column, IEnumerable<int> named, IEnumerable<int> keys) =>
        named.Except(keys).Where(id => id != 0).Select(id => $"{column}: {id} は存在しません。");
}
