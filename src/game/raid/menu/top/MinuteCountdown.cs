using ONYR.Libraries.Misc;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>The minutes left of something whose end came with the list of areas. It follows the clock, so it needs no pause.</summary>
internal sealed class MinuteCountdown
{
    private DateTime told;
    private int minutes, shown;

    public int Left => minutes - (int)(Clock.Now - told).TotalMinutes;

    /// <summary>0 minutes stand for something without an end to show.</summary>
    public void Start(int minutesWhenTold) =>
        (told, minutes, shown) = (UserData.GetBigBattleAreaListApiRequestTime, minutesWhenTold, int.MinValue);

    /// <summary>Keeps the label up to date. False when the time is over.</summary>
    public bool Show(Label label)
    {
        var left = minutes == 0 ? 0 : Left;
        if (left != shown && left > 0) label.Text = OnyrLimitDateTime.RestTimeText(left);
        shown = left;
        return left > 0;
    }
}
