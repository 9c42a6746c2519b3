/*
 * Shows one raid area as a banner with its unread mark and its count of episodes, and passes a tap
 * on to the list with the area's data. Setup may be called again with another area, or with none
 * to hide the banner.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>The banner of an area with stories, marked while one of them is unread.</summary>
public sealed class DictionaryStoryBattleItem : ComponentBase
{
    private BigBattleStoryAreaListData? area;

    [Authored] private TextureLoader TextureLoader { get; set; } = null!;
    [Authored] private SceneObject BadgeObj { get; set; } = null!;
    [Authored] private Label? CountLabel { get; set; }

    public int AreaId => area?.big_battle_area_id ?? 0;
    public Action<BigBattleStoryAreaListData>? OnClickBanner { get; set; }

    public void Setup(BigBattleStoryAreaListData? area)
    {
        (this.area, IsActive) = (area, area is not null);
        if (area is null) return;
        BadgeObj.SetActive(!area.read_flag);
        // AreaId reads the field, so the area must be stored before this. With three of five
        // episodes released the label reads 3/5話.
        var all = MasterData.BigBattleStory.Values.Count(story => story.big_battle_area_id == AreaId);
        CountLabel.Write($"{area.big_battle_story_list?.Length ?? 0}/{all}話");
        TextureLoader.Show(EpisodeListController.BannerOf(AreaId));
    }

    public void Release() => WantedPicture.Release(TextureLoader);
    /// <summary>
    /// A banner without an area is hidden, so a tap finds one set.
    /// </summary>
    [Callable] public void OnClickBunnerButton() => OnClickBanner?.Invoke(area!);
}
