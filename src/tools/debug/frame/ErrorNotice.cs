namespace ONYR.AppDebug.Menu;

/// <summary>Shows the log's last error for a moment, since tools tell of a failure in no other way.</summary>
public sealed class ErrorNotice : Component, IGUIRenderer
{
    private const float Seconds = 5, Height = 64;
    private const int LongestText = 160;

    private string text = "";
    private double until;

    protected override void Created()
    {
        GUICanvas.Add(this, order: 3);
        World.Current.Logged += Hear;
    }

    protected override void Destroyed() => World.Current.Logged -= Hear;

    private void Hear(LogMessage message)
    {
        if (message.Level != LogLevel.Error) return;
        (text, until) = (message.Text[..Math.Min(LongestText, message.Text.Length)], Clock.UnscaledTime + Seconds);
    }

    public void OnGUI()
    {
        if (Clock.UnscaledTime >= until) return;
        GUI.Box(new(0, GUI.ScreenSize.Y - Height, GUI.ScreenSize.X, Height), text, new(Palette.Lacquer, Palette.Paper, FontSize: 18));
    }
}
