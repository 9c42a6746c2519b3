namespace ONYR.Data.DataCache;

/// <summary>A deck: a main unit with its weapon, and what lends them strength from the sub slots.</summary>
public sealed partial class UserDeckData
{
    public int deck_number;
    public int main_user_unit_id;
    public int main_user_weapon_id;
    public SubUnitData[]? sub_unit_list;
    public SubWeaponData[]? sub_weapon_list;

    /// <summary>An id of 0 is an empty slot.</summary>
    public sealed class SubUnitData { public int user_unit_id, slot_number; }
    public sealed class SubWeaponData { public int user_weapon_id, slot_number; }

    /// <summary>Puts a unit into a sub slot, unless the player's rank has not opened it yet.</summary>
    public void EquipSubUnit(int userUnitId, int slotNumber, int playerRank)
    {
        if (playerRank < MasterData.SubUnitSlotReleaseRankDict[slotNumber]) return;
        if (Array.Find(sub_unit_list ?? [], entry => entry.slot_number == slotNumber) is { } found) found.user_unit_id = userUnitId;
        else sub_unit_list = [.. sub_unit_list ?? [], new() { user_unit_id = userUnitId, slot_number = slotNumber }];
    }

    public void EquipSubWeapon(int userWeaponId, int slotNumber, int playerRank)
    {
        if (playerRank < MasterData.SubWeaponSlotReleaseRankDict[slotNumber]) return;
        if (Array.Find(sub_weapon_list ?? [], entry => entry.slot_number == slotNumber) is { } found) found.user_weapon_id = userWeaponId;
        else sub_weapon_list = [.. sub_weapon_list ?? [], new() { user_weapon_id = userWeaponId, slot_number = slotNumber }];
    }

    public bool IsEquipUnit(int userUnitId) =>
        userUnitId == main_user_unit_id || (sub_unit_list?.Any(entry => entry.user_unit_id == userUnitId) ?? false);

    public bool IsEquipWeapon(int userWeaponId) =>
        userWeaponId == main_user_weapon_id || (sub_weapon_list?.Any(entry => entry.user_weapon_id == userWeaponId) ?? false);
}
