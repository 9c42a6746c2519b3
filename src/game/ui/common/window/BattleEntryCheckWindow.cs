namespace ONYR.UI.Common.Window;

/// <summary>Tells that a raid is over which the player wanted to join, and leads on from there.</summary>
public sealed partial class BattleEntryCheckWindow
{
    /// <summary>Where the player goes from the notice.</summary>
    public enum TransitionDestination
    {
        /// <summary>Nowhere, or where the caller says.</summary>
        NONE = 0,
        BIG_BATTLE_MENU = 1,
    }

    public const string HELD_OUT_OF_PERIOD_TEXT = "こちらの合戦は期間外となりました。";
    public const string HELD_OUT_OF_PERIOD_RETUN_BATTLE_MENU_TOP_TEXT = HELD_OUT_OF_PERIOD_TEXT + "\n合戦場選択画面に戻ります。";

    /// <summary>The server's answer for which it is meant.</summary>
    public const long ENTRY_ROOM_ERROR = BigBattleMatchingApiClient.StageNotOpen;

    private Routine? notice;

    public static BattleEntryCheckWindow Instance => World.State<BattleEntryCheckWindow>();

    /// <param name="destination">Where the notice says that it goes.</param>
    /// <param name="parent">Where the notice is made; none stands for above everything.</param>
    /// <param name="onClose">Does something else instead.</param>
    public void Open(TransitionDestination destination, SceneObject? parent = null, Action? onClose = null)
    {
        var (text, leave) = destination == TransitionDestination.BIG_BATTLE_MENU
            ? (HELD_OUT_OF_PERIOD_RETUN_BATTLE_MENU_TOP_TEXT, (Action?)OnGoToBigBattleMenuTop)
            : (HELD_OUT_OF_PERIOD_TEXT, null);
        Release();
        notice = CommonUI.Instance.StartRoutine(Dialogs.TellAsync(text, parent: parent, read: onClose ?? leave));
    }

    /// <summary>Takes a notice away that is still there.</summary>
    public void Release() => notice?.Stop();

    /// <summary>To where raids are chosen, from wherever the player is. The way there leads through the home.</summary>
    public void OnGoToBigBattleMenuTop() => BigBattleMenuTopScreen.Open();
}
