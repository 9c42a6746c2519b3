namespace ONYR.UI.Scenes.Myroom.Unit;

public partial class MasterUnitSortProcess
{
    /// <summary>The list is never filtered, so there are no tables to make or to drop.</summary>
    public static void SetupFilterTestTable() => ReleaseFilterTestTable();

    public static void ReleaseFilterTestTable() { }

    public void OnUpdateMasterUnitSortKind(UnitAttributeFlag attributeFlag, UnitWeaponTypeFlag typeFlag, RarityFlag rarityFlag)
    {
        Setup();
        sortEndAction?.Invoke();
    }
}
