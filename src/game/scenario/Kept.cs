namespace ONYR.UI.Scenes.Novel;

public partial class NovelSceneController
{
    public Task NovelStart(NovelSceneParameter? parameter) => LoadNovelData(parameter);
}

public partial class NovelTransitionManager
{
    public void Clear() => fadeAlpha.Clear();
}

public partial class SoundManager
{
    public void SavePlayingBgm() => Sound.SavePlayingBGM();
}
