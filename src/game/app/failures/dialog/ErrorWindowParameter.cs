namespace ONYR.Libraries.CommonError;

/// <summary>What the error window is to show.</summary>
public sealed class ErrorWindowParameter : WindowParameter
{
    public ErrorCategoryType categoryType = ErrorCategoryType.OTHER;
    public ErrorHandleType handleType;
    public int statusCode = -1;

    /// <summary>The buttons of a window of the kind <see cref="ErrorHandleType.MANUAL"/>.</summary>
    public ErrorWindow.InputResult expectedInput;

    /// <summary>Stands in for the window's own text, unless it is empty.</summary>
    public string contentText = "";

    /// <summary>For the log; players don't see it.</summary>
    public string errorMessage = "";
}
