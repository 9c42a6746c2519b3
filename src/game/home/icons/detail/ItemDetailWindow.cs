/*
 * Opens the goods window from a parameter and passes it on to the controller, which does the
 * filling. The window itself keeps only the callback for closing, tells it when it goes inactive,
 * and then has the controller release its pictures.
 */
namespace ONYR.UI.Scenes.Myroom.Item;

public sealed class ItemDetailWindowParameter : WindowParameterBase
{
    /// <summary>
    /// Means something only together with goodsTypeId, which says what kind of goods the id belongs
    /// to.
    /// </summary>
    public int goodsId { get; set; }

    /// <summary>0 stands for material items.</summary>
    public int goodsTypeId { get; set; }
    public int windowPanelDepth { get; set; } = (int)OnyrPanelDepth.FrontWindow;
    public int windowPanelDepthOffset { get; set; }
    public Action? onCloseWindowAction { get; set; }
}

/// <summary>What an item is, and the raids in which it is found.</summary>
public sealed class ItemDetailWindow : WindowBase
{
    private Action? onCloseWindowAction;

    [Authored] private ItemDetailWindowController Controller { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var asked = (ItemDetailWindowParameter)parameter!;
        onCloseWindowAction = asked.onCloseWindowAction;
        return Controller.SetupAsync(asked);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        (var told, onCloseWindowAction) = (onCloseWindowAction, null);
        // The field is already empty here, so a callback that leads back to this method isn't
        // called a second time.
        told?.Invoke();
        Controller.Release();
        return null;
    }
}
