namespace ONYR.UI.Scenes.Myroom;

/// <summary>Says how long ago a player was here.</summary>
public sealed class LastLoginTimeDisplay : ComponentBase
{
    [Authored] private Label? LastLoginTimeLabel { get; set; }

    public void Setup(DateTime lastLoginTime)
    {
        var span = DateTimeHelper.Now - lastLoginTime;
        if (LastLoginTimeLabel.Exists()) LastLoginTimeLabel.Text = LastLogin.Text(span.Days, span.Hours);
    }
}
