/*
 * Setup fills the card from one player's data and doesn't wait for the icon: ShowIcon goes on as a
 * routine, taking the picture from the pool or loading it. Missing parts lead to empty texts, unit
 * id 0 or a hidden weapon display. Release passes the call on to the icon, the skills and the
 * weapon display.
 */
namespace ONYR.UI.Utility.Load;

/// <summary>A player who gathers for a raid, with the unit and the weapon that come along.</summary>
public sealed class MatchingUserTipsItem : ComponentBase
{
    [Authored] private Label PlayerNameLabel { get; set; } = null!;
    [Authored] private Label PlayerRankLabel { get; set; } = null!;
    [Authored] private Label PlayerCommentLabel { get; set; } = null!;
    [Authored] private TextureLoader PlayerIconLoader { get; set; } = null!;
    [Authored] private Sprite FriendSprite { get; set; } = null!;
    [Authored] private List<SkillStatusDisplay> SkillStatusArray { get; set; } = [];
    [Authored] private WeaponStatusDisplay MysteryDisplay { get; set; } = null!;

    /// <summary>What the player didn't tell stays empty: the records come from the others' games.</summary>
    public void Setup(MatchingPlayerData data)
    {
        var (player, status) = (data.player, data.player?.Status);
        (PlayerNameLabel.PlainText, PlayerRankLabel.Text, PlayerCommentLabel.PlainText) =
            (status?.name ?? "", $"{status?.rank}", status?.comment ?? "");
        FriendSprite.SceneObject.SetActive(data.isFriend);
        // Only the first unit and the first weapon of the lists are shown; a missing or empty list
        // gives null.
        var (unit, weapon) = (player?.UnitDataList?.FirstOrDefault(), player?.WeaponDataList?.FirstOrDefault());
        SetupUnitSkillDisplayList(unit?.unit_id ?? 0);
        // Without a unit the icon loader isn't touched.
        if (unit is not null) StartRoutine(ShowIcon(ImageResourceSetting.Unit.GetUnitThumbTextureName(unit.unit_id)));
        MysteryDisplay.IsActive = weapon is not null;
        if (weapon is not null) MysteryDisplay.Setup(MasterData.Weapon.Get(weapon.weapon_id));
    }

    public void SetupUnitSkillDisplayList(int unitId) => SkillStatusArray.Show(unitId);

    private IEnumerator ShowIcon(string name)
    {
        // The pool is asked only if Validation allows it; null or anything but a Texture falls
        // through to loading by name.
        if (ObjectPool.Validation() && ObjectPool.Instance.GetPoolingAsset(name) is Texture pooled)
            PlayerIconLoader.SetTexture(pooled, name);
        else yield return PlayerIconLoader.LoadAsync(name);
    }

    public void Release()
    {
        PlayerIconLoader.Release();
        foreach (var skill in SkillStatusArray) skill.Release();
        MysteryDisplay.Release();
    }
}
