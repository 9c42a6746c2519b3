/// <summary>
/// Ranks the levels for Debug.Passes: Warning (3) admits errors (2).
/// </summary>
public enum DebugLogLevel { Off, Exception, Error, Warning, All }
