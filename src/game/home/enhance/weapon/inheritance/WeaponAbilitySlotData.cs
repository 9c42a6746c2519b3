namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A weapon's slots by class and number, empty ones included.</summary>
public sealed class WeaponAbilitySlotData
{
    /// <summary>Slot widgets stand in this order: so many main ones, the sub one, then any further main ones.</summary>
    public const int MAIN_COUNT = 2, SUB_COUNT = 1;

    public List<UserWeaponAbilityData> main { get; } = [];
    public List<UserWeaponAbilityData> sub { get; } = [];

    /// <summary>Nobody reads this and the next at present.</summary>
    public int mainFreeSlotCount { get; private set; }
    public int subFreeSlotCount { get; private set; }

    public static int CompareBySlotNumber(UserWeaponAbilityData a, UserWeaponAbilityData b) => a.slot_number - b.slot_number;

    /// <summary>The widget for the slot that has this place within its class, counted from 0.</summary>
    public static int PositionOf(bool isMain, int place) => !isMain ? MAIN_COUNT + place : place < MAIN_COUNT ? place : place + SUB_COUNT;

    public void SetAbilityData(UserWeaponData? weapon)
    {
        Clear();
        if (weapon is null) return;
        var rarity = MasterData.Rarity[MasterData.Weapon[weapon.weapon_id].rarity_id];
        mainFreeSlotCount = Fill(main, weapon, isMain: true, rarity.main_weapon_ability_slot);
        subFreeSlotCount = Fill(sub, weapon, isMain: false, rarity.sub_weapon_ability_slot);
    }

    public void Clear()
    {
        main.Clear();
        sub.Clear();
        mainFreeSlotCount = subFreeSlotCount = 0;
    }

    private static int Fill(List<UserWeaponAbilityData> slots, UserWeaponData weapon, bool isMain, int count)
    {
        slots.AddRange((weapon.ability_list ?? []).Where(ability => ability?.main_flag == isMain));
        var free = count - slots.Count;
        for (var number = 1; number <= count && slots.Count < count; number++)
            if (!slots.Exists(slot => slot.slot_number == number)) slots.Add(new() { main_flag = isMain, slot_number = number });
        slots.Sort(CompareBySlotNumber);
        return free;
    }
}
