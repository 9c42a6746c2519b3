namespace Plovak.Brova.Client.Purchase;

public enum AgeAuthenticaionState { NotExecuted, Failed, Succeeded }

/// <summary>Whether the server has let the player see its products. Nobody reads it at present.</summary>
public static partial class AgeAuthenticationStatus
{
    [PerWorld] private static partial AgeAuthenticaionState state { get; set; }

    public static AgeAuthenticaionState State { get => state; set => state = value; }
}
