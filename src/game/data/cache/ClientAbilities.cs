/*
 * Lays out the ability slots that a weapon's rarity grants and fills in what its record holds, and
 * keeps the abilities of one owner together with their slots. The slot table is complete once its
 * constructor ends: empty slots come first, then the record's abilities, matched by main flag and
 * slot number. EnhancementRules builds such a table, replaces one slot and reads the result back.
 * The other class copies the lists it is given, so later changes to a caller's list don't reach
 * it.
 */
namespace ONYR.Data.DataCache;

/// <summary>All ability slots of a weapon, empty ones included.</summary>
public sealed class ClientWeaponAbilityData
{
    public ClientWeaponAbilityData(UserWeaponData userWeaponData)
    {
        UserWeaponId = userWeaponData.user_weapon_id;
        var rarity = MasterData.Rarity[MasterData.Weapon[userWeaponData.weapon_id].rarity_id];
        var slots = new List<UserWeaponAbilityData>();
        SetupAbilityList(slots, rarity.main_weapon_ability_slot, isMain: true);
        SetupAbilityList(slots, rarity.sub_weapon_ability_slot, isMain: false);
        AbilityArray = [.. slots];
        // AbilityArray must exist by now, because SetAbility searches it. SetAbility copies ids
        // into the table's own entries, so trying out an ability here leaves the weapon's record
        // unchanged. An ability whose slot the rarity doesn't grant is left out.
        foreach (var slot in slots)
        {
            slot.user_weapon_id = UserWeaponId;
            if (userWeaponData.ability_list?.FirstOrDefault(ability => IsAt(ability, slot.main_flag, slot.slot_number)) is { } found)
                SetAbility(slot.main_flag, slot.slot_number, found);
        }
    }

    public int UserWeaponId { get; }
    public UserWeaponAbilityData[] AbilityArray { get; }

    /// <summary>Shows an ability in a slot.</summary>
    public void SetAbility(bool isMain, int slotNumber, UserWeaponAbilityData abilityData)
    {
        // A slot that the table lacks is passed over without an error.
        if (Array.Find(AbilityArray, slot => IsAt(slot, isMain, slotNumber)) is not { } found) return;
        found.ability_id = abilityData.ability_id;
        found.user_weapon_ability_id = abilityData.user_weapon_ability_id;
    }

    public static void SetupAbilityList(List<UserWeaponAbilityData> abilityList, int slotCount, bool isMain)
    {
        // Slots are numbered from 1, so a count of 2 adds slots 1 and 2, and a count of 0 adds
        // none.
        for (var slot = 1; slot <= slotCount; slot++) abilityList.Add(new() { main_flag = isMain, slot_number = slot });
    }

    private static bool IsAt(UserWeaponAbilityData ability, bool isMain, int slot) =>
        ability.main_flag == isMain && ability.slot_number == slot;
}

/// <summary>The abilities of one unit or weapon, for comparisons.</summary>
public sealed partial class ClientAbilitySlotData
{
    public enum OwnerType { UNIT, WEAPON, EMPTY }

    public ClientAbilitySlotData() { }

    public ClientAbilitySlotData(int ownerId, OwnerType ownerType, List<MasterAbilityData>? abilityList, List<int>? slotList) =>
        (OwnerId, AbilityOwner, AbilityList, UseSlotList) =
            (ownerId, ownerType, abilityList is null ? null : [.. abilityList], slotList is null ? null : [.. slotList]);

    /// <summary>
    /// Slot 0 stands for no slot and gives a null list, not a list that holds 0.
    /// </summary>
    public ClientAbilitySlotData(int ownerId, OwnerType ownerType, MasterAbilityData? ability, int slot) =>
        (OwnerId, AbilityOwner, AbilityList, UseSlotList) =
            (ownerId, ownerType, ability is null ? null : [ability], slot == 0 ? null : [slot]);

    public int OwnerId { get; private set; }
    public OwnerType AbilityOwner { get; } = OwnerType.EMPTY;

    /// <summary>The slot of each ability.</summary>
    public List<int>? UseSlotList { get; private set; }
    public List<MasterAbilityData>? AbilityList { get; private set; }

    /// <summary>Whether the abilities may be passed on to another weapon.</summary>
    public bool CheckInheritanceOwner() =>
        AbilityOwner == OwnerType.WEAPON
        && !MasterData.InitialWeaponDataList.Exists(row => row.weapon_id == OwnerId)
        && !EnhancementRules.IsSaleOnly(OwnerId);
}
