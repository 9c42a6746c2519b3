namespace ONYR.UI.Scenes.Myroom.Sort;

[Flags] public enum SortAttributeFlag { INVALID = 0, FIRE = 1, WATER = 2, WIND = 4, LIGHT = 8, DARK = 16, ALL = 31 }

[Flags] public enum SortWeaponTypeFlag { INVALID = 0, SWORD = 1, LANCE = 2, BOW = 4, ALL = 7 }


// The ids of the tables, in which 0 stands for any.
public enum SortWeaponTypeKind { ALL, SWORD, LANCE, BOW }
public enum SortAttributeKind { ALL, FIRE, WATER, WIND, LIGHT, DARK, NONE }
public enum RarityKind { ALL, N, R, SR, SSR, LR }

public enum BattleType { ATTACKER = 1, SUPPOTER = 2 }

/// <summary>The kinds of list that each remember their own order.</summary>
public enum SortPopupType
{
    INVALID = -1,
    UNIT_DEFAULT_TYPE, SUB_UNIT_CHANGE_ATTACKER_TYPE, SUB_UNIT_CHANGE_SUPPORTER_TYPE, UNIT_DICTIONARY_TYPE,
    WEAPON_DEFAULT_TYPE, MAIN_WEAPON_CHANGE_TYPE, SUB_WEAPON_CHANGE_ATTACKER_TYPE, SUB_WEAPON_CHANGE_SUPPORTER_TYPE, WEAPON_DICTIONARY_TYPE,
    TOTAL,
}

/// <summary>The screens that show a sorted list.</summary>
public enum SortSettingScreenType
{
    INVALID = -1,
    UNIT_CHANGE, SUB_SLOT_UNIT_CHANGE_ATTACK_TYPE, WEAPON_CHANGE, SUB_SLOT_WEAPON_CHANGE_ATTACK_TYPE,
    UNIT_BUILDUP_BASE_SELECT, UNIT_AROUSAL_BASE_SELECT, UNIT_LIMIT_BREAK_SELECT, UNIT_LIST,
    WEAPON_BUILDUP_BASE_SELECT, WEAPON_AROUSAL_BASE_SELECT, WEAPON_FORGING_BASE_SELECT, WEAPON_INHERITANCE_BASE_SELECT,
    WEAPON_INHERITANCE_MATERIAL_SELECT, WEAPON_LIMIT_BREAK_BASE_SELECT, WEAPON_LIMIT_BREAK_MATERIAL_SELECT, WEAPON_LIST, WEAPON_SELL_LIST,
    DICTIONARY_UNIT_LIST, DICTIONARY_WEAPON_LIST, SUB_SLOT_UNIT_CHANGE_SUPPORTER_TYPE, SUB_SLOT_WEAPON_CHANGE_SUPPORTER_TYPE,
    TOTAL,
}

/// <summary>How a list is sorted, and what it shows.</summary>
public readonly record struct SortChoice(SortWeaponTypeFlag Types, SortAttributeFlag Attributes, SortKind Kind, ArrangementKind Arrangement)
{
    public bool Passes(Traits traits) =>
        Has((int)Types, traits.WeaponType) && (traits.Attribute is not { } attribute || Has((int)Attributes, attribute));

    /// <summary>Ids count from 1, and each has the bit below it.</summary>
    internal static bool Has(int flags, int id) => id is >= 1 and <= 31 && (flags & 1 << id - 1) != 0;
}
