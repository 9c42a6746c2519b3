/*
 * Fills the stores of MasterData in two phases. Initialize loads the start-up tables and then has
 * MasterData build the lists derived from them. The four DataInit methods load the tables of one
 * stage, which the private Load picks by name. Lookups that use derived lists work only after the
 * iterator of Initialize has run to its end.
 */
namespace ONYR.Data.Master.Base;

/// <summary>Loads the master data.</summary>
public interface IMasterAPI
{
    IEnumerator Initialize();
}

/// <summary>
/// Reads the tables of the master database into MasterData: all common ones at start-up, those of a stage when it is set up.
/// </summary>
public sealed partial class MasterAPIClient(MasterDatabase? database) : IMasterAPI
{
    /// <summary>
    /// Nothing happens until the iterator is advanced: the first step loads the tables, the second
    /// calls Deserialize.
    /// </summary>
    public IEnumerator Initialize()
    {
        foreach (var table in MasterTables.AtStart) table.Load(database);
        yield return null;
        // Must follow the loads, since it makes its lists from the filled stores.
        MasterData.Deserialize();
    }

    public void EnemyStatusDataInit(string stageId) => Load(stageId, "enemy_status", "enemy_status_ability");
    public void BattleInsertDataInit(string stageId) => Load(stageId, "battle_insert");
    public void DropItemDataInit(string stageId) => Load(stageId, "drop_item", "drop_item_group_rate");
    public void BigBattleMissionDataInit(string stageId) => Load(stageId, "big_battle_mission", "big_battle_mission_clear_detail");

    /// <summary>
    /// Names are matched without the stage; MasterTable.Load appends it, so "drop_item" for stage
    /// "12" reads the table "drop_item_12". A name that OfStage lacks is passed over silently.
    /// </summary>
    private void Load(string stageId, params string[] names)
    {
        foreach (var table in MasterTables.OfStage)
            if (names.Contains(table.Name)) table.Load(database, stageId);
    }

    // The keys of the rows that stand in for missing ones.
    public static int ProvideIntDummyId() => 1;
    public static long ProvideLongDummyId() => 1;
    public static int ProvideAbilityDummyId() => 1000010;
    public static int ProvideUnitDummyId() => 1001001;
    public static int ProvideMysteriesDumyId() => 100;
    public static int ProvideEnemyDummyId() => 33110010;
    public static int ProvideEnemyStatusDummyId() => 20010001;
    public static int ProvideWeaponDummyId() => 110106;
    public static int ProvideWeaponBuildupMoneyDummyId() => 1001;
    public static int ProvideMaterialItemDummyId() => 20001;
    public static int ProvideExchangeDummyId() => 1;
    public static int ProvideBigBattleAreaDummyId() => 100101;
    public static int ProvideBigBattleStageDummyId() => 10010110;
    public static int ProvideBigBattleRewardDummyId() => 10;
    public static int ProvideBigBattleRequirementDummyId() => 1;
    public static int ProvideBigBattleDropItemDummyId() => 1;
    public static int ProvideBigBattleDropItemGroupRateDummyId() => 1;
    public static int ProvideBigBattleRankDummyId() => 10001;
}
