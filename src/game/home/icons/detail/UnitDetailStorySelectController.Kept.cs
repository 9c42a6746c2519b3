namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>The place for a choice of stories inside a unit's window. It shows none: the episodes have a window of their own.</summary>
public sealed class UnitDetailStorySelectController : ComponentBase
{
    public void Setup(int unitId, Player? ownerPlayer, bool isUnitDetail) { }
}
