namespace ONYR.UI.Scenes.Myroom;

public sealed class UnitStatusComparisonDisplay : StatusComparisonDisplay<UserUnitData, UnitIconExtension>
{
    public void SetCompareUnitStatus(UserUnitData? compareUserUnitData, bool isWaitTextureLoading = false)
    {
        ((UnitStatusDisplay)CompareStatusDisplay).IsWaitSetupCommonLoadingTexture = isWaitTextureLoading;
        Compare(compareUserUnitData);
    }
}
