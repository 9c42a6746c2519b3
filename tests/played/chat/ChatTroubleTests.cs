using System;
using System.IO;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Tests.Home;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Chat;
using ONYR.UI.Scenes.Myroom.Chat.Const;
using Xunit;

namespace ONYR.Tests.Chat;

/// <summary>A player with a full group, and what can go wrong while it is read and written.</summary>
public sealed class ChatTroubleTests : IDisposable
{
    private readonly HomeGame game = new();

    public ChatTroubleTests()
    {
        game.World.WithSounds();
        game.Server.To("sociable");
        game.ComeHome();
        Do("tap object OpenChat", "tap text 夜ふかし組", "until text はなりません", "tap object ChatField");
    }

    private static ChatMessageList List => ComponentBase.FindObject<ChatMessageList>()!;

    private static string Typed => ComponentBase.FindObject<ChatInputController>()!.InputValue;

    public void Dispose() => game.Dispose();

    private void Do(params string[] commands) => Array.ForEach(commands, command => game.Do(command));

    [Fact]
    public void ALateAnswerOfAnotherRoomIsDropped()
    {
        var (chat, before) = (MyroomUI.Chat, List.LatestMessageId);
        game.World.Allow(Wire.FailedCall, "[ActionName:");
        game.Server.To("unreachable");
        Do("type 遅れて届く", "key enter", "until text リトライ");
        game.Server.To("reachable");

        // The player's room changes while the failed call waits behind its dialog.
        chat.OnClickBackButton();
        game.World.Until(() => !ChatTopHeaderController.Instance.IsBusy);
        ChatTopHeaderController.Instance.OnChangeTab(1);
        game.World.Until(() => ComponentBase.FindObject<ChatFriendSelectScrollItem>().Exists());
        ComponentBase.FindObject<ChatFriendSelectScrollItem>()!.OnClickFriend();
        game.World.Until(() => List.LatestMessageId == 1);
        var group = UserData.ChatRoomDataList.Single().chat_room_id;
        Do("tap text リトライ");
        game.World.Until(() => ChatLocalMessageManager.GetLatestChatMessageId(group, ChatRoomType.GROUP) > before);
        Do("wait 0.5");
        Assert.Equal(1, List.LatestMessageId);
    }

    [Fact]
    public void ATextOutlastsAFailedSend_IsSentOnce_AndADamagedCopyIsFetchedAnew()
    {
        var before = List.LatestMessageId;
        game.World.Allow(Wire.FailedCall, "[ActionName:");
        game.Server.To("unreachable");
        Do("type 消えないで", "key enter", "key enter", "until text リトライ");
        Assert.Equal("消えないで", Typed);

        File.WriteAllText(Directory.GetFiles(Folders.Current.Data, "chat_message_*").Single(), "{}");
        game.Server.To("reachable");
        Do("tap text リトライ", "wait 2", "reach text 消えないで");
        Assert.Equal(("", before + 1), (Typed, List.LatestMessageId));
        Assert.InRange(ComponentBase.FindObjects<ChatCellController>().Count, 1, ChatConst.INFINITE_SCROLL_CONTENT_NUM);
    }

    [Fact]
    public void ARestrictedPlayerIsToldAndLedOut()
    {
        game.Server.To("chat-restricted");
        Do("type こんにちは", "key enter", "tap text OK", "tap object OpenChat", "until text 制限されています", "wait 0.5", "key escape", "reach object OpenChat");
    }
}
