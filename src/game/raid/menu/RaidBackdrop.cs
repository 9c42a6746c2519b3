/*
 * Starts the menu's music and loads the land and cloud textures, which the owning screen must give
 * back through Release when it goes inactive.
 */
namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>What lies behind every screen of the raid menu: the land, drifting clouds, and the menu's music.</summary>
public sealed class RaidBackdrop : ComponentBase
{
    [Authored] private TextureLoader BackgroundTexture { get; set; } = null!;
    [Authored] private TextureLoader[] BackgroundCloudTextures { get; set; } = [];

    /// <summary>
    /// The music starts before the first wait, so it does not depend on the textures, which load
    /// one after another.
    /// </summary>
    public IEnumerator LoadAsync()
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.BigBattleMenu());
        yield return BackgroundTexture.LoadAsync(ImageResourceSetting.BigBattle.BigBattleAreaSelect.BackGroundTextureName());
        foreach (var cloud in BackgroundCloudTextures)
            yield return cloud.LoadAsync(ImageResourceSetting.BigBattle.GetBackgroundScrollTextureName());
    }

    /// <summary>
    /// Frees the textures only; the music plays on.
    /// </summary>
    public void Release()
    {
        BackgroundTexture.Release();
        foreach (var cloud in BackgroundCloudTextures) cloud.Release();
    }
}
