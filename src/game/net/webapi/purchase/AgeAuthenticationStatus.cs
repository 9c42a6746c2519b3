namespace Plovak.Brova.Client.Purchase;

public enum AgeAuthenticaionState { NotExecuted, Failed, Succeeded }

/// <summary>Whether the server has let the player see its products. Nobody reads it at present.</summary>
public static partial class AgeAuthenticationStatus
{
    [PerWorld] public static partial AgeAuthenticaionState State { get; set; }
}
