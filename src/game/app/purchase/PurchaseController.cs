using ONYR.UI.Common.Maintenance;
using ONYR.UI.Scenes.Myroom.Home;
using Plovak.Brova.Client.Purchase;
using static ONYR.Libraries.Purchase.PurchaseErrorConst;

namespace ONYR.Libraries.Purchase;

/// <summary>The game's side of coin purchases: the way into the shop, the balance, and the notices. It lives for the whole run.</summary>
public sealed partial class PurchaseController : SingletonComponentBase<PurchaseController>
{
    public const int RETRY_LIMIT = 3;

    private const string OverPriceText =
        "[271A0A]今月の購入限度額を超えるため、\n\n購入することができません。[-]\n\n\n\n[CC1A1A]※1か月の購入額は毎月1日0:00にリセットされます。[-]";

    /// <summary>The server has closed purchasing. It stays so for the run.</summary>
    public bool isClosedPurchaseSystem;

    // The shop's windows hand these in when they open.
    public Label? remainLabel, coinTotalLabel, coinPaymentLabel;
    public SceneObject? blockPanel;
    public Button? alertDecideButton;

    private readonly PurchaseChains chains;
    private CommonWindow? commonWindow;
    private Action<bool>? onPurchasedCallback;

    public PurchaseController() => chains = new(this);

    public int retryCount { get; private set; }

    /// <summary>A purchase, or the attempt to settle a failed one, is under way.</summary>
    public bool IsBuying => chains.IsBuying;

    private static PurchaseManager Library => PurchaseManager.Instance;

    public IEnumerator Init(Action? callback = null)
    {
        if (!PurchaseManager.Validation()) AddComponent<PurchaseManager>();
        yield return Library.Initialize(callback);
    }

    // The way into the shop

    /// <summary>True when the shop is under maintenance; the player is then shown the page about it.</summary>
    public static bool TellsOfMaintenance()
    {
        if (MaintenanceInformation.Instance.GetMaintenanceData(MaintenanceType.COIN_SHOP) is not { } maintenance) return false;
        Instance.StartRoutine(
            MaintenanceManager.Instance.OpenMaintenanceWindowAsync(maintenance.maintenance_id, WebviewWindow.FooterButtonType.HOME));
        return true;
    }

    /// <summary>The callback gets true whenever coins were bought during this visit, and is not called otherwise.</summary>
    public void OpenCoinShopWindow(Action<bool>? onPurchase) => StartRoutine(OpenCoinShopWindowAsync(onPurchase));

    public Task OpenCoinShopWindowAsync(Action<bool>? onPurchase) => new(Enter(onPurchase));

    private IEnumerator Enter(Action<bool>? onPurchase)
    {
        using var block = CommonUI.BlockInput();
        onPurchasedCallback = onPurchase;
        yield return NavigationHelper.WaitAllTransition();
        var birth = AgeAuthenticationApiClient.BirthDate(null, error => !TakeClosing(error));
        yield return birth;
        if (birth.Succeeded && birth.Response.ReturnCode == SERVICE_CLOSE_CODE) isClosedPurchaseSystem = true;

        if (isClosedPurchaseSystem) yield return Dialogs.OpenAsync<PurchaseCloseWindow>(new());
        else if (!birth.Succeeded) yield break;
        else if (birth.Response is { status_code: 1 } known)
        {
            (UserData.Player.Status!.birthYear, UserData.Player.Status.birthMonth) = (known.year, known.month);
            yield return Dialogs.OpenAsync<CoinShopTopWindow>(
                new CoinShopTopWindowParameter { OnPurchaseComplete = onPurchase });
        }
        else yield return Dialogs.OpenAsync<AgeAuthWindow>(new AgeAuthWindowParameter { onPurchaseComplete = onPurchase });
    }

    /// <summary>True, and remembered, when the error says that purchasing is closed.</summary>
    public bool TakeClosing(WebApiException error)
    {
        isClosedPurchaseSystem |= error.ErrorCode == SERVICE_CLOSE_CODE;
        return error.ErrorCode == SERVICE_CLOSE_CODE;
    }

    public static IEnumerator CheckAgeAuth(Action<BirthDateApiResponseData>? callback, ApiError? errorCallback) =>
        AgeAuthenticationApiClient.BirthDate(callback, errorCallback);

    /// <summary>Leaves the state failed unless the server has taken the date. It opens no notice, and so needs no place for one.</summary>
    public IEnumerator FinishAgeAuth(int year, int month, SceneObject? targetTransform = null)
    {
        var call = Library.FinishAgeAuthentication(year, month, error =>
        {
            TakeClosing(error);
            return false;
        });
        yield return call;
        if (!call.Succeeded) PurchaseStatus.SetState(PurchaseState.Failed);
    }

    // Products and balance

