namespace ONYR.UI.Scenes.Myroom.Weapon.LimitBreak;

/// <summary>Shows the weapon with the place for its material, and what that would bring and cost.</summary>
public sealed class WeaponLimitBreakMaterialSelectTopWindow : WeaponPreviewWindow<WeaponLimitBreakScreen, WeaponLimitBreakParameter>
{
    private bool isMaterialError;

    [Authored] private WeaponLimitBreakPreviewDisplay Preview { get; set; } = null!;
    [Authored] private MaterialWeaponSlot MaterialSlot { get; set; } = null!;

    /// <summary>Shown when the player has no other weapon of the family.</summary>
    [Authored] private SceneObject MaterialError { get; set; } = null!;

    private ClientWeaponLimitBreakData Choices => windowParameter.ClientData;

    protected override int ConfirmationPopup => WeaponLimitBreakScreen.CONFIRMATION_POPUP;

    [Callable]
    public void GoToMaterialSelect()
    {
        Choices.ClearMaterialWeapon();
        GoForward(WeaponLimitBreakScreen.MATERIAL_SELECT);
    }

    public override void OnClickBackButton()
    {
        // A weapon that lacks a partner doesn't stay chosen in the list.
        if (isMaterialError) Choices.ClearBaseWeapon();
        Choices.ClearMaterialWeapon();
        base.OnClickBackButton();
    }

    protected override Task? OnWeaponWindowActive()
    {
        var weapon = Choices.BaseUserWeaponData!;
        var isMax = ClientWeaponLimitBreakData.IsAtMost(weapon);
        isMaterialError = !ClientWeaponLimitBreakData.PartnersOf(weapon).Any();
        Preview.Setup(weapon, Choices.AddLimitBreakLevel);
        ShowOffer(!isMax && !isMaterialError, isMax);
        MaterialError.SetActive(isMaterialError && !isMax);
        MaterialSlot.Show(Choices.MaterialWeaponData, GoToMaterialSelect);
        ShowCost();
        return null;
    }

    protected override Task? OnWeaponWindowInactive()
    {
        MaterialSlot.Release();
        Preview.Release();
        return null;
    }
}
