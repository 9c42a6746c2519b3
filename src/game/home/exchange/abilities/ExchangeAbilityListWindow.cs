/*
 * Hands the abilities in its parameter to the controller when it becomes active, and has the
 * sections destroyed when it becomes inactive, so each opening builds them anew. A missing
 * parameter, or one of another type, arrives as null and gives an empty list.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

public sealed class ExchangeAbilityListWindowParameter : WindowParameterBase
{
    public UserExchangeRandomWeaponAbilityListData[]? abilityArray { get; set; }
}

/// <summary>The abilities that a shop's weapons may come with.</summary>
public sealed class ExchangeAbilityListWindow : WindowBase
{
    [Authored] private ExchangeAbilityListWindowController Controller { get; set; } = null!;

    [Callable] public void OnClickCloseButton() => NavigationHelper.GoBackWindow();

    protected override Task? OnWindowActive(WindowParameter? parameter) =>
        Controller.SetupAsync(parameter as ExchangeAbilityListWindowParameter);

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        Controller.Release();
        return Task.Empty();
    }
}
