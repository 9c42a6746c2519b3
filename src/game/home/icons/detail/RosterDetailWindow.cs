namespace ONYR.UI.Scenes.Myroom;

public abstract class RosterDetailWindowParameter : WindowParameterBase
{
    public Player? ownerPlayer { get; set; }

    /// <summary>Off where a screen embeds the window and answers the back key itself.</summary>
    public bool enableOnBackKey { get; set; } = true;
}

/// <summary>The window about one unit or weapon.</summary>
public abstract class RosterDetailWindow<TController, TRecord, TIcon> : DetailWindowBase
    where TController : RosterDetailController<TRecord, TIcon> where TRecord : class where TIcon : RosterIcon<TRecord, TIcon>
{
    private bool isEmbedded;

    [Authored] public TController WindowCtrl { get; private set; } = null!;

    public override bool IsPartOfScreen => isEmbedded;

    /// <summary>None when the parameter names nothing to show.</summary>
    protected abstract Task? Setup(RosterDetailWindowParameter parameter);

    protected abstract string NothingText { get; }

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var asked = (RosterDetailWindowParameter)parameter!;
        var setup = Setup(asked) ?? throw new ArgumentException(NothingText);
        (isEmbedded, IsEnableBackgroundWindow) = (!asked.enableOnBackKey, WindowCtrl.IsBackgroundWindowActive);
        return setup;
    }

    protected override Task? OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        WindowCtrl.ShowAllPages();
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        return base.OnWindowInactive(parameter);
    }

    /// <summary>The window answers the key itself, also when its parameter doesn't free it.</summary>
    protected override bool OnBackKey()
    {
        if (!isEmbedded) WindowCtrl.OnClickCloseButton();
        return isEmbedded;
    }
}
