namespace ONYR.UI.Scenes.Myroom;

/// <summary>What lists sort and filter by. Units have no attribute.</summary>
public readonly record struct Traits(int Rarity, int WeaponType, int BattleType, int? Attribute, string Spell)
{
    public static Traits Of(MasterUnitData row) => new(row.rarity_id, row.weapon_type_id, row.battle_type_id, null, row.spell);
    public static Traits Of(MasterWeaponData row) =>
        new(row.rarity_id, row.weapon_type_id, row.battle_type_id, row.attribute_id, row.spell);
}
