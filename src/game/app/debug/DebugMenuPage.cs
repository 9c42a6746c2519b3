namespace ONYR.AppDebug.Menu;

/// <summary>A page as the debug menu's stack knows it. What pages show lies in the developers' program.</summary>
public abstract class DebugMenuPage : ComponentBase
{
    /// <summary>None for a page that stands in a scene by itself.</summary>
    private DebugMenu? parentMenu;

    protected bool IsInMenu => parentMenu.Exists();

    public void SetParentMenu(DebugMenu menu) => parentMenu = menu;

    public void OpenMenu(string menuName)
    {
        if (parentMenu.Exists()) parentMenu.OpenChildMenu(menuName);
    }

    public void CloseMenu()
    {
        if (parentMenu.Exists()) parentMenu.CloseChildMenu(Name);
    }
}