    public static ProductData? FindProductData(string id)
    {
        var found = UserData.ProductDataList?.FindAll(product => product.product_id == id) ?? [];
        if (found.Count > 1) Debug.LogError("おなじID のものが複数あるのはおかしい");
        return found is [var only] ? only : null;
    }

    /// <summary>Drops the products that the player has used up. Those with an end stay on show until then.</summary>
    public static void CheckProductList() => UserData.ProductDataList?.RemoveAll(
        product => product.limit_number - product.user_execute_number < 1 && string.IsNullOrEmpty(product.end_time));

    /// <summary>
    /// Takes a balance over, or without one that of the last purchase. One with fewer paid coins than known is older, and ignored.
    /// </summary>
    public void PlusCoins(Coin? coinData = null)
    {
        var own = UserData.Player.Status!.coin_data!;
        if ((coinData ?? Library.CoinBalance()) is not { } coins || coins.payment < own.payment) return;
        (own.payment, own.free) = (coins.payment, coins.free);
        if (MyroomUI.Validation()) MyroomUI.Header.StatusDisplay.SetCoinAmount(own.Amount, isInterpolate: false);
        coinTotalLabel.Write($"{own.Amount}");
        coinPaymentLabel.Write(string.Format(CoinShopConst.COIN_PAYMENT_TEXT, own.payment));
        if (onPurchasedCallback is null) Debug.Log("コールバックがnull");
        onPurchasedCallback?.Invoke(true);
        Library.ResetCoinBalance();
    }

    public void SetCoinDataFromUserData() => StartRoutine(UserApiClient.GetUserData(answer =>
        PlusCoins(new() { payment = answer.user_data!.coin_data!.payment, free = answer.user_data.coin_data.free })) ?? Wait.For(null));

    public void AfterPurchase() => StartRoutine(RefreshHome());

    /// <summary>A purchase may have started a lucky box, which has a button at home.</summary>
    internal static IEnumerator RefreshHome()
    {
        using var day = DateChangeManager.Instance.Postpone();
        yield return HomeApiController.CallGetHomeDataApiAsync(isReceiveLoginBonus: false, isForceUpdatePossessionData: true, null);
        if (!MyroomUI.Validation()) yield break;
        MyroomUI.Header.SetupPlayerInfo();
        if (NavigationHelper.GetCurrentScreen() is HomeTopScreen home) home.UpdateHomeUI();
    }

    // Notices

    public IEnumerator CreateCommonWindow(SceneObject? targetTransform)
    {
        if (commonWindow.Exists()) commonWindow.SceneObject.SetParent(targetTransform, keepWorld: false);
        else
            yield return CommonWindow.Create(targetTransform, window =>
            {
                (commonWindow, window.IsEnableBackgroundWindow, window.IsActive) = (window, true, false);
                window.BackkeyActionResultType = CommonWindow.ButtonActionResult.ONE;
                window.SetDepth(OnyrPanelDepth.OverlayWindow, 1);
            });
    }

    /// <summary>Ends when the player has closed the notice. The callback comes after that, so it finds the shop on top again.</summary>
    public Task OpenPopUp(string title, string content, Action? callback) => new(PopUp(title, content, callback));

    private IEnumerator PopUp(string title, string content, Action? callback)
    {
        yield return LoadingWindow.Instance!.CloseAsync();
        yield return NavigationHelper.WaitAllTransition();
        if (commonWindow is CommonWindow window)
        {
            window.InitUIOK(title, content);
            window.ContentAlignment = TextAlignment.Center;
            yield return NavigationHelper.GoToWindowAsync(window, CoinShopConst.Closable);
            yield return window.GetButtonAction(null);
            using var block = CommonUI.BlockInput();
            yield return NavigationHelper.CloseWindowAsync(window);
            yield return NavigationHelper.WaitAllTransition();
        }

        Unblock();
        callback?.Invoke();
    }

    internal void Unblock()
    {
        blockPanel.SetShown(false);
        if (alertDecideButton.Exists()) alertDecideButton.Enabled = true;
    }

    public Task OpenPurchaseSuccessWindow(Action? callback) => OpenPopUp("購入完了", "購入完了しました", callback);
    public Task OpenPurchaseCancelWindow() => OpenPopUp("購入キャンセル", "購入がキャンセルされました", null);

    public void OpenOverPriceWindow(SceneObject? targetTransform) =>
        StartRoutine(new Task(CreateCommonWindow(targetTransform)).ContinueWithTask(() => OpenPopUp("", OverPriceText, null)));

    // Buying

    public void RetryCountUp() => retryCount++;
    public void RetryCountReset() => retryCount = 0;

    public void StartPurchase(string id, SceneObject? parentTransform, Action? callback, Action? onError = null) =>
        StartRoutine(chains.Purchase(id, parentTransform, callback, onError));

    public IEnumerator ProductListRefresh(SceneObject? parentTransform) => chains.RefreshProducts(parentTransform);
}
