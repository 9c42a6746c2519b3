using DropPlan = ONYR.Data.WebAPI.BigBattleMenu.Response.StartBigBattleResponseData.BigBattleStartDropData;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Hands out what enemies and boxes drop, as the server planned it at the start, and remembers who has dropped.</summary>
public sealed class BigBattleDropItemManager : SingletonComponentBase<BigBattleDropItemManager>, IDropItemManager
{
    /// <summary>The objects that have dropped something, in the order in which they did.</summary>
    private readonly List<int> dropItemHistory = [];

    /// <summary>None in a battle that the server doesn't know: then drops are drawn here.</summary>
    private DropPlan[]? bigBattleStartDropData;

    public void Setup()
    {
        if (UserData.BigBattleStartData is { } start) bigBattleStartDropData = start.dropData;
    }

    public int[] GetDropItemObjectIds() => [.. dropItemHistory];

    /// <param name="isSync">The other members are told once that the object is open, whatever it held.</param>
    public void ProcessDropItemProbabilityData(
        DropItemProbabilityData dropItemProbabilityData, Vector3 occurPosition, int objectUniqueId, bool isSync)
    {
        var (chance, display) = (dropItemProbabilityData, DropItemUIManager.Instance);
        var plan = PlanOf(chance);
        var isRare = plan is { rare_drop_flag: true };
        var rows = bigBattleStartDropData is null ? Draw(MasterData.GetMasterDropItemGroupList(chance.dropItemProbabilityId))
            : plan is { drop_flag: true } ? MasterData.GetMasterDropItemData(plan.drop_item_group_id)
            : [];
        if (HandOut(OnMoneyAcquired, GoodsTypeKind.MONEY)) display.PlayDropMoneyUI(occurPosition);
        if (HandOut(OnProductAcquired, GoodsTypeKind.WEAPON, GoodsTypeKind.MATERIAL_ITEM))
        {
            if (isRare) display.PlayDropRareProductUI(occurPosition);
            else display.PlayDropProductUI(occurPosition);
        }
        if (HandOut(OnSoulAcquired, GoodsTypeKind.SOUL)) display.PlayDropSoulItemUI(occurPosition);
        if (isSync) SendDropItemObjectData(objectUniqueId);

        bool HandOut(Action<DropItem> acquired, params GoodsTypeKind[] kinds)
        {
            var fitting = rows.FindAll(row => MasterData.GetGoodsTypeDefine(row.goods_type_id) is { } type && kinds.Contains(type.Kind));
            if (fitting.Count == 0) return false;
            if (!dropItemHistory.Contains(chance.dropItemObjectId)) dropItemHistory.Add(chance.dropItemObjectId);
            foreach (var row in fitting) new DropItem(chance, row, isRare, acquired).IsAcquired = true;
            return true;
        }
    }

    /// <summary>A box heals everybody who stands, once.</summary>
    public void ProcessConsumableDropItemData(
        List<ConsumableDropItemData> consumableDropItemDataList, Vector3 occurPosition, int objectUniqueId)
    {
        foreach (var item in consumableDropItemDataList.Where(item => item.type == ConsumableDropItemType.HP_RECOVERY_ITEM))
        {
            DropItemUIManager.Instance.PlayDropHPRecoveryItemUI(occurPosition);
            if (!StageManager.Validation() || !StageManager.Instance.AddDropItemObjectUniqueId(objectUniqueId)) continue;
            new ConsumableDropItem(item.amount, Heal).IsAcquired = true;
        }
    }

    public void SendDropItemObjectData(int objectUniqueId)
    {
        if (StageManager.Validation() && StageManager.IsMulti) StageSynchroManager.Instance.SendDropItemObjectData(objectUniqueId);
    }

    /// <summary>
    /// Makes the drops of a snapshot count for the clear again; nothing is shown or tallied. Dead enemies have dropped too, also those of
    /// whose fall the old host could no longer tell, and those that fell while this member was still loading.
    /// </summary>
    public void Restore(BattleData? battleData)
    {
        var fallen = StageManager.Instance.AllEnemyList.Where(enemy => enemy.IsDead).Select(enemy => enemy.TypeUniqueId);
        foreach (var id in fallen.Union(battleData?.dropUniqueIds ?? []))
        {
            var chances = StageManager.Instance.stageInformation.objectInformationDictionary.GetValueOrDefault(id)?.objectDataBase switch
            {
                GrantGimmickData box => box.dropItemProbabilityData,
                EnemyData enemy => enemy.dropItemProbabilityData,
                _ => null,
            };
            if (chances is [{ } chance, ..] && PlanOf(chance) is { drop_flag: true } && !dropItemHistory.Contains(id))
                dropItemHistory.Add(id);
        }
    }

    private DropPlan? PlanOf(DropItemProbabilityData chance) =>
        bigBattleStartDropData?.FirstOrDefault(plan => plan.drop_item_object_id == chance.dropItemObjectId);

    /// <summary>The goods of one group, drawn by the groups' weights; none when nothing weighs.</summary>
    public static List<MasterDropItemData> Draw(List<MasterData.DropItemGroup> groups)
    {
        var lot = RandomRange.Int(0, groups.Sum(group => group.rate));
        foreach (var group in groups)
            if ((lot -= group.rate) < 0) return group.dropItemDataList;
        return [];
    }

    private static void OnMoneyAcquired(DropItem item) => Acquisitions.AddMoney(item.masterDropItemData.amount);
    private static void OnSoulAcquired(DropItem item) => Acquisitions.AddSoul(item.masterDropItemData.amount);

    private static void OnProductAcquired(DropItem item)
    {
        if (item.IsRareDrop) Acquisitions.AddRareProduct(item);
        else Acquisitions.AddNormalProduct(item);
    }

    private static void Heal(ConsumableDropItem remedy)
    {
        foreach (var player in StageManager.Instance.ExistPlayerList.OfType<BattlePlayerController>())
        {
            if (!player.Exists() || player.IsDead) continue;
            player.PlayActionEffect(ResourceSetting.Animation.Ingame.ContinueRevivalEffectName());
            player.RecoveryHpFromDropItem(remedy.amount);
        }
    }
}
