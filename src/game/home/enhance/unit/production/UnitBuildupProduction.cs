namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>The production of a level-up. It is followed by the news of a story, and then by the offer of an arousal.</summary>
public sealed class UnitBuildupProduction : UnitBuildupProductionBase
{
    public UnitBuildupLevelMaxAnnounceWindowParameter? LevelMaxAnnounceWindowParam { get; set; }
    public UnitStoryReleaseWindowParameter? StoryReleaseWindowParam { get; set; }

    public void OpenAnnouncePopup()
    {
        if (StoryReleaseWindowParam is { } story)
        {
            (StoryReleaseWindowParam, story.onClickQuitWindow) = (null, OpenAnnouncePopup);
            NavigationHelper.GoToWindow<UnitStoryReleaseWindow>(story);
        }
        else if (LevelMaxAnnounceWindowParam is { } offer) NavigationHelper.GoToWindow<UnitBuildupLevelMaxAnnounceWindow>(offer);
    }

    protected override Task ExecuteSetup(UserUnitData beforeUnitData, UserUnitData afterUnitData,
        UnitBuildupProductionScreenType screenType)
    {
        OnFinishProduct = OnSkipProduct = OpenAnnouncePopup;
        return LoadUnit(UnitTextureLoader, beforeUnitData);
    }
}
