namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The window that shows what an operation would bring and cost. Its decision opens the confirmation.</summary>
public abstract class WeaponPreviewWindow<TScreen, TParameter> : WeaponWindowBase<TScreen, TParameter>
    where TScreen : WeaponScreenBase where TParameter : WeaponWindowParameterBase
{
    [Authored] private MoneyDisplay CostDisplay { get; set; } = null!;

    /// <summary>Shown while there is a further step; and when the weapon has had all that it can have.</summary>
    [Authored] private SceneObject OpenObj { get; set; } = null!;
    [Authored] private SceneObject MaxObj { get; set; } = null!;

    protected abstract int ConfirmationPopup { get; }

    public override void OnClickBackButton() => GoBackToBaseSelect();

    public override void OnClickDecisionButton() => PopUp(ConfirmationPopup);

    protected void ShowOffer(bool isOffered, bool isMax)
    {
        OpenObj.SetActive(isOffered);
        MaxObj.SetActive(isMax);
        weaponBottomButton!.SetDecisionButtonActive(isOffered);
    }

    protected void ShowCost()
    {
        var operation = (IEnhancement)windowParameter.Choices;
        CostDisplay.Show(operation.Cost);
        weaponBottomButton!.SetDecisionButtonState(operation.CanStart());
    }
}
