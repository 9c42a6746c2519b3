/*
 * Turns a unit into a UnitLook by joining its own sketch to its base unit's and filling each gap
 * with a default or a roll of Dice. Both public Look methods end in the private one, which seeds
 * the dice with the base unit's id, so the same input gives the same look on each run. A value
 * that the sketch names takes no roll, and the rolls share one running state, so their order in
 * the code is part of the result.
 */
using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>
/// Decides how a unit looks: by its sketch, and by its id where the sketch is silent. A sketch that says one thing more also changes
/// the choices after it.
/// </summary>
public sealed class Casting(IReadOnlyDictionary<int, UnitSketch> sketches)
{
    /// <summary>
    /// The dice pick by position among these 11, so adding, removing or moving an entry recolours
    /// units whose sketch names no hair.
    /// </summary>
    private static readonly string[] HairColours =
        ["#3A2E3E", "#8A3B22", "#E9DDC6", "#2F4A6B", "#6B3F6E", "#C98B3A", "#4C6B4A", "#B24A5A", "#1F1B24", "#9FB6C4", "#5A4030"];
    private static readonly string[] Irises = ["#5F97CC", "#C9603C", "#6FA65A", "#A070C4", "#CFA23C", "#7A5A44"];

    public UnitLook Look(MasterRow unit)
        => Look(unit.Number("unit_id"), unit.Number("base_unit_id"), (WeaponKind)unit.Number("weapon_type_id"),
            unit.Number("rarity_id"), unit.Number("sex") == 1);

    /// <summary>Somebody who is no unit: the guide, for instance.</summary>
    public UnitLook Look(int id) =>
        Look(id, id, WeaponKind.Lance, 3, Physique.Named(sketches.GetValueOrDefault(id)?.Build ?? "girl").HasBust);

    /// <summary>
    /// The model decides the attribute and the seed; the id adds its own sketch and, where it
    /// differs from the model, marks the unit as awakened.
    /// </summary>
    private UnitLook Look(int id, int model, WeaponKind weapon, int rarity, bool female)
    {
        var sketch = sketches.GetValueOrDefault(model, new UnitSketch()).With(id == model ? null : sketches.GetValueOrDefault(id));
        var dice = new Dice(model);
        // The first digit of a unit's id.
        var attribute = model / 1000000;
        var hair = Palette.Named(sketch.Hair ?? dice.Of(HairColours));
        var skin = sketch.Skin is { } named ? Palette.Named(named) : Palette.Two("#FBE3CB", "#F0CBA8");
        var iris = SKColor.Parse(sketch.Iris ?? dice.Of(Irises));
        // Initialisers run from top to bottom, so moving one that rolls changes looks. Rarity
        // shifts the rolls too: below 3 an unsketched cape takes none, so rarities 2 and 3 of one
        // model can part ways from the pose on.
        return new UnitLook
        {
            Attribute = attribute,
            Rarity = rarity,
            Hair = hair,
            Fringe = sketch.Fringe is { } fringe ? Fringes.Named(fringe) : dice.Of(Fringes.All),
            BackHair = sketch.Back is { } back ? BackHair.Named(back) : dice.Of(BackHair.All),
            Headgear = sketch.Head ?? dice.Of(Headgear.All.Keys),
            Torso = sketch.Torso ?? dice.Of(Torsos.All.Keys),
            Arms = sketch.Arms ?? dice.Of(Sleeves.All.Keys),
            Shoulders = sketch.Shoulders ?? dice.Of(Shoulders.All.Keys),
            Skirt = sketch.Skirt ?? dice.Of(Skirts.All.Keys),
            Legs = sketch.Legs ?? dice.Of(Legwear.All.Keys),
            Cape = sketch.Cape ?? (rarity < 3 ? "none" : dice.Of(Capes.All.Keys)),
            Aura = sketch.Aura ?? "none",
            IsAwakened = id != model,
            Pose = sketch.Pose is { } pose ? Poses.Named(pose) : dice.Of(Poses.For(weapon)),
            Ease = Poses.Named(sketch.Ease ?? "loose"),
            Weapon = new WeaponLook(weapon, sketch.Weapon ?? WeaponDesigns.Any(weapon, dice.Of(100)), attribute, rarity, dice.Of(100)),
            Face = new FaceLook
            {
                Skin = skin,
                Hair = hair,
                Iris = new Tone(Tone.Mix(iris, Palette.Ink, .65f), iris),
                Jaw = sketch.Jaw ?? (female ? Jaw.Oval : Jaw.Lean),
                Eyes = sketch.Eyes ?? (EyeShape)dice.Of(5),
                Brows = sketch.Brows ?? (female ? Brows.Thin : Brows.Bold),
                HasLashes = female,
                HasRouge = sketch.Rouge ?? false,
                IsOld = sketch.Old ?? false,
                Smile = sketch.Smile ?? (Smile)dice.Of(5),
                Mark = sketch.Mark ?? FaceMark.None,
                Beard = sketch.Beard ?? Beard.None,
            },
            Dress = new Dress
            {
                Build = Physique.Named(sketch.Build ?? (female ? "girl" : "youth")),
                Skin = skin,
                Main = sketch.Main is { } main ? Palette.Named(main) : Palette.Attribute(attribute),
                Second = Palette.Named(sketch.Second ?? dice.Of(["lacquer", "indigo", "moss", "violet", "black", "water"])),
                Trim = Palette.Named(sketch.Trim ?? (rarity >= 3 ? "gold" : rarity == 2 ? "steel" : "bronze")),
                Inner = Palette.Named(sketch.Inner ?? "paper"),
                Leather = Palette.Named(sketch.Leather ?? "#45342F"),
                Motif = sketch.Motif ?? (Motif)dice.Of(9),
            },
        };
    }

    /// <summary>Choices that are the same at every build.</summary>
    private sealed class Dice(int seed)
    {
        private uint state = (uint)seed * 2654435761 + 1;

        /// <summary>
        /// Gives 0 to count - 1 and moves the state on by one step; a count of 0 throws.
        /// </summary>
        public int Of(int count)
        {
            state = state * 1664525 + 1013904223;
            // The lowest bits of such a sequence repeat after few steps, so 12 of them are dropped
            // before the remainder is taken.
            return (int)((state >> 12) % (uint)count);
        }

        /// <summary>
        /// Takes one roll for either kind of collection. One that is no list is counted, then
        /// walked to the chosen place, so its enumeration order decides the result.
        /// </summary>
        public T Of<T>(IEnumerable<T> choices) =>
            choices is IReadOnlyList<T> list ? list[Of(list.Count)] : choices.ElementAt(Of(choices.Count()));
    }
}
