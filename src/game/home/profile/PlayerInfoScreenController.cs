/*
 * Shows the player's own profile and handles its changes. Setup must come first, as Status and the
 * buttons work on the parameter it stores. A chosen battle type goes through
 * OnMainTypeSettingValueChange to SendType, which writes the answer into the cached status and
 * redraws. Name and comment are edited in windows of their own, which report back to
 * OnCompleteNameChange.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// The numbers serve both as places in the popup's list and as the ids sent to the server, so they
/// can't be changed on one side alone.
/// </summary>
public enum MainBattleType { AUTO = 0, ATTACKER = 1, SUPPORTER = 2 }

/// <summary>Fills the player's own profile, and lets the name, the comment and the battle type be changed.</summary>
public sealed class PlayerInfoScreenController : ProfileCard
{
    private const string AutoText = "自動", BannedWordText = "使用できないワードが含まれています";

    private PlayerInfoScreenParameter screenParameter = new();

    [Authored] private PopupList MainTypePopupList { get; set; } = null!;
    [Authored] private SceneObject FavoriteIconObject { get; set; } = null!;
    [Authored] private Colour NameChangeErrorTextColor { get; set; } = MyroomConst.Label.COLOR_RED;

    /// <summary>
    /// Passes OnUpdateFavoriteState along, so that the icon here can follow a lock changed in the
    /// detail window.
    /// </summary>
    protected override WeaponDetailWindowParameter? WeaponDetail => screenParameter.userWeapon is null ? null : new()
    {
        userWeapon = screenParameter.userWeapon,
        ownerPlayer = screenParameter.ownerPlayer,
        option = WeaponDetailWindowOption.CreatePlayerInformationPreset(OnUpdateFavoriteState),
    };

    private UserPlayerStatus Status => screenParameter.ownerPlayer.Status!;

    public void Setup(PlayerInfoScreenParameter parameter)
    {
        screenParameter = parameter;
        PlayerStatus.Setup(parameter.ownerPlayer, PlayerStatusDisplay.LoginDisplayType.ELAPSED_TIME);
        // An item's place is the number that the server knows it by.
        MainTypePopupList.Items = [AutoText, .. Enumerable.Range(1, MasterData.BattleType.Count).Select(TypeName)];
        MainTypePopupList.Font = MainTypeValueLabel.Font;
        if (parameter.userDeck is { } deck) UnitDataStatusDisplay.Setup(deck.main_user_unit_id, parameter.ownerPlayer, isSelect: true);
        if (parameter.userWeapon is { } weapon) ShowWeapon(weapon);
        // Also hides the icon when there is no weapon, since the pattern is then false.
        OnUpdateFavoriteState(parameter.userWeapon is { favorite_flag: true });
        ShowType();
    }

    public void Clear() => MainTypePopupList.Clear();
    public void OnUpdateFavoriteState(bool isFavorite) => FavoriteIconObject.SetActive(isFavorite);

    [Callable] public void OnClickMainTypeSettingButton() => MainTypePopupList.Show();

    [Callable]
    public void OnMainTypeSettingValueChange()
    {
        // IndexOf gives -1 for a text that isn't in the list. IsDefined turns that away, and also
        // a place above 2, so a fourth item at place 3 would send nothing.
        var type = (MainBattleType)MainTypePopupList.Items.IndexOf(MainTypePopupList.Value);
        if (!Enum.IsDefined(type)) return;
        OnyrSystemSEPlayer.Play(SystemSEKind.OK_01);
        StartRoutine(SendType(type));
    }

    [Callable]
    public void OnClickNameChangeButton() => NavigationHelper.GoToWindow<NameChangeWindow>(
        new NameChangeWindowParameter { onUpdateName = OnCompleteNameChange, disableBackKey = false });

    [Callable]
    public void OnClickCommentChangeButton() => NavigationHelper.GoToWindow<CommentChangeWindow>(
        new CommentChangeWindowParameter { onUpdateComment = OnCompleteNameChange, disableBackKey = false });

    /// <summary>Called by both windows when they have closed.</summary>
    public void OnCompleteNameChange(bool isContainsNGWord)
    {
        // False means the text was changed, so the display is set up again from the cached player.
        if (isContainsNGWord) StartRoutine(Dialogs.TellAsync(BannedWordText, parent: SceneObject, colour: NameChangeErrorTextColor));
        else PlayerStatus.Setup(screenParameter.ownerPlayer, PlayerStatusDisplay.LoginDisplayType.ELAPSED_TIME);
    }

    private IEnumerator SendType(MainBattleType type)
    {
        // The id is the one the server answers with, while the automatic flag comes from the
        // choice. AUTO sends 0, yet the status can then hold the id of a real type.
        var call = MenuApiClient.SetMainBattleTypeId(new() { main_battle_type_id = (int)type }, answer =>
            (Status.main_battle_type_id, Status.auto_battle_type_flag) = (answer.main_battle_type_id, type == MainBattleType.AUTO));
        using (CommonUI.BlockInput()) yield return call;
        // Runs after a failed call too, which puts the popup back to the type still stored.
        ShowType();
    }

    private void ShowType()
    {
        // With the automatic flag set, the popup shows just 自動, while the label shows the stored
        // type followed by (自動). The popup is set silently, so that showing a value isn't taken
        // for a choice.
        MainTypePopupList.SetSilently(Status.auto_battle_type_flag ? AutoText : TypeName(Status.main_battle_type_id));
        MainTypeValueLabel.Text = TypeName(Status.main_battle_type_id) + (Status.auto_battle_type_flag ? $"({AutoText})" : "");
    }
}
