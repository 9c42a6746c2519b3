namespace ONYR.UI.Utility.Battle;

/// <summary>Shows what a skill does for as long as its badge is held.</summary>
public sealed class BattleSkillDetailManager : SingletonComponentBase<BattleSkillDetailManager>
{
    private Routine? opening, closing;

    public void ShowSkillDetailInformation(BattleSkillDetailWindowParameter parameter) =>
        opening ??= NavigationHelper.GoToWindow<BattleSkillDetailWindow>(parameter);

    public void InactiveSkillDetailInformation()
    {
        if (opening is not null && closing is not { IsRunning: true } && SceneObject.ActiveInHierarchy) closing = StartRoutine(Close());
    }

    /// <summary>A finger may let go while the window is still opening.</summary>
    private IEnumerator Close()
    {
        try
        {
            yield return opening;
            yield return NavigationHelper.CloseWindowAsync<BattleSkillDetailWindow>();
        }
        finally
        {
            opening = null;
        }
    }
}
