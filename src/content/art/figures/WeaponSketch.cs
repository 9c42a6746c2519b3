namespace ONYR.Content.Art.Figures;

/// <summary>What is written down about a weapon's looks. What is left open comes from its id.</summary>
public sealed class WeaponSketch
{
    public string? Design { get; set; }
    public string? Wrap { get; set; }
    public string? Trim { get; set; }

    public static WeaponLook Look(MasterRow weapon, IReadOnlyDictionary<int, WeaponSketch> sketches)
    {
        var (id, model, kind) = (weapon.Number("weapon_id"), weapon.Number("base_weapon_id"), (WeaponKind)weapon.Number("weapon_type_id"));
        var (own, first) = (sketches.GetValueOrDefault(id), sketches.GetValueOrDefault(model));
        // Ids are alike but for a digit or two. What a prime number leaves of them gives neighbours other colours and guards.
        return new(kind, own?.Design ?? first?.Design ?? WeaponDesigns.Any(kind, model), weapon.Number("attribute_id"),
            weapon.Number("rarity_id"), id % 89)
        {
            WrapName = own?.Wrap ?? first?.Wrap,
            TrimName = own?.Trim ?? first?.Trim,
        };
    }
}
