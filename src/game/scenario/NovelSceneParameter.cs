namespace ONYR.UI.Scenes.Novel;

public enum StoryType { BIG_BATTLE = 1, UNIT = 2, OTHER = 3 }

/// <summary>Which story plays, and where the player goes afterwards.</summary>
public sealed class NovelSceneParameter : SceneParameterBase
{
    /// <summary>A story is left by its own button, so the back key does nothing, whatever the default of scenes is.</summary>
    public NovelSceneParameter() => disableBackKey = true;

    public string bookName { get; set; } = "";
    public StoryType storyType { get; set; } = StoryType.BIG_BATTLE;

    /// <summary>Counts for the stories of raids and units.</summary>
    public long storyId { get; set; }
    public SceneType goBackSceneType { get; set; } = SceneType.MYROOM_SCENE;
    public Type? goBackScreenType { get; set; } = typeof(DictionaryScreen);
    public SceneParameter? goBackSceneParameter { get; set; }
}
