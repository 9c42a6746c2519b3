namespace ONYR.UI.Scenes.Myroom;

public sealed class NameChangeWindowParameter : WindowParameterBase
{
    /// <summary>Gets whether a banned word stopped the change.</summary>
    public Action<bool>? onUpdateName { get; set; }
}

public sealed class CommentChangeWindowParameter : WindowParameterBase
{
    /// <summary>Gets whether a banned word stopped the change.</summary>
    public Action<bool>? onUpdateComment { get; set; }
}

/// <summary>A window with one field for a text of the player's profile.</summary>
public abstract class ProfileTextWindow : WindowBase
{
    [Authored] private ProfileTextController WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        WindowCtrl.Setup((parameter as NameChangeWindowParameter)?.onUpdateName
            ?? (parameter as CommentChangeWindowParameter)?.onUpdateComment);
        return null;
    }

    protected override Task? OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        WindowCtrl.Focus();
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;
}

public sealed class NameChangeWindow : ProfileTextWindow;
public sealed class CommentChangeWindow : ProfileTextWindow;
