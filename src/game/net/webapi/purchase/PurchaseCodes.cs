namespace Plovak.Brova.Client.Purchase;

/// <summary>Refusals of the purchase actions: 5, the action, and what was wrong.</summary>
public static class ErrorCode
{
    public enum Purchase { ExecutionError = 5001003, ParameterError = 5001004, ProcessedError = 5001100 }
    public enum UnconsumedList { ExecutionError = 5002003 }
    public enum ConsumeComplete { ExecutionError = 5003003, ParameterError = 5003004 }
    public enum ProductList { AuthorizationError = 5004001, ExecutionError = 5004003 }
    public enum purchaseAlert { ExecutionError = 5005003 }

    /// <summary>The server has closed purchasing.</summary>
    public const long Closed = 2811;
}

public enum executeStatusCode { succeeded = 1, alreadyProcessed = 2 }

/// <summary>What the player hears before a purchase: from the threshold on a month is expensive, and the age's cap ends it.</summary>
public enum PurchaseWarning { None = 0, PassesThreshold = 2, IsBeyondThreshold = 3, PassesCap = 4 }

public enum getProductListStatusCode { succeeded = 1, ageAuthError = 2 }
