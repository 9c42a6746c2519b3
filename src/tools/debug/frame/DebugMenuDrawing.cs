namespace ONYR.AppDebug.Menu;

/// <summary>The part of the debug menu that needs the GUI, which a player's program doesn't have.</summary>
public static class DebugMenuDrawing
{
    extension(DebugMenu)
    {
        /// <summary>Leaves the top of the screen to the menu's own buttons.</summary>
        public static void BeginMenuItem() => GUIHelper.Space(DebugMenu.STACK_BUTTON_SIZE.Y + DebugMenuItem.BUTTON_SIZE_L.Y);

        /// <summary>The counterpart for pages to call; the space needs no end.</summary>
        public static void EndMenuItem() { }
    }
}
