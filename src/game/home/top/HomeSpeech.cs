namespace ONYR.UI.Scenes.Myroom.Home;

/// <summary>Writes down what the unit says.</summary>
public sealed class HomeSpeech : ComponentBase
{
    /// <summary>What a unit says at home, in the order of the recordings.</summary>
    public sealed class UnitLines
    {
        /// <summary>Its first form.</summary>
        [Authored] public int Unit { get; set; }
        [Authored] public string[] Lines { get; set; } = [];
    }

    [Authored] private UnitLines[] Units { get; set; } = [];
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label LineLabel { get; set; } = null!;
    [Authored] private Animator Balloon { get; set; } = null!;

    /// <summary>The last two digits of a cue number the recording.</summary>
    public void Say(MasterUnitData unit, string cue)
    {
        var lines = Array.Find(Units, own => own.Unit == unit.base_unit_id)?.Lines ?? [];
        if (lines.ElementAtOrDefault(int.Parse(cue[^2..]) - 1) is not { } line)
        {
            IsActive = false;
            return;
        }
        // Few can read every name, and this is where they meet whom it belongs to.
        NameLabel.Text = unit.spell == unit.name ? unit.name : $"{unit.name}（{unit.spell}）";
        LineLabel.Text = line;
        IsActive = true;
        Balloon.Play("Active");
    }
}
