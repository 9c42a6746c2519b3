/*
 * Previews the awakening of the chosen weapon with its materials and cost, and leads on to the
 * confirmation popup. Activation fetches the weapon dictionary first and fills the view only when
 * that has ended.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Shows a weapon's next form, and what is needed for it.</summary>
public sealed class WeaponArousalMaterialConfirmationWindow : WeaponPreviewWindow<WeaponArousalScreen, WeaponArousalParameter>
{
    [Authored] private WeaponArousalPreviewDisplay Preview { get; set; } = null!;
    [Authored] private MaterialItemGrid Materials { get; set; } = null!;

    /// <summary>Shown while the weapon's level is too low.</summary>
    [Authored] private SceneObject LevelHintObj { get; set; } = null!;

    protected override int ConfirmationPopup => WeaponArousalScreen.CONFIRMATION_POPUP;

    public override void OnClickBackButton()
    {
        // Only a visit from the buildup that also has a screen in the history goes back there.
        // Otherwise the player stays in this screen and returns to the weapon list.
        if (windowParameter.buildupScreenParameter is not { } back || !NavigationHelper.CanGoBackScreen())
        {
            GoBackToBaseSelect();
            return;
        }
        back.transitionType = ScreenParameterBase.ScreenTransitionType.BACK;
        back.isEnableFade = back.isEnableLoading = back.isEnableTips = false;
        NavigationHelper.GoBackScreen(back);
    }

    /// <summary>The dictionary says whether the player has seen the next form before.</summary>
    protected override Task? OnWeaponWindowActive() => new Task(DictionaryLists.FetchWeapons()).OnEnd(() =>
    {
        var arousal = windowParameter.ClientData;
        Preview.Setup(arousal.BaseUserWeaponData!);
        Materials.SetWeaponArousalMaterial(arousal.MaterialItemList);
        LevelHintObj.SetActive(!arousal.IsAllowed);
        // The offer depends on a next form existing, not on the level, so a weapon that is still
        // too low gets it together with the hint.
        ShowOffer(arousal.CanArousal, !arousal.CanArousal);
        ShowCost();
    });

    protected override Task? OnWeaponWindowInactive()
    {
        Materials.Release();
        Preview.Release();
        return null;
    }
}
