/*
 * Gives the layout's base size, by which the grid and panel adjusters divide the screen's.
 */
namespace Widget.Extensions;

public partial class UIRootAdjuster
{
    public float BaseWidth => 640;
    public float BaseHeight => 960;
}
