/*
 * Turns the command names in a story's rows into command objects through a table of factories.
 * OnBootInit fills the table, CreateCustomCommand looks a name up and invokes its factory, and
 * OnClear drops the table again. A new command therefore needs its class and an entry here.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>The commands that only this game's books have: colours, window, title and close-ups.</summary>
public sealed class NovelOnyrCustomCommand : StoryCommandManager
{
    /// <summary>
    /// Null before OnBootInit and after OnClear; a lookup in that state yields a null command, not
    /// an exception.
    /// </summary>
    private Dictionary<string, Func<StoryRow, StoryData, StoryCommand>>? factoryTableDict;

    public override void OnBootInit()
    {
        base.OnBootInit();
        // Each call of a factory makes a new command for its row. Only CameraZoomOff takes the
        // story data as well, because it searches the earlier rows for the zoom it has to undo.
        factoryTableDict = new()
        {
            ["GrayOut"] = static (row, _) => new NovelOnyrCustomGrayOut(row),
            ["GrayOutBG"] = static (row, _) => new NovelOnyrCustomGrayOutBG(row),
            ["LastTextPrev"] = static (row, _) => new NovelOnyrCustomLastTextPrev(row),
            ["MessageWindow"] = static (row, _) => new NovelOnyrCustomMessageWindow(row),
            ["MessageWindowBG"] = static (row, _) => new NovelOnyrCustomMessageWindowBG(row),
            ["SetMessageActive"] = static (row, _) => new NovelOnyrCustomSetMessageActive(row),
            ["InsertTitle"] = static (row, _) => new NovelOnyrCustomInsertTitle(row),
            ["TweenShowMessageWindow"] = static (row, _) => new NovelOnyrCustomTweenShowMessageWindow(row),
            ["CameraZoom"] = static (row, _) => new NovelOnyrCustomCameraZoom(row),
            ["CameraZoomOff"] = static (row, data) => new NovelOnyrCustomCameraZoomOff(row, data),
            ["SwitchMessageWindow"] = static (row, _) => new NovelOnyrCustomSwitchMessageWindow(row),
            ["Sepia"] = static (row, _) => new NovelOnyrCustomSepia(row),
            ["SepiaBG"] = static (row, _) => new NovelOnyrCustomSepiaBG(row),
        };
    }

    public override void OnClear()
    {
        base.OnClear();
        factoryTableDict = null;
    }

    /// <summary>
    /// Names must match exactly, case included: "Sepia" finds its factory, while "sepia" gives
    /// null.
    /// </summary>
    public override void CreateCustomCommand(string id, StoryRow row, StoryData data, out StoryCommand? command) =>
        command = factoryTableDict?.GetValueOrDefault(id)?.Invoke(row, data);
}
