namespace ONYR.Libraries.CommonError;

/// <summary>How a failure is to be dealt with.</summary>
public sealed class CommonErrorParameter
{
    public ErrorWindowParameter errorWindowParameter = new();

    public bool IsOpenErrorWindow { get; set; }

    /// <summary>The failure may go away when the work is done again. Nobody reads it at present.</summary>
    public bool IsRetry { get; set; }

    /// <summary>Files could not be fetched. Nobody reads it at present.</summary>
    public bool IsDownloadException { get; set; }
    public bool IsPrintError { get; set; } = true;
}
