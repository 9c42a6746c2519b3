using ONYR.Common.UI.Utillity.Window;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>A raid's window that stands before one of the veils, and is set up anew each time that it opens.</summary>
public abstract class VeiledBattleWindow(WindowBackground.BgType veil) : BattleWindowBase
{
    private bool usesVeil;

    protected abstract void SetUp(WindowParameter? parameter);

    /// <summary>Holds the battle while a window of the raid's menu is open.</summary>
    protected static void HoldBattle()
    {
        if (BattleHeaderManager.Validation()) BattleHeaderManager.Instance.OpenMenu();
    }

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        UseVeil(true);
        SetupAction ??= SetUp;
        return base.OnWindowActive(parameter);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        UseVeil(false);
        return base.OnWindowInactive(parameter);
    }

    /// <summary>A window that is opened or closed twice still counts once.</summary>
    private void UseVeil(bool isUsed)
    {
        if (usesVeil == isUsed || !WindowBackground.Validation()) return;
        usesVeil = isUsed;
        if (isUsed) WindowBackground.Instance.Active(veil);
        else WindowBackground.Instance.Inactive(veil);
    }

    [Callable] public virtual void OnClickCloseButton() => NavigationHelper.CloseWindow(this);

    protected override bool OnBackKey()
    {
        OnClickCloseButton();
        return false;
    }
}
