/*
 * Adds short ways into the story's controller, transitions and sound, each handing on to a fuller
 * method. The cue forms pass on the cue's name, and the music forms add the default fade times.
 */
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
    public void PlaySe(Cue clip, float? volume = null) => PlaySe(clip.Name, volume);

    /// <summary>A loaded sound is as loud as the player has set the music.</summary>
    public void PlayBgm(Cue clip) => Sound.PlayBGM(Cue(clip.Name), DefaultFadeInTime, DefaultFadeOutTime);

    public void PlayBgm(string file) => PlayBgm(file, DefaultFadeInTime, DefaultFadeOutTime);

    public void SavePlayingBgm() => Sound.SavePlayingBGM();
}
