namespace ONYR.UI.Scenes.Myroom.Unit;

public partial class UnitBuildupProductionBase
{
    public IEnumerator WaitInitAsync()
    {
        while (!isInit) yield return null;
    }
}
