/*
 * Shows another player's profile in a window, from the first fetch to the report on closing. Setup
 * hides the content and starts Fill, which gets the player from the server, builds local records
 * and shows them. The friend buttons start Request or EndFriendship, whose answers change
 * currentFriendStatus and mark it as changed. The chat box changes only a local flag, which Report
 * sends from CreateCloseTask if it differs from the fetched one. The opener hears of opening,
 * closing and changes through the callbacks in the parameter.
 */
using FriendStatus = ONYR.UI.Scenes.Myroom.OtherPlayerInformationWindow.FriendStatus;
using Result = ONYR.UI.Common.Base.CommonWindow.ButtonActionResult;

namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// Fills another player's profile, asks for or ends the friendship, and sends a changed chat block when the window closes.
/// </summary>
public sealed class OtherPlayerInformationWindowController : ProfileCard
{
    public const string REQUEST_BUTTON_LABEL_ACTIVE_SPRITE_NAME = "btntxt_friendrequest2";
    public const string REQUEST_BUTTON_LABEL_INACTIVE_SPRITE_NAME = "btntxt_friendrequest2_g";
    public const string REQUEST_BUTTON_ACTIVE_SPRITE_NAME = "btnbase1_l_rd", REQUEST_BUTTON_INACTIVE_SPRITE_NAME = "btnbase1_l_g";

    /// <summary>Stands for the id of the other's weapon, which the server doesn't tell.</summary>
    public const int DUMMY_USER_WEAPON_ID = 1;

    private readonly CommonWindowHelper confirmDialog = new();
    private OtherPlayerInformationWindowParameter parameter = new();
    /// <summary>
    /// One slot for the handler of the dialog opened last. Opening another dialog replaces it, even
    /// with null, so an old handler can't answer a new question.
    /// </summary>
    private Action<Result>? onAnswer;
    /// <summary>
    /// Null until Fill has succeeded, which Report and WeaponDetail take to mean that there is
    /// nothing to send or show.
    /// </summary>
    private UserLiteData? userData;
    private UserWeaponData? userWeapon;
    private FriendStatus currentFriendStatus;
    /// <summary>
    /// isChatBlock is what the box shows, while userData.chat_block_flag stays what the server
    /// told; Report compares the two. isFriendStatusChanged is set by Become and cleared by Setup.
    /// </summary>
    private bool isChatBlock, isFriendStatusChanged;

    /// <summary>All that tells of the player; hidden while nothing is known.</summary>
    [Authored] private SceneObject Card { get; set; } = null!;
    [Authored] private SceneObject FriendGroupObject { get; set; } = null!;
    [Authored] private SceneObject OtherPlayerGroupObject { get; set; } = null!;
    [Authored] private UICheckBox ChatBlockCheckBox { get; set; } = null!;
    [Authored] private Sprite RequestButtonLabelSprite { get; set; } = null!;
    [Authored] private Button RequestButton { get; set; } = null!;

    /// <summary>
    /// The detail window gets an owner put together from the few values known here, with this one
    /// weapon as the whole list.
    /// </summary>
    protected override WeaponDetailWindowParameter? WeaponDetail => userData is null || userWeapon is null ? null : new()
    {
        userWeapon = userWeapon,
        ownerPlayer = new()
        {
            Status = new() { name = userData.name, user_id = userData.user_id, rank = userData.rank },
            WeaponDataList = [userWeapon],
        },
        option = WeaponDetailWindowOption.CreateOtherPlayerInformationPreset(),
    };

    /// <summary>
    /// The task ends when Fill does, also when the fetch fails and the window stays empty.
    /// </summary>
    public Task Setup(OtherPlayerInformationWindowParameter parameter)
    {
        (this.parameter, userData, userWeapon, isFriendStatusChanged) = (parameter, null, null, false);
        // Hidden before the fetch, so that a player shown earlier isn't seen while the new one
        // loads.
        foreach (var part in (SceneObject[])[Card, FriendGroupObject, OtherPlayerGroupObject]) part.SetActive(false);
        return new(Fill());
    }

