/*
 * Keeps per-world battle values: the nominal field bounds with a line through them, and a combo
 * count that tells its listeners when it changes. The count and its listeners share one Combo
 * object from World.State, which the event and the property both go through.
 */
namespace ONYR.Battle.Stage;

/// <summary>The nominal bounds of a field, and the party's combo counter.</summary>
public static partial class BattleData
{
    public const string multiComboCount_name = "combo";

    private sealed class Combo
    {
        public int Count;
        public Action? Changed;
    }

    [PerWorld] public static partial float fieldXMin { get; set; }
    [PerWorld] public static partial float fieldXMax { get; set; }
    [PerWorld] public static partial float fieldYMin { get; set; }
    [PerWorld] public static partial float fieldYMax { get; set; }
    [PerWorld] public static partial float fieldZMin { get; set; }
    [PerWorld] public static partial float fieldZMax { get; set; }
    [PerWorld] public static partial float slope { get; set; }
    [PerWorld] public static partial float intercept { get; set; }

    public static event Action ChangeMultiComboCount
    {
        add => World.State<Combo>().Changed += value;
        remove => World.State<Combo>().Changed -= value;
    }

    public static int MultiComboCount
    {
        get => World.State<Combo>().Count;
        set
        {
            var combo = World.State<Combo>();
            if (combo.Count == value) return;
            combo.Count = value;
            // The count is stored first, so a listener that reads it back gets the new number.
            combo.Changed?.Invoke();
        }
    }
}
