/*
 * Small entries to the two list classes; those of OnyrScrollView do nothing when the scroll view
 * or grid is absent.
 */
namespace ONYR.UI.Common.Interaction;

public partial class OnyrScrollView
{
    public void UpdateScrollBarView()
    {
        if (ScrollView.Exists()) ScrollView.UpdateBars();
    }

    public void SetDragAmount(float x, float y)
    {
        if (ScrollView.Exists()) ScrollView.Position = new(x, y);
    }

    /// <summary>
    /// Init finds the grid, so an order given before that is dropped.
    /// </summary>
    public void SetCustomSortFunc(Comparison<SceneObject> func)
    {
        if (grid.Exists()) (grid.Order, grid.CustomOrder) = (ChildOrder.Custom, func);
    }
}

public partial class ScrollViewController
{
    public SetupType GetSetupType() => ScrollSetupType;
}