    public override void Release()
    {
        base.Release();
        confirmDialog.Release();
    }

    /// <summary>
    /// The opener gets false once Report is through. It gets true only from a successful Fill, so
    /// false can come without a true before it.
    /// </summary>
    public Task CreateCloseTask() => new Task(Report()).OnEnd(() => parameter.OnWindowActive?.Invoke(false));

    [Callable] public void OnClickBackButton() => NavigationHelper.GoBackWindow();
    [Callable] public void OnClickChatBlockBox() => isChatBlock = ChatBlockCheckBox.CheckStatus;
    [Callable] public void OnclickRequestFriendButton() => StartRoutine(Request());

    [Callable]
    public void OnClickReleaseFriendButton() =>
        OpenConfirmDialog(DialogType.YES_NO, FriendConst.RELEASE_TITLE, FriendConst.RELEASE_QUESTION, result =>
        {
            // TWO comes only from OnConfirmYes; with any other answer the friendship stays.
            if (result == Result.TWO) StartRoutine(EndFriendship());
        });

    public void OpenConfirmDialog(DialogType dialogType, string title, string body, Action<Result>? onSelectConfirm)
    {
        onAnswer = onSelectConfirm;
        StartRoutine(confirmDialog.ConfirmAsync(dialogType, title, body, OnConfirmOk, OnConfirmNo, OnConfirmYes));
    }

    /// <summary>
    /// Ok and no both answer ONE, so a handler for a yes-or-no question has to test for TWO.
    /// </summary>
    public void OnConfirmOk() => onAnswer?.Invoke(Result.ONE);
    public void OnConfirmNo() => onAnswer?.Invoke(Result.ONE);
    public void OnConfirmYes() => onAnswer?.Invoke(Result.TWO);

    private IEnumerator Fill()
    {
        var call = UserApiClient.GetOtherUserData(new() { user_id = parameter.UserId });
        yield return call;
        // Leaves the card hidden and userData null, so that OnWindowActive(true) isn't called and
        // closing sends nothing.
        if (!call.Succeeded || call.Response.user_data is not { } other) yield break;
        // The dialog's window is made before the card appears, so it is there when the buttons can
        // first be pressed.
        yield return confirmDialog.CreateSystemWindow(SceneObject);

        (userData, currentFriendStatus) = (new(other), (FriendStatus)other.friend_status);
        Card.SetActive(true);
        PlayerStatus.Setup(userData, PlayerStatusDisplay.LoginDisplayType.NORMAL);
        UnitDataStatusDisplay.Setup(MasterData.Unit[userData.unit_id]);
        MainTypeValueLabel.Text = TypeName(other.main_battle_type_id);
        // Without a weapon userWeapon stays null, and holding the icon opens no detail window.
        if (other.weapon_data is { } weapon) ShowWeapon(userWeapon = RecordOf(weapon));
        ShowFriendStatus();
        ResetChatBlock();
        parameter.OnWindowActive?.Invoke(true);
    }

    /// <summary>
    /// Abilities that the master data doesn't know are dropped, and a missing list becomes an empty
    /// one. If ids 3 and 9 arrive and only 3 is known, the record holds just 3.
    /// </summary>
    private static UserWeaponData RecordOf(OtherUserPlayerStatus.WeaponData weapon) =>
        UserWeaponData.Create(DUMMY_USER_WEAPON_ID, weapon.weapon_id, weapon.level, weapon.forging_level, weapon.limit_break_level,
        [
            .. (weapon.ability_list ?? []).Where(ability => MasterData.Ability.ContainsKey(ability.ability_id)).Select(known =>
                new UserWeaponAbilityData { ability_id = known.ability_id, slot_number = known.slot_number, main_flag = known.main_flag }),
        ]);

