/*
 * Keeps the player's cached goods in step with what was taken from the present box.
 * UpdateClientData runs after a receipt, books the goods and marks the lists to fetch again;
 * UpdateClientDataAPI runs when the screen is left, so several receipts of one kind cost one
 * fetch.
 */
namespace ONYR.UI.Scenes.Myroom.Present;

/// <summary>Books received presents in the player's cached data at once, and later fetches the lists that they have changed.</summary>
public sealed class PresentGoodsUpdator : ComponentBase
{
    /// <summary>The lists that differ from the server's. A kind stays here until its list has come.</summary>
    private readonly HashSet<GoodsTypeKind> changed = [];

    private static Player Player => UserData.Player;

    public void UpdateClientData(UserPresentReceiveData[] receives)
    {
        foreach (var goods in receives)
            switch (MasterData.GetGoodsTypeDefine(goods.goods_type_id)?.Kind)
            {
                // Assigned, not added, because the amount here is the new balance: 500 held and a
                // present of 100 arrive as 600.
                case GoodsTypeKind.MONEY: Player.Status!.money = goods.amount; break;
                case GoodsTypeKind.SOUL: Player.Status!.soul = goods.amount; break;
                case GoodsTypeKind.COIN: (Player.Status!.coin_data ??= new()).free = goods.amount; break;
                case GoodsTypeKind.UNIT:
                    Player.AddUnitData(goods.goods_id, experience: 0, goods.limit_break_level);
                    changed.Add(GoodsTypeKind.UNIT);
                    break;
                case GoodsTypeKind.WEAPON:
                    Player.AddWeaponData(goods.goods_id);
                    changed.Add(GoodsTypeKind.WEAPON);
                    break;
                // An id that the master data lacks matches no case, so it is neither booked nor
                // marked.
                case GoodsTypeKind.MATERIAL_ITEM when MasterData.MaterialItem.TryGetValue(goods.goods_id, out var item):
                    AddItem(goods, isDrenn: item.drenn_type_id != 0);
                    break;
                // Tickets are stored with the other items and share the fetch of the material
                // list.
                case GoodsTypeKind.GACHA_TICKET when MasterData.GachaTicket.TryGetValue(goods.goods_id, out _):
                    AddItem(goods, isDrenn: false);
                    break;
            }
    }

    /// <summary>Asks for nothing when only money, coins or souls came.</summary>
    public Task UpdateClientDataAPI()
    {
        // A kind leaves the set only in its own callback, so one whose callback has not run is
        // asked for again next time.
        var calls = changed.Select(kind => Roster.Fetch(kind, _ => changed.Remove(kind))).ToList();
        // Units and materials together make three calls: two lists and the decks.
        if (changed.Contains(GoodsTypeKind.UNIT) || changed.Contains(GoodsTypeKind.WEAPON)) calls.Add(Roster.FetchDecks());
        return WhenAllTask(calls.Select(call => new Task(call)));
    }

    private void AddItem(UserPresentReceiveData goods, bool isDrenn)
    {
        var stock = Player.MaterialItemData ??= new();
        // The ref makes the assignment below write into the stock itself; a plain local would lose
        // the new array.
        ref var items = ref isDrenn ? ref stock.drenn_item_list : ref stock.other_item_list;
        if (items?.FirstOrDefault(item => item.material_item_id == goods.goods_id) is { } owned) owned.amount += goods.amount;
        else items = [.. items ?? [], new() { material_item_id = goods.goods_id, amount = goods.amount }];
        changed.Add(GoodsTypeKind.MATERIAL_ITEM);
    }
}
