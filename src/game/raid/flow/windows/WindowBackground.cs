namespace ONYR.UI.Scenes.BigBattle;

/// <summary>The two veils behind a raid's windows. Each shows while at least one window uses it.</summary>
public sealed class WindowBackground : SingletonComponentBase<WindowBackground>
{
    public enum BgType { BATTLE = 1, MENU = 2 }

    private int windowsBackGroudCue, menuWindowBackGroundCue;

    [Authored("windowBackground")] private SceneObject? BattleBackground { get; set; }
    [Authored] private SceneObject? MenuWindowBackground { get; set; }

    public void Active(BgType type)
    {
        Users(type)++;
        Veil(type).SetShown(true);
    }

    public void Inactive(BgType type)
    {
        // The end of a fall gives a use back whether or not it has taken one.
        if ((Users(type) = Math.Max(0, Users(type) - 1)) == 0) Veil(type).SetShown(false);
    }

    private ref int Users(BgType type) => ref type == BgType.BATTLE ? ref windowsBackGroudCue : ref menuWindowBackGroundCue;

    private SceneObject? Veil(BgType type) => type == BgType.BATTLE ? BattleBackground : MenuWindowBackground;
}
