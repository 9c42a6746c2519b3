/*
 * Names the sort keys and directions that UserSortSettingData holds.
 */
namespace ONYR.Data.Code;

/// <summary>What a roster list is sorted by.</summary>
public enum SortKind
{
    INVALID = -1,
    RARITY,
    UNIT_LEVEL,
    NEW,
    HP,
    OFFENSE,
    DEFENSE,
    SPECIAL,
    WEAPON_TYPE,
    SYLLABARY_ORDER,
    ATTRIBUTE,
    FAVORITE,
    SALE_VALUE,
    USER_RANK,
    LOGIN_TIME,
    TOTAL_POWER,
    ROLE,
    WEAPON_LEVEL,
    UNREAD,
    RECOMMENDED_FORMATION,
}

/// <summary>
/// Starts at 1, so a setting that was never filled holds 0, which is neither direction.
/// </summary>
public enum ArrangementKind { DESCENDING_ORDER = 1, ASCENDING_ORDER }
