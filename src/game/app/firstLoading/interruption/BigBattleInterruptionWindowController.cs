/*
 * Keeps the window's parameter from setup on, since both buttons need it: returning invokes its
 * callback, and retiring passes it whole to the confirm window, which can reopen this one with it.
 */
using static ONYR.Config.ImageResourceSetting.BigBattle;

namespace ONYR.UI.FirstLoading;

/// <summary>Shows which raid was interrupted, and answers the window's two buttons.</summary>
public sealed class BigBattleInterruptionWindowController : ComponentBase
{
    private BigBattleInterruptionWindowParameter windowParam = null!;

    [Authored] private TextureLoader BannerTextureLoader { get; set; } = null!;

    /// <summary>
    /// Being no iterator, this stores the parameter at the call itself, before the returned banner
    /// load runs.
    /// </summary>
    public IEnumerator SetupAsync(BigBattleInterruptionWindowParameter parameter)
    {
        windowParam = parameter;
        return BannerTextureLoader.LoadAsync(BigBattleAreaSelect.BannerTextureName(parameter.apiResponseData.big_battle_stage_id));
    }

    public void Release() => BannerTextureLoader.Release();

    [Callable]
    public void OnClickReturnButton()
    {
        // Closing is requested before the callback starts the way back into the raid.
        NavigationHelper.GoBackWindow();
        windowParam.onClickReturnButton?.Invoke();
    }

    [Callable]
    public void OnClickRetireButton() => NavigationHelper.ChangeWindow<BigBattleInterruptionRetireConfirmWindow>(
        toParameter: new BigBattleInterruptionRetireConfirmWindowParameter { interruptionWindowParam = windowParam });
}
