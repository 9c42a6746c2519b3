/*
 * Shows a drawn weapon at full size. Setup stores the item and its marks through Take, fills the
 * display and picks the panel, and Release clears the display and the effects.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>A drawn weapon at full size, and where it went if there was no room for it.</summary>
public sealed class ResultWeaponView : ResultViewBase
{
    [Authored] private WeaponStatusDisplay StatusDisplay { get; set; } = null!;
    [Authored] private SceneObject NormalPanelObject { get; set; } = null!;
    [Authored] private SceneObject LimitOverPanelObject { get; set; } = null!;

    public override Task Setup(
        ExecuteGachaResponseData.ReceiveData receiveData, SceneObject? newIconResource, SceneObject? rarityEffectResource)
    {
        Take(receiveData, newIconResource, rarityEffectResource);
        StatusDisplay.Setup(GachaParts.WeaponOf(receiveData.weapon_id));
        // The two panels take opposite values of one flag, so exactly one shows, also when the
        // view is used again.
        NormalPanelObject.SetActive(!receiveData.amount_limit_over_flag);
        LimitOverPanelObject.SetActive(receiveData.amount_limit_over_flag);
        return Task.Empty();
    }

    [Callable] public void OnClickDetail() => OpenDetail();

    public override void Release()
    {
        StatusDisplay.Release();
        ReleaseEffect();
    }
}
