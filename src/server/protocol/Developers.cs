namespace ONYR.Server.Protocol;

/// <summary>
/// Whether this server was started for developers. Any other refuses debug calls and plain bodies, and keeps stages locked.
/// </summary>
public static partial class Developers
{
    public const string Switch = "ONYR_DEBUG_PAGES";

    /// <summary>A code with which actions fail; without names, all of them.</summary>
    public sealed record Failure(long Code, string[] Actions);

    public static bool AreServed => Setting.Get(Switch, "0") == "1";

    [PerWorld] public static partial Failure? ForcedFailure { get; set; }

    /// <summary>
    /// The stage whose raid every player is told to have left unfinished. An id that no stage has stands for the first stage.
    /// </summary>
    [PerWorld] public static partial int? InterruptedStage { get; set; }

    /// <summary>What the start of a raid answers. Anything but 1 is a failure.</summary>
    [PerWorld(1)] public static partial int RaidStartStatus { get; set; }

    internal static void FailIfAsked(string path)
    {
        if (ForcedFailure is { } failure && (failure.Actions is [] || failure.Actions.Contains(path.TrimEnd('/').Split('/')[^1])))
            throw new Refusal(failure.Code == 0 ? Refusal.Fault : failure.Code, "A developer has asked for this failure.");
    }
}
