global using ONYR.Data.WebAPI.Chat;
global using ONYR.Data.WebAPI.Chat.Request;
global using ONYR.Data.WebAPI.Chat.Response;
global using ONYR.UI.Scenes.Myroom.Chat;
global using ONYR.UI.Scenes.Myroom.Chat.Const;
// Whether the chat block has changed, whether the friendship has, how it stands, and with whom.
global using FriendStatusChange = System.Action<bool, bool, ONYR.UI.Scenes.Myroom.OtherPlayerInformationWindow.FriendStatus, int>;
