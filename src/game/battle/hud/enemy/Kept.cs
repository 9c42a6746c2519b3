namespace ONYR.UI.Utility.Battle;

public partial class EnemyInformationUIController
{
    /// <summary>Hides the panel either way; it comes back with the next enemy that is picked.</summary>
    public void ChangeDisplayUIObject(bool isDisplay) => ChangeDisplayType(EnemyInformationDisplayType.NONE);
}

public partial class EnemyInformationUIManager
{
    public void InactiveAllFacialExpressionChange() => UiController.InactiveAllFacialExpressionChange();
}
