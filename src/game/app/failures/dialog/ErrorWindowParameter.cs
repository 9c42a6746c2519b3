namespace ONYR.Libraries.CommonError;

/// <summary>What the error window is to show.</summary>
public sealed class ErrorWindowParameter : WindowParameter
{
    /// <summary>Nobody reads it at present.</summary>
    public ErrorCategoryType categoryType = ErrorCategoryType.OTHER;
    public ErrorHandleType handleType;
    public int statusCode = -1;

    /// <summary>The buttons of a window of the kind <see cref="ErrorHandleType.MANUAL"/>.</summary>
    public ErrorWindow.InputResult expectedInput;

    /// <summary>These stand in for the window's own title and text, unless they are empty.</summary>
    public string titleText = "", contentText = "";

    /// <summary>Hears what the player chooses in the dialog that this opens.</summary>
    internal Action<ErrorWindow.InputResult>? answered;

    /// <summary>What went wrong, for developers. Nobody reads it at present.</summary>
    public string errorMessage = "";
}
