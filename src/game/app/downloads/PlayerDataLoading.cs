using ONYR.Data.WebAPI.Deck;
using ONYR.Data.WebAPI.Friend;
using ONYR.Data.WebAPI.Item;
using ONYR.Data.WebAPI.Unit;
using ONYR.Data.WebAPI.Weapon;

namespace ONYR.Common;

/// <summary>Asks the server for everything that belongs to the player, one thing after the other, and keeps it for the whole run.</summary>
internal static class PlayerDataLoading
{
    private static Player Player => UserData.Player;

    public static IEnumerator Load()
    {
        yield return OtherApiClient.GetNGWordList(answer => UserData.NGWords = answer.ngword_list);
        yield return Wait.For(UserApiClient.GetUserData(answer => Player.Status = answer.user_data));
        yield return Wait.For(UnitApiClient.GetUserUnitList(answer =>
        {
            Player.UnitDataList = [.. answer.user_unit_list ?? []];
            Player.CacheClientUnitData(true);
            UserData.isUpdateUserUnit = true;
        }));
        yield return Wait.For(WeaponApiClient.GetUserWeaponList(answer =>
        {
            Player.WeaponDataList = [.. answer.user_weapon_list ?? []];
            Player.CacheClientWeaponData(true);
            UserData.isUpdateUserWeapon = true;
            var initial = MasterData.InitialWeaponDataList!.Select(row => row.weapon_id).ToHashSet();
            Player.InitialWeaponDataList = Player.WeaponDataList.FindAll(weapon => initial.Contains(weapon.weapon_id));
        }));
        yield return Wait.For(DeckApiClient.GetDeckList(answer =>
        {
            Player.DeckDataList = [.. answer.deck_list ?? []];
            Player.CacheClientDeckData(true);
        }));
        yield return ItemApiClient.GetMaterialItemList(answer =>
        {
            Player.MaterialItemData = answer.material_item_list;
            Player.DrennItemDataList = [.. answer.material_item_list?.drenn_item_list ?? []];
            Player.OtherItemDataList = [.. answer.material_item_list?.other_item_list ?? []];
        });
        yield return FriendApiClient.GetFriendList(answer => Player.FriendList = [.. (answer.user_list ?? []).Select(friend => new UserLiteData(friend))]);
    }
}
