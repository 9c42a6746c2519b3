namespace ONYR.UI.Common.Window;

/// <summary>Which code the window asks for, and what becomes of it.</summary>
public sealed class PasswordInputWindowParameter : WindowParameter
{
    /// <summary>Works with the code. The last value that it yields is a <see cref="PasswordInputWindow.PostDecideType"/>.</summary>
    public delegate IEnumerator DecideNotifier(string inputText);

    public PasswordInputWindow.DecideActionType decideActionType { get; set; }
    public string titleText { get; set; } = "";
    public string headlineText { get; set; } = "";

    /// <summary>The length of the code.</summary>
    public int inputCharNum { get; set; } = 5;
    public string initInputText { get; set; } = "";
    public PasswordInputWindow.DecideButtonType decideButtonType { get; set; }

    /// <summary>For <see cref="PasswordInputWindow.DecideActionType.CLOSE_BY_CONDITIONS"/>.</summary>
    public DecideNotifier? decideCallback { get; set; }

    /// <summary>For <see cref="PasswordInputWindow.DecideActionType.CLOSE_IMMEDIATELY"/>.</summary>
    public Action<string>? onDecide { get; set; }
}
