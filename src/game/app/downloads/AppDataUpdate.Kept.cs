/*
 * Exposes only the size of frameInProductionList, not the list itself.
 */
namespace ONYR.UI.Common.AppDataUpdate;

public partial class FirstScenarioSwitchProduction
{
    public int FrameInProductionCount => frameInProductionList.Count;
}
