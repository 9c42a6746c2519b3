using Plovak.Brova.Client.Purchase;

namespace ONYR.Libraries.Purchase;

/// <summary>The game's side of coin purchases. It lives for the whole run.</summary>
public sealed class PurchaseController : SingletonComponentBase<PurchaseController>
{
    /// <summary>The server has closed purchasing. It stays so for the run.</summary>
    public bool isClosedPurchaseSystem;

    public IEnumerator Init(Action? callback = null)
    {
        if (!PurchaseManager.Validation()) AddComponent<PurchaseManager>();
        yield return PurchaseManager.Instance.Initialize(callback);
    }
}
