using ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>When the episodes of a unit open. The server goes by this too.</summary>
public static class UnitStoryRules
{
    /// <summary>The first episode comes with the unit, others at a level, the last ones by its arousal, which changes its id.</summary>
    public static bool IsOpenedBy(this MasterUnitStoryData story, UserUnitData unit) => (StoryTypeUnit)story.type switch
    {
        StoryTypeUnit.BUILD_UP => unit.level >= story.level,
        StoryTypeUnit.AROUSAL => unit.unit_id != story.base_unit_id,
        _ => true,
    };
}
