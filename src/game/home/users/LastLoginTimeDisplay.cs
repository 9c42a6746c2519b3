namespace ONYR.UI.Scenes.Myroom;

/// <summary>Says how long ago a player was here, and nothing of somebody who never was.</summary>
public sealed class LastLoginTimeDisplay : ComponentBase
{
    [Authored] private Label? LastLoginTimeLabel { get; set; }

    public void Setup(DateTime lastLoginTime)
    {
        var span = ServerDateTime.Now - lastLoginTime;
        LastLoginTimeLabel.Write(lastLoginTime == default ? "" : LastLogin.Text(span.Days, span.Hours));
    }
}
