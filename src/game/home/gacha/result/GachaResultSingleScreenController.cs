/*
 * Picks one of three views for a single item and drives it. Setup chooses the view, Show switches
 * it on, loads the effect templates and waits for the view's own loading. activeView carries the
 * choice over to Release.
 */
using Names = ONYR.Config.ResourceSetting.Template.Outgame;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Chooses the view for a single drawn item.</summary>
public sealed class GachaResultSingleScreenController : ComponentBase
{
    /// <summary>From this rarity on, a unit that was drawn before is shown as the item that it brings.</summary>
    private const int ItemRarity = 3;

    /// <summary>
    /// Null if the item is neither a known unit nor a weapon, and Release then does nothing.
    /// </summary>
    private ResultViewBase? activeView;

    [Authored] private ResultNewUnitView NewUnitView { get; set; } = null!;
    [Authored] private ResultLimitBreakItemView LimitBreakItemView { get; set; } = null!;
    [Authored] private ResultWeaponView WeaponView { get; set; } = null!;

    public Task Setup(ExecuteGachaResponseData.ReceiveData item)
    {
        // The unit is looked up first, so weapon_id counts only if none is found. A repeated unit
        // of rarity 2 still appears as a unit, while one of rarity 3 appears as its item.
        activeView = GachaParts.UnitOf(item.unit_id) is { } unit
            ? item.new_flag || unit.rarity_id < ItemRarity ? NewUnitView : LimitBreakItemView
            : item.weapon_id != 0 ? WeaponView : null;
        return activeView.Exists() ? new(Show(activeView, item)) : Task.Empty();
    }

    private static IEnumerator Show(ResultViewBase view, ExecuteGachaResponseData.ReceiveData item)
    {
        SceneObject? newIcon = null, sparkle = null;
        view.IsActive = true;
        yield return new Task(AssetLoader.Instance.LoadAsync<SceneObject>(Names.GachaResultOneShotNewIcon(), loaded => newIcon = loaded));
        yield return new Task(
            AssetLoader.Instance.LoadAsync<SceneObject>(Names.GachaResultOneShotRarityEffect(), loaded => sparkle = loaded));
        yield return view.Setup(item, newIcon, sparkle);
    }

    public void Release()
    {
        if (!activeView.Exists()) return;
        activeView.Release();
        activeView.IsActive = false;
    }
}
