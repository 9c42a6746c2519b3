/*
 * Passes the bonus goods from whoever opens the window to its controller, which fills it on
 * opening and clears it on closing. A parameter of another type arrives there as null, and nothing
 * is filled in.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

public sealed class GachaResultBonusWindowParameter : WindowParameterBase
{
    public int GachaSettingId { get; set; }
    public ExecuteGachaResponseData.ReceiveBonusData[] bonusDataArray { get; set; } = [];
}

/// <summary>Tells what came with a draw.</summary>
public sealed class GachaResultBonusWindow : WindowBase
{
    [Authored] private GachaResultBonusWindowController WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        WindowCtrl.Setup(parameter as GachaResultBonusWindowParameter);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        return null;
    }
}
