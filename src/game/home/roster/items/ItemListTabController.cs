/*
 * Remembers which tab is open and calls the matching callback when another is chosen. Button
 * presses arrive through OnSelectionChange, and the screen calls InvokeCallback itself for the
 * first tab.
 */
namespace ONYR.UI.Scenes.Myroom.Item;

/// <summary>The two tabs over the list of items.</summary>
public sealed class ItemListTabController : ComponentBase
{
    public enum TabState { BUILDUP, EXCHANGE, NONE }

    private TabState tabState = TabState.NONE;

    [Authored] private RadioButtonController RadioButtonCtrl { get; set; } = null!;

    public Action? OnSelectBuildup { get; set; }
    public Action? OnSelectExchange { get; set; }

    public void Init() => tabState = TabState.NONE;
    public void SetTabButtonState(TabState state) => RadioButtonCtrl.InitButtonSelectState((int)state);

    [Callable] public void OnSelectionChange(int index) => InvokeCallback((TabState)index);

    public void InvokeCallback(TabState state)
    {
        // A tab that is open already isn't loaded again. Init makes the next call count by going
        // back to NONE.
        if (state == tabState) return;
        tabState = state;
        if (state == TabState.BUILDUP) OnSelectBuildup?.Invoke();
        else if (state == TabState.EXCHANGE) OnSelectExchange?.Invoke();
    }
}
