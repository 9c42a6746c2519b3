namespace ONYR.UI.Utility.Battle;

public partial class BattleInsertUIManager
{
    /// <summary>A notice that is on the screen plays to its end.</summary>
    public void DeleteInsertData() => DeleteCenterData();

    public void DeleteCenterData() => centerInformationDataList.Clear();
}
