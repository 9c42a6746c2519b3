namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The two buttons at the foot of a workshop window.</summary>
public sealed class WeaponBottomButton : ComponentBase
{
    [Authored] public Button BackButton { get; private set; } = null!;
    [Authored] public Button DecisionButton { get; private set; } = null!;

    public void SetDecisionButtonState(bool isState) => DecisionButton.SetEnableEx(isState);

    public void SetDecisionButtonActive(bool isActive) => DecisionButton.SceneObject.SetActive(isActive);
}
