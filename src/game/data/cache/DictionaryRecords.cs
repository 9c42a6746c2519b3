namespace ONYR.Data.DataCache;

// What the player has met so far, as the dictionary shows it.

/// <summary>A line of units with its forms and stories.</summary>
public sealed class BaseUnitListData
{
    public int base_unit_id;
    public bool display_flag;
    public bool new_flag;
    public UnitListData[]? unit_list;
    public UnitStoryListData[]? unit_story_list;

    public sealed class UnitListData
    {
        public int unit_id;
        public bool display_flag;
    }

    public sealed class UnitStoryListData
    {
        public long unit_story_id;
        public bool read_flag;
    }
}

/// <summary>A line of weapons with its forms.</summary>
public sealed class BaseWeaponListData
{
    public int base_weapon_id;
    public bool display_flag;

    /// <summary>When the player got the first of them.</summary>
    public string register_time = "";
    public WeaponListData[]? weapon_list;

    public sealed class WeaponListData
    {
        public int weapon_id;
        public bool display_flag;
    }
}

public sealed class EnemyListData
{
    public int enemy_id;
    public bool display_flag;
}

/// <summary>The chapters of a raid area that the player has opened.</summary>
public sealed class BigBattleStoryAreaListData
{
    public int big_battle_area_id;
    public bool read_flag;
    public BigBattleStoryListData[]? big_battle_story_list;

    public sealed class BigBattleStoryListData
    {
        public long big_battle_story_id;
        public bool read_flag;
    }
}