    private void ShowFriendStatus()
    {
        // REQUESTED alone blocks asking. It leaves the request button in view, but grey and
        // disabled; FRIEND hides it together with its group.
        var (isFriend, canAsk) = (currentFriendStatus == FriendStatus.FRIEND, currentFriendStatus != FriendStatus.REQUESTED);
        var isOneself = userData!.user_id == UserData.Player.Status!.user_id;
        FriendGroupObject.SetActive(isFriend);
        // On the player's own profile this group stays hidden, so nobody can ask themselves.
        OtherPlayerGroupObject.SetActive(!isFriend && !isOneself);
        RequestButtonLabelSprite.SpriteName = canAsk ? REQUEST_BUTTON_LABEL_ACTIVE_SPRITE_NAME : REQUEST_BUTTON_LABEL_INACTIVE_SPRITE_NAME;
        RequestButton.NormalSprite = canAsk ? REQUEST_BUTTON_ACTIVE_SPRITE_NAME : REQUEST_BUTTON_INACTIVE_SPRITE_NAME;
        RequestButton.Enabled = canAsk;
    }

    /// <summary>
    /// Sets the flag and the box together to the fetched value. Report then finds no difference, so
    /// a tick not yet sent is dropped.
    /// </summary>
    private void ResetChatBlock() => ChatBlockCheckBox.SetCheckStatus(isChatBlock = userData!.chat_block_flag, isNotify: false);

    private IEnumerator Request()
    {
        var call = FriendApiClient.RequestFriend(new() { request_user_id = userData!.user_id });
        // The block covers only the wait and is lifted before a dialog opens, which needs input
        // itself.
        using (CommonUI.BlockInput()) yield return call;
        if (!call.Succeeded) yield break;

        var answer = (RequestFriendApiResponseStatus)call.Response.result_status;
        // Who was a friend already finds the buttons for friends when the window opens again.
        var isShown = answer is RequestFriendApiResponseStatus.OK or RequestFriendApiResponseStatus.BECAME_FRIEND;
        // OK becomes REQUESTED, while BECAME_FRIEND and ALREADY_FRIEND_OR_OPPONENT_REQUESTED
        // become FRIEND. Any other answer leaves the status alone and at most shows a text.
        if (isShown || answer == RequestFriendApiResponseStatus.ALREADY_FRIEND_OR_OPPONENT_REQUESTED)
            Become(answer == RequestFriendApiResponseStatus.OK ? FriendStatus.REQUESTED : FriendStatus.FRIEND);
        // The buttons are redrawn when the dialog is answered, not while it is open.
        if (FriendConst.TextOf(answer) is { } text) OpenConfirmDialog(DialogType.OK, "", text, isShown ? _ => ShowFriendStatus() : null);
        // The other had asked first, and no longer waits.
        if (answer == RequestFriendApiResponseStatus.BECAME_FRIEND && MyroomUI.Validation())
            yield return MyroomUI.Instance.SetupMyroomCommonUIAsync(isForceApiCall: true, null);
    }

    private IEnumerator EndFriendship()
    {
        var call = FriendApiClient.ReleaseFriend(new() { release_user_id = userData!.user_id });
        using (CommonUI.BlockInput()) yield return call;
        if (!call.Succeeded) yield break;

        // Noted before the dialog opens, so that the change is reported even if the window closes
        // without an answer.
        Become(FriendStatus.UNRELATED);
        OpenConfirmDialog(DialogType.OK, "", FriendConst.RELEASED, _ =>
        {
            ShowFriendStatus();
            ResetChatBlock();
        });
    }

    private void Become(FriendStatus status) => (currentFriendStatus, isFriendStatusChanged) = (status, true);

    private IEnumerator Report()
    {
        if (userData is null) yield break;
        var isChatBlockChanged = false;
        // If the server said false, a ticked box is sent; ticked and cleared again it equals the
        // fetched value, and no call is made.
        if (isChatBlock != userData.chat_block_flag)
        {
            var call = ChatApiClient.SetChatBlockUser(new() { user_id = userData.user_id, chat_block_flag = isChatBlock });
            yield return call;
            // A failed call doesn't count as a change. The opener is then called only if the
            // friendship changed.
            isChatBlockChanged = call.Succeeded;
        }
        if (isChatBlockChanged || isFriendStatusChanged)
            parameter.OnUpdateFriendStatus?.Invoke(isChatBlockChanged, isFriendStatusChanged, currentFriendStatus, userData.user_id);
    }
}
