/*
 * Fetches the menu's data and keeps what MenuTopWindow later passes on to other screens. The badge
 * reply switches the marks at once, while the transfer reply is only stored. The properties hold
 * 0, false and an empty string until the matching reply has arrived, so a reader has to wait for
 * the call first.
 */
using ONYR.Data.WebAPI.Transmigration;

namespace ONYR.UI.Scenes.Myroom.MenuTop;

/// <summary>What the menu asks the server: its marks, and how the data transfer stands.</summary>
public sealed class MenuTopController : Component
{
    /// <summary>Badges on the buttons.</summary>
    [Authored] private SceneObject FriendRequestBatch { get; set; } = null!;
    [Authored] private SceneObject DictionaryUnreadBatch { get; set; } = null!;

    public int AcceptUserNumber { get; private set; }
    public bool IsPasswordSetted { get; private set; }
    public string TransmigrationID { get; private set; } = "";

    public Task SetupBadgeAsync() => new(MenuApiClient.GetMenuTopData(answer =>
    {
        AcceptUserNumber = answer.friend_request_number;
        SwitchDictionaryUnreadBatchDisplay(answer.dictionary_notice_flag);
        SwitchFriendRequestBatchDisplay(AcceptUserNumber > 0);
        // Friend requests alone mark the menu button; the dictionary's flag shows only on its own
        // badge.
        MyroomUI.Instance.SetActiveMenuButtonBadge(AcceptUserNumber > 0);
    }));

    /// <summary>
    /// A missing id becomes an empty string, so TransmigrationID is not null after a reply either.
    /// </summary>
    public ApiCall GetTransmigrationMenuRequest() => TransmigrationApiClient.GetTransmigrationMenu(answer =>
        (IsPasswordSetted, TransmigrationID) = (answer.is_password_setted, answer.transmigration_id ?? ""));

    public void SwitchDictionaryUnreadBatchDisplay(bool isDisplay) => DictionaryUnreadBatch.SetActive(isDisplay);
    public void SwitchFriendRequestBatchDisplay(bool isDisplay) => FriendRequestBatch.SetActive(isDisplay);
}
