/*
 * Chooses the drawing for an enemy from its row. Of takes the colour from the attribute, then
 * looks the id up in Known; an id that is missing there gets a shape from Small or Large instead.
 * IsDrawn tells the two cases apart by asking Known alone.
 */
namespace ONYR.Content.Art.Creatures;

/// <summary>Which creature an enemy is.</summary>
public static class Bestiary
{
    private static readonly Dictionary<int, Func<Tone, Creature>> Known = new()
    {
        [33110010] = glow => Critters.Imp(glow, bag: false),
        [20800016] = glow => Critters.Imp(glow, bag: true),
        [33210020] = Critters.Crab,
        [33310030] = Critters.Swallow,
        [33410040] = Critters.Mayfly,
        [33510050] = Critters.Fox,
        [33120060] = Ogres.Oni,
        [33220070] = Ogres.Serpent,
        [33320080] = Ogres.Tengu,
        [33520090] = Ogres.EmptyArmour,
        [33130100] = Bosses.GateKeeper,
        [33530110] = Bosses.Mistress,
        [33130101] = Beasts.Tiger,
        [33530111] = Beasts.Spider,
        [33230121] = Beasts.Dragon,
        [33330131] = Beasts.Crow,
        [33430141] = Beasts.Lion,
    };

    /// <summary>
    /// The order and the length both count: changing either gives other shapes to enemies that are
    /// not in Known.
    /// </summary>
    private static readonly Func<Tone, Creature>[] Small =
        [glow => Critters.Imp(glow, bag: false), Critters.Crab, Critters.Swallow, Critters.Mayfly, Critters.Fox];
    private static readonly Func<Tone, Creature>[] Large = [Ogres.Oni, Ogres.Serpent, Ogres.Tengu, Ogres.EmptyArmour];

    public static bool IsDrawn(int enemyId) => Known.ContainsKey(enemyId);

    /// <summary>An enemy that nobody has drawn yet takes the shape of one of its size, in the colour of its attribute.</summary>
    public static Creature Of(MasterRow enemy)
    {
        var (id, glow) = (enemy.Number("enemy_id"), Palette.Attribute(enemy.Number("attribute_id")));
        if (Known.TryGetValue(id, out var make)) return make(glow);
        var kin = enemy.Number("enemy_type") == 1 ? Small : Large;
        // The remainder gives an id the same shape each time. For 33110011 that is index 1, Crab,
        // among the five small ones, or index 3, EmptyArmour, among the four large ones.
        return kin[id % kin.Length](glow);
    }
}
