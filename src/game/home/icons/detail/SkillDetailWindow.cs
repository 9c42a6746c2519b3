/*
 * Shows one skill, taken from the parameter when the window becomes active, and releases the
 * display when it goes inactive.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class SkillDetailWindowParameter : WindowParameterBase
{
    /// <summary>
    /// Required, so the compiler rejects a caller that leaves the skill out.
    /// </summary>
    public required MasterSkillData masterSkill { get; init; }
}

public sealed class SkillDetailWindow : WindowBase
{
    [Authored] private SkillStatusDisplay SkillStatusDisplay { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        SkillStatusDisplay.Setup(((SkillDetailWindowParameter)parameter!).masterSkill);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        SkillStatusDisplay.Release();
        return null;
    }

    [Callable] public void OnClickCloseButton() => GoBack();
}
