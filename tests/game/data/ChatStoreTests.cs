/*
 * Checks the chat messages and stamp history kept on the device, using real files in a temporary
 * folder. Most tests set the limits, pass batches through Merge and look at the ids that come
 * back. GetLatestChatMessageId then tells how far a room is stored, which shows whether a batch
 * really reached the disk.
 */
using System;
using System.IO;
using System.Linq;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Scenes.Myroom.Chat;
using ONYR.UI.Scenes.Myroom.Chat.Const;
using Xunit;
using static ONYR.Data.DataCache.ChatLocalMessageManager;

namespace ONYR.Tests;

/// <summary>What the device keeps of chats.</summary>
public sealed class ChatStoreTests : IDisposable
{
    private const ChatRoomType Group = ChatRoomType.GROUP;

    /// <summary>
    /// Fields are initialised in the order written, so the world stands before the data folder is
    /// pointed at a directory of this test's own.
    /// </summary>
    private readonly HeadlessWorld world = new();
    private readonly string folder = Folders.Current.Data = Directory.CreateTempSubdirectory("onyr-chat-").FullName;

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// With most at 0 no line goes for being one too many. The constants are static, so each test
    /// that depends on them sets its own limits first.
    /// </summary>
    private static void Limits(int most = 0, int days = 0, int length = 60) =>
        OnyrConst.Setup(
            new() { chat = new() { message_value = new() { retention_max = most, retention_period = days, message_max = length } } });

    /// <summary>A message of a player, or of the game itself, which has the id 0.</summary>
    private static UserChatMessageData Line(int id, int from = 7, int daysAgo = 0, string text = "") => new()
    {
        chat_message_id = id,
        user_id = from,
        chat_message_text = text,
        send_time = DateTimeHelper.ToStringFull(Clock.Now.AddDays(-daysAgo)),
    };

    /// <summary>
    /// Player 13 is passed along as the one whose lines are left out. The result is read as soon as
    /// the call returns, so the callback has to run within it; null means that it delivered
    /// nothing.
    /// </summary>
    private static UserChatMessageData[]? Merge(int room, params UserChatMessageData[] lines)
    {
        UserChatMessageData[]? all = null;
        UpdateLocalMessage(room, Group, lines, [new() { user_id = 13 }], (_, stored) => all = stored);
        return all;
    }

    private static string Ids(UserChatMessageData[]? lines) => string.Join(' ', lines!.Select(line => line.chat_message_id));

    [Fact]
    public void ABatchIsMaskedFilteredAndSorted_AndTheStoredCopyWins()
    {
        Limits();
        // The empty word must mask nothing. The other one occurs twice in the stored line, and
        // each of its characters becomes a star, which gives four.
        UserData.NGWords = ["", "ばか"];
        Merge(1, Line(2, text: "ばかばかしい"));
        var all = Merge(1, Line(4), Line(3, from: 13), Line(2, text: "別の文"), Line(1));
        Assert.Equal(("1 2 4", "****しい"), (Ids(all), all![1].chat_message_text));
        Assert.Equal((4, 0), (GetLatestChatMessageId(1, Group), GetLatestChatMessageId(1, ChatRoomType.FRIEND)));
    }

    /// <summary>A host could send lines and words without end, and each word is looked for in each line.</summary>
    [Fact]
    public void OfALongLineAndAListOfCountlessWordsOnlyTheBeginningCounts()
    {
        Limits();
        // The last word would mask the whole line, but it stands behind 100,000 others and is not
        // reached. The line itself is cut from a million characters to 1000.
        UserData.NGWords = [.. Enumerable.Repeat("ない", 100_000), "長"];
        Assert.Equal(new('長', 1000), Merge(1, Line(1, text: new('長', 1_000_000)))![0].chat_message_text);
    }

    [Fact]
    public void TheOldestGoWhenThereAreTooManyOrTheyAreTooOld()
    {
        Limits(most: 3);
        // Lines of the game (id 0) neither count nor go: 1 and 3 stay, and of the players' five
        // lines the last three remain.
        Assert.Equal("1 3 5 6 7", Ids(Merge(1, Line(1, from: 0), Line(2), Line(3, from: 0), Line(4), Line(5), Line(6), Line(7))));
        Limits(days: 7);
        // The line of eight days is still shown by the merge that brings it and is gone at the
        // next one. Exactly seven days is not too old.
        Assert.Equal("1 2", Ids(Merge(2, Line(1, daysAgo: 8), Line(2, daysAgo: 7))));
        Assert.Equal("2", Ids(Merge(2)));
        Assert.Equal("", Ids(Merge(3, Line(1, from: 13))));
    }

    /// <summary>
    /// Each damage is valid JSON of the wrong content. A broken message file costs its own room, so
    /// room 2 keeps its 5; a broken chat_data file sets both rooms back to 0.
    /// </summary>
    [Theory]
    [InlineData("chat_message_1_1.bytes", "{}", 5)]
    [InlineData("chat_message_1_1.bytes", """{"messageList":[null]}""", 5)]
    [InlineData("chat_data.bytes", "{}", 0)]
    public void ADamagedFileIsDropped_AndTheRoomStartsAfresh(string file, string damage, int latestOfOtherRoom)
    {
        Limits();
        Merge(1, Line(1));
        Merge(2, Line(5));
        File.WriteAllText(Path.Combine(folder, file), damage);
        Assert.Null(Merge(1, Line(2)));
        Assert.Equal((0, latestOfOtherRoom), (GetLatestChatMessageId(1, Group), GetLatestChatMessageId(2, Group)));
        Assert.Equal("1 2", Ids(Merge(1, Line(1), Line(2))));
    }

    [Fact]
    public void WhatTheDiskDoesNotTakeIsShown_AndAskedForAgain()
    {
        Limits();
        Merge(1, Line(1));
        Directory.CreateDirectory(Path.Combine(folder, "chat_message_1_1.bytes.new"));
        Assert.Equal(("1 2", 1), (Ids(Merge(1, Line(2))), GetLatestChatMessageId(1, Group)));
    }

    [Fact]
    public void TheHistoryHoldsNineStamps_TheLatestFirst()
    {
        Assert.Null(StampLocalHistoryManager.GetLatestHistory(StampType.CHAT));
        // After ten stamps the first has dropped out. Using 4 again moves it to the front without
        // a second entry, so the count stays nine.
        foreach (var id in Enumerable.Range(1, 10).Append(4)) StampLocalHistoryManager.UpdateHistory(id, StampType.CHAT);
        Assert.Equal([4, 10, 9, 8, 7, 6, 5, 3, 2], StampLocalHistoryManager.GetLatestHistory(StampType.CHAT)!);
    }

    /// <summary>
    /// The text has ten letters and three breaks, so a limit of 10 leaves it whole. At 4 the cut
    /// falls after "cd", and the break behind it goes too.
    /// </summary>
    [Theory]
    [InlineData(10, "ab\ncd\nefgh\nij")]
    [InlineData(4, "ab\ncd")]
    public void LineBreaksDoNotCountWhenATextIsCut(int most, string shown)
    {
        Limits(length: most);
        Assert.Equal(shown, ChatStaticFunction.CutOverflowMessage("ab\ncd\nefgh\nij"));
    }
}
