namespace ONYR.UI.Scenes.Myroom.Home;

/// <summary>Writes down what the unit says.</summary>
public sealed class HomeSpeech : ComponentBase
{
    /// <summary>What the units of one school say at home, in the order of the recordings.</summary>
    public sealed class School
    {
        [Authored] public string Voice { get; set; } = "";
        [Authored] public string[] Lines { get; set; } = [];
    }

    [Authored] private School[] Schools { get; set; } = [];
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label LineLabel { get; set; } = null!;
    [Authored] private Animator Balloon { get; set; } = null!;

    /// <summary>The last two digits of a cue number the recording.</summary>
    public void Say(MasterUnitData unit, string cue)
    {
        var lines = Array.Find(Schools, school => school.Voice == unit.character_voice)?.Lines ?? [];
        if (lines.ElementAtOrDefault(int.Parse(cue[^2..]) - 1) is not { } line)
        {
            IsActive = false;
            return;
        }
        (NameLabel.Text, LineLabel.Text) = (unit.name, line);
        IsActive = true;
        Balloon.Play("Active");
    }
}
