/*
 * Holds the looks written down for a unit, where null means that nothing was said, and lets one
 * sketch be laid over another by With.
 */
namespace ONYR.Content.Art.Figures;

/// <summary>What <c>units.yaml</c> says about a unit's looks, in words that its head explains. The rest comes from the unit's id.</summary>
public sealed class UnitSketch
{
    public string? Build { get; set; }
    public string? Hair { get; set; }
    public string? Fringe { get; set; }
    public string? Back { get; set; }
    public string? Head { get; set; }
    public string? Torso { get; set; }
    public string? Arms { get; set; }
    public string? Shoulders { get; set; }
    public string? Skirt { get; set; }
    public string? Legs { get; set; }
    public string? Cape { get; set; }
    public string? Aura { get; set; }
    public string? Pose { get; set; }
    public string? Ease { get; set; }
    public string? Main { get; set; }
    public string? Second { get; set; }
    public string? Trim { get; set; }
    public string? Inner { get; set; }
    public string? Leather { get; set; }
    public string? Skin { get; set; }
    public string? Iris { get; set; }
    public Motif? Motif { get; set; }
    public FaceMark? Mark { get; set; }
    public Beard? Beard { get; set; }
    public Jaw? Jaw { get; set; }
    public EyeShape? Eyes { get; set; }
    public Brows? Brows { get; set; }
    public bool? Rouge { get; set; }
    public bool? Old { get; set; }
    public Smile? Smile { get; set; }
    public string? Weapon { get; set; }

    /// <summary>This sketch with everything that <paramref name="later"/> says otherwise.</summary>
    public UnitSketch With(UnitSketch? later)
    {
        // With nothing to add, the sketch itself is returned, not a copy.
        if (later == null) return this;
        var result = new UnitSketch();
        // Goes through the properties by reflection, so a new one takes part without further code.
        // It must be nullable and settable: a plain bool or int would never be null and its
        // default would always win. A false in the later sketch does count as said, so Old = false
        // overrides an earlier true.
        foreach (var property in typeof(UnitSketch).GetProperties())
            property.SetValue(result, property.GetValue(later) ?? property.GetValue(this));
        return result;
    }
}
