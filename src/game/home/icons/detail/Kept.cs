/*
 * Lets a caller wait until the running load of the unit's view ends; with none running it ends at
 * once.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public partial class UnitViewModeController
{
    public IEnumerator WaitLoading()
    {
        while (loading is { IsRunning: true }) yield return null;
    }
}
