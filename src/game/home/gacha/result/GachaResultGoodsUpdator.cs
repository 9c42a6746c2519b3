using static ONYR.Data.WebAPI.Gacha.Response.ExecuteGachaResponseData;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Fetches those of the player's lists that a draw has changed.</summary>
public sealed class GachaResultGoodsUpdator : ComponentBase
{
    public Task Setup(ReceiveData[]? receiveList, ReceiveBonusData[]? bonusList) =>
        WhenAllTask(KindsOf(receiveList ?? [], bonusList ?? []).Distinct().Select(kind => new Task(Roster.Refresh(kind))));

    private static IEnumerable<GoodsTypeKind> KindsOf(ReceiveData[] items, ReceiveBonusData[] bonuses)
    {
        foreach (var item in items)
        {
            if (GachaParts.WeaponOf(item.weapon_id) is not null) yield return GoodsTypeKind.WEAPON;
            if (GachaParts.UnitOf(item.unit_id) is null) continue;
            yield return GoodsTypeKind.UNIT;

            // A unit that the player has already comes as a limit-break item.
            if (!item.new_flag) yield return GoodsTypeKind.MATERIAL_ITEM;
        }

        foreach (var bonus in bonuses)
            if (MasterData.GetGoodsTypeDefine(bonus.goods_type_id) is { } type) yield return type.Kind;
    }
}
