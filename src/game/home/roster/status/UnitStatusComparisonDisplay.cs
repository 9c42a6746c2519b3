namespace ONYR.UI.Scenes.Myroom;

public sealed class UnitStatusComparisonDisplay : StatusComparisonDisplay<UserUnitData, UnitIconExtension>
{
    /// <summary>All callers let the candidate's panel switch at once, without its pictures.</summary>
    public void SetCompareUnitStatus(UserUnitData? compareUserUnitData, bool isWaitTextureLoading = false)
    {
        ((UnitStatusDisplay)CompareStatusDisplay).IsWaitSetupCommonLoadingTexture = isWaitTextureLoading;
        Compare(compareUserUnitData);
    }
}
