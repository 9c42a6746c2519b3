/// <summary>The log of everything about purchases.</summary>
public static class PurchaseDebug
{
    public static void Log(object? message) => Debug.Log("【 Purchase 】" + message);
}
