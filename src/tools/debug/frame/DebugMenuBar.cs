/*
 * Draws the frame of the open debug menu and keeps its battle entries in step with the stage.
 * Frame runs the upkeep: it adds or removes those entries and adjusts the cover over the game.
 * OnGUI draws the title, a button for each page on the stack and the close button, then the top
 * menus if the stack is empty.
 */
namespace ONYR.AppDebug.Menu;

/// <summary>
/// What the open debug menu shows by itself: the stack of its pages, the way out, and the top menus while no page is open.
/// </summary>
public sealed class DebugMenuBar : ComponentBase, IGUIRenderer
{
    private const int FontSize = 20, Columns = 2;
    private const float Margin = 8, BandHeight = 136;

    /// <summary>
    /// Tells whether the battle menus are in the menu now. It flips only when the stage's state
    /// changes, so they are added or removed once per change and not on every frame.
    /// </summary>
    private bool hasBattleMenus;

    /// <summary>Top menus of the scenes in which there is a fight.</summary>
    [Authored] private DebugMenu.Config[] BattleMenus { get; set; } = [];

    private static DebugMenu Menu => DebugMenu.Instance;

    protected override void Created() => GUICanvas.Add(this, order: 1);

    protected override void Frame()
    {
        if (hasBattleMenus != StageManager.Validation())
        {
            hasBattleMenus = !hasBattleMenus;
            Array.ForEach(BattleMenus, hasBattleMenus ? Menu.AddConfigWithTopMenu : Menu.RemoveConfig);
        }
        if (Menu.status != DebugMenu.Status.OPENED || NavigationHelper.DebugMenuTransition is not DebugMenuTransition cover) return;
        cover.ScreenFader.GetComponent<TouchArea>()!.Enabled = Menu.IsEnableGUI;
        // Clear while the GUI is hidden, otherwise as dense as the topmost page asks, or full with
        // no page open.
        cover.ScreenFader.GetComponent<Panel>()!.Alpha = !Menu.IsEnableGUI ? 0 : Menu.Pages is [.., DebugMenuItem head] ? head.Veil : 1;
    }

    public void OnGUI()
    {
        if (Menu.status != DebugMenu.Status.OPENED || !Menu.IsEnableGUI) return;
        var (pages, button, width) = (Menu.Pages, DebugMenu.STACK_BUTTON_SIZE, GUI.ScreenSize.X);
        GUI.Box(new(0, 0, width, BandHeight), takesTouches: true);
        GUIHelper.Label(pages.Count > 0 ? pages[^1].Name : "デバッグメニュー", new Rect(Margin, button.Y, width, BandHeight - button.Y), FontSize);
        using (GUI.Horizontal())
            for (var depth = 0; depth <= pages.Count; depth++)
            {
                // Two open pages give three buttons, for depths 0 to 2: TOP, then the pages
                // numbered 1 and 2. The last is the current one and is drawn as chosen.
                var style = depth == pages.Count ? GUI.Skin.Chosen : GUI.Skin.Button;
                if (GUI.Button(GUI.Next(button), depth == 0 ? "TOP" : $"{depth}. {pages[depth - 1].Name}", style))
                    Menu.CloseChildMenu(depth);
            }
        if (GUI.Button(new(width - button.X, 0, button.X, button.Y), "閉じる", GUI.Skin.Button with { Background = Palette.Lacquer }))
            Menu.Close();
        if (pages.Count > 0) return;

        var size = DebugMenuItem.CATEGORY_BUTTON_SIZE;
        for (var i = 0; i < Menu.topMenuList.Count; i++)
        {
            // Fills two columns row by row. Entry 3 lies in column 1 of row 1, at x = 15 + 305 =
            // 320 and y = 136 + 16 + 64 = 216.
            var place = new Rect(15 + i % Columns * size.X, BandHeight + 2 * Margin + i / Columns * size.Y, size.X, size.Y);
            if (GUIHelper.Button(Menu.topMenuList[i], place, FontSize)) Menu.OpenChildMenu(Menu.topMenuList[i]);
        }
    }
}
