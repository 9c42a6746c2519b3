/*
 * Fills one cell of the grid for several items. Setup shows the icon of either the unit or the
 * weapon, then sets the frame, the stars and the limit-break mark by rarity. The base class adds
 * the effects and opens the details on a touch.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>One of several drawn items, framed by its rarity.</summary>
public sealed class ResultThumbnail : ResultViewBase
{
    /// <summary>Marks a unit that came as a limit-break item.</summary>
    [Authored] private Sprite ItemIconSprite { get; set; } = null!;
    [Authored] private UnitIcon UnitIcon { get; set; } = null!;
    [Authored] private WeaponIcon WeaponIcon { get; set; } = null!;
    [Authored] private Sprite Border { get; set; } = null!;
    [Authored] private Sprite Stars { get; set; } = null!;

    public override Task Setup(
        ExecuteGachaResponseData.ReceiveData receiveData, SceneObject? newIconResource, SceneObject? rarityEffectResource)
    {
        Take(receiveData, newIconResource, rarityEffectResource);
        // An id without master data gives null, which hides that icon and skips its setup.
        var (unit, weapon) = (GachaParts.UnitOf(receiveData.unit_id), GachaParts.WeaponOf(receiveData.weapon_id));
        (UnitIcon.IsActive, WeaponIcon.IsActive) = (unit is not null, weapon is not null);
        if (unit is not null) UnitIcon.Setup(unit, RESULT_THUMBNAIL_ICON_SIZE, RESULT_THUMBNAIL_ICON_DEPTH);
        if (weapon is not null) WeaponIcon.Setup(weapon, RESULT_THUMBNAIL_ICON_SIZE, RESULT_THUMBNAIL_ICON_DEPTH);

        // An item of unknown rarity is framed as rarity 1, so the name below becomes
        // frame_rarity_1.
        var rarity = GachaParts.RarityOf(receiveData) ?? 1;
        Border.SpriteName = $"frame_rarity_{rarity}";
        Stars.ShowRarity(rarity);
        // Weapons never carry this mark, whatever their new_flag says.
        ItemIconSprite.SceneObject.SetActive(unit is not null && !receiveData.new_flag);
        // Other rarities keep the template's mark.
        if (rarity is 3 or 4)
            ItemIconSprite.SpriteName = rarity == 4 ? RESULT_LIMIT_BREAK_ITEM_SPRITE_NAME_SSR : RESULT_LIMIT_BREAK_ITEM_SPRITE_NAME_SR;
        return Task.Empty();
    }

    [Callable] public void OnClickThumbnail() => OpenDetail();

    public override void Release()
    {
        UnitIcon.Release();
        WeaponIcon.Release();
        // Both icons go dark, and the next Setup turns on the one it needs.
        UnitIcon.IsActive = WeaponIcon.IsActive = false;
        ReleaseEffect();
    }
}
