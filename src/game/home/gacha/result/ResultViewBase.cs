/*
 * Holds what the views of a drawn item share. A subclass calls Take from its Setup, which stores
 * the item and copies the effect templates that it earns. OpenDetail later reads the stored item
 * to open the window for the unit or the weapon. A subclass that passes templates to Take also has
 * to call ReleaseEffect from its Release.
 */
using static ONYR.Data.WebAPI.Gacha.Response.ExecuteGachaResponseData;
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Shows one drawn item. A new one is marked, and one of the highest rarity sparkles.</summary>
public abstract class ResultViewBase : ComponentBase
{
    private const int SparklingRarity = 4;

    /// <summary>
    /// The copies made for the current item, which ReleaseEffect destroys. The templates themselves
    /// belong to the caller.
    /// </summary>
    private SceneObject? newIconObject, rarityEffectObject;

    /// <summary>
    /// A view may leave these parts out. Without a root the effect is skipped, and without an
    /// adjuster it keeps the render order of its template.
    /// </summary>
    [Authored] private SceneObject? NewIconRoot { get; set; }
    [Authored] private SceneObject? RarityEffectRoot { get; set; }
    [Authored] private GachaEffectAdjuster? EffectAdjuster { get; set; }

    /// <summary>
    /// Stays set after Release, until the next Take.
    /// </summary>
    protected ReceiveData Item { get; private set; } = new();

    public abstract Task Setup(ReceiveData receiveData, SceneObject? newIconResource, SceneObject? rarityEffectResource);
    public abstract void Release();

    protected void Take(ReceiveData item, SceneObject? newIconResource, SceneObject? rarityEffectResource)
    {
        Item = item;
        SetupNewIcon(item.new_flag, newIconResource);
        // An item of unknown rarity counts as 0 and so never sparkles.
        SetupRarityEffect(GachaParts.RarityOf(item) ?? 0, rarityEffectResource);
    }

    protected void SetupNewIcon(bool isNew, SceneObject? resource)
    {
        if (isNew) newIconObject = Add(resource, NewIconRoot, NEW_ICON_EFFECT_PARTICLE_NODE_NAME, RESULT_NEW_ICON_PARTICLE_RENDER_OFFSET);
    }

    protected void SetupRarityEffect(int rarity, SceneObject? resource)
    {
        // Rarity 4 sparkles and rarity 3 doesn't.
        if (rarity >= SparklingRarity)
            rarityEffectObject = Add(resource, RarityEffectRoot, RARITY_EFFECT_PARTICLE_NODE_NAME, RESULT_RARITY_PARTICLE_RENDER_OFFSET);
    }

    private SceneObject? Add(SceneObject? resource, SceneObject? root, string particles, int renderOffset)
    {
        // A null template is allowed, and is how a view does without an effect.
        if (!resource.Exists() || !root.Exists()) return null;
        var effect = Util.Instantiate(resource, root);
        if (EffectAdjuster.Exists()) EffectAdjuster.SetParticleRenderQueueParameter(effect, particles, renderOffset);
        return effect;
    }

    protected void ReleaseEffect()
    {
        newIconObject.Destroy();
        rarityEffectObject.Destroy();
    }

    /// <summary>A weapon is shown as it was drawn: at its first level, with its own abilities.</summary>
    protected void OpenDetail()
    {
        if (GachaParts.UnitOf(Item.unit_id) is { } unit)
            StartRoutine(Dialogs.OpenAsync<UnitDetailWindow>(
                new UnitDetailWindowParameter { masterUnit = unit, option = UnitDetailWindowOption.CreatePlayerUnitPreset(null, null) }));
        // After a unit this ends the method, as such an item has no weapon.
        if (GachaParts.WeaponOf(Item.weapon_id) is null) return;

        // The window needs a weapon as the player would own it, so one is built for display from
        // the drawn id. It isn't looked up among the player's weapons, where a drawn one may be
        // missing for lack of room.
        var weapon = UserWeaponData.CreateTemporary(Item.weapon_id, GET_WEAPON_INITIAL_LEVEL, forgingLevel: 0, limitBreakLevel: 1);
        // CreateTemporary is given only the id and the levels, so the abilities that came with the
        // draw are copied over.
        weapon.ability_list =
        [
            .. Item.weapon_ability_list.Select(each =>
                new UserWeaponAbilityData { ability_id = each.ability_id, main_flag = each.main_flag, slot_number = each.slot_number }),
        ];
        StartRoutine(Dialogs.OpenAsync<WeaponDetailWindow>(
            new WeaponDetailWindowParameter
            {
                userWeapon = weapon,
                option = WeaponDetailWindowOption.CreatePlayerWeaponPreset(null, null)
            }));
    }
}
