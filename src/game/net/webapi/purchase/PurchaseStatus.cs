/*
 * Keeps one pair of phase and state, which the purchase steps write and the waiting coroutines
 * poll. A step starts with Begin, which sets both, and ends with SetState. As there is a single
 * pair, the next Begin wipes out the last outcome, so it must be read before then.
 */
namespace Plovak.Brova.Client.Purchase;

public enum PurchasePhase
{
    None, Initialize, AgeAuthentication, FinishAgeAuthentication, GetProductList, Setup, UnFinalize, Purchase, Verify, Finalize,
    RefreshReceipt, CheckClose,
}

public enum PurchaseState { Idle, InProcess, Succeeded, Failed, Canceled }

/// <summary>Which step of a purchase came last, and how it stands. There is one purchase at a time.</summary>
public static partial class PurchaseStatus
{
    [PerWorld] private static partial PurchasePhase currentPhase { get; set; }
    [PerWorld] private static partial PurchaseState currentState { get; set; }

    public static void SetPhase(PurchasePhase phase) => currentPhase = phase;
    /// <summary>
    /// Leaves the phase as it is, so a late callback writes its state onto whichever step is
    /// current.
    /// </summary>
    public static void SetState(PurchaseState state) => currentState = state;
    public static PurchasePhase GetPhase() => currentPhase;
    public static PurchaseState GetState() => currentState;

    /// <summary>A step begins.</summary>
    internal static void Begin(PurchasePhase phase) => (currentPhase, currentState) = (phase, PurchaseState.InProcess);

    public static bool IsSpecifiedPhaseAndState(PurchasePhase phase, PurchaseState state) => currentPhase == phase && currentState == state;
}
