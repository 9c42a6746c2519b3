using ONYR.UI.Scenes.Myroom.LoginBonus.Const;

namespace ONYR.UI.Scenes.Myroom.LoginBonus;

/// <summary>Travels from one bonus's window to the next.</summary>
public sealed class LoginBonusWindowParameter : WindowParameterBase
{
    public LoginBonusWindowParameter() => disableBackKey = false;

    /// <summary>The bonuses that are still to show, the next one first. All windows share the one list.</summary>
    public List<MasterLoginBonusData> dispLoginBonusList { get; set; } = [];
    public LoginBonusConst.CutInState cutInPlayState { get; set; }

    /// <summary>The window that passes the parameter on.</summary>
    public WindowBase? dispWindow { get; set; }

    /// <summary>Called once, when the last window closes.</summary>
    public Action? onFinish { get; set; }

    /// <summary>The bonuses that the server has granted today, in the order in which they are shown.</summary>
    public static List<MasterLoginBonusData> Granted() =>
    [
        .. (MasterData.LoginBonusDataList ?? [])
            .Where(row =>
                UserData.GetHomeDataResponseData?.login_bonus_list?.Any(each => each.login_bonus_id == row.login_bonus_id) == true)
            .OrderBy(row => row.sort_order),
    ];
}
