/*
 * Writes the ranks and gains into the labels, and goes back a window on OK without deciding what
 * comes next.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>The two ranks, and a line for each limit that has grown.</summary>
public sealed class UserRankUpConfirmWindowController : ComponentBase
{
    public const string ADD_MAX_FRIEND_NUMBER_DEFAULT_TEXT = "フレンド枠上限が+{0}されました";
    public const string ADD_WEAPON_SLOT_DEFAULT_TEXT = "武器所持上限が+{0}されました";

    [Authored] private Label BeforeRankLabel { get; set; } = null!;
    [Authored] private Label AfterRankLabel { get; set; } = null!;
    [Authored] private Label GainsLabel { get; set; } = null!;

    public void Setup(int beforeRank, int afterRank, int addMaxFriendNumber, int addWeaponSlot)
    {
        (BeforeRankLabel.Text, AfterRankLabel.Text) = ($"{beforeRank}", $"{afterRank}");
        (string Text, int Amount)[] gains =
            [(ADD_MAX_FRIEND_NUMBER_DEFAULT_TEXT, addMaxFriendNumber), (ADD_WEAPON_SLOT_DEFAULT_TEXT, addWeaponSlot)];
        // Amounts of zero or less are dropped before joining, so they leave no blank line. Gains
        // of 2 and 0 give just the friend line with +2, and no gains give an empty label.
        GainsLabel.Text = string.Join('\n', gains.Where(gain => gain.Amount > 0).Select(gain => string.Format(gain.Text, gain.Amount)));
    }

    [Callable] public void OnClickOKButton() => NavigationHelper.GoBackWindow();
}
