namespace ONYR.Data.Code;

/// <summary>What kind of goods a player owns or receives.</summary>
public enum GoodsTypeKind { INVALID = -1, UNIT, WEAPON, MONEY, COIN, MATERIAL_ITEM, GACHA_TICKET, SOUL }

/// <summary>The codes by which the table of goods types names these kinds.</summary>
public static class MasterCode
{
    public const string UNIT = "unit";
    public const string WEAPON = "weapon";
    public const string MONEY = "money";
    public const string COIN = "coin";
    public const string MATERIAL_ITEM = "material_item";
    public const string GACHA_TICKET = "gacha_ticket";
    public const string SOUL = "soul";
}

/// <summary>What a mission of a raid asks for.</summary>
public static class MissionConditionType
{
    public const string DEFEAT_SPECIFIC_ENEMY = "defeat_specific_enemy";
    public const string DEFEAT_ALL_ENEMIES = "defeat_all_enemies";

    public static bool IsKnown(string? type) => type is DEFEAT_SPECIFIC_ENEMY or DEFEAT_ALL_ENEMIES;
}

/// <summary>Rarities as a set, for filters.</summary>
[Flags]
public enum RarityFlag { INVALID = 0, N = 1, R = 2, SR = 4, SSR = 8, LR = 16, ALL = 31 }

/// <summary>The values of a unit or weapon, as recommendations weigh them.</summary>
public enum StatusKind { INVALID = -1, LEVEL, HP, OFFENSE, DEFENSE, SPECIAL, LIMIT_BREAK, FORGING }
