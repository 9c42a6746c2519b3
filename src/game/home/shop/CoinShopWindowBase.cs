namespace ONYR.UI.Scenes.Myroom.Shop;

/// <summary>The windows of the shop take the back key.</summary>
public abstract class CoinShopWindowParameterBase : WindowParameterBase
{
    protected CoinShopWindowParameterBase() => disableBackKey = false;
}

/// <summary>A window of the shop. They replace one another, and the back key does what the closing button does.</summary>
public abstract class CoinShopWindowBase : WindowBase
{
    /// <summary>The window has come in, and no other is on its way.</summary>
    protected bool IsReady => State == NavigationState.ACTIVE && !NavigationHelper.IsTransition();

    [Callable]
    public void OnClickClose()
    {
        if (IsReady) Close();
    }

    protected abstract void Close();

    protected override bool OnBackKey()
    {
        OnClickClose();
        return false;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    /// <summary>Replaces the top window. The screen below takes no touches in between.</summary>
    internal static void ChangeTo<T>(WindowParameter parameter) where T : NavigationWindow
    {
        CommonUI.Instance.StartRoutine(Steps());

        IEnumerator Steps()
        {
            using var block = CommonUI.BlockInput();
            yield return NavigationHelper.ChangeWindowAsync<T>(null, parameter);
        }
    }
}
