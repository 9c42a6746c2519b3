using System;
using System.Linq;
using ONYR.Server;
using ONYR.Tests;
using ONYR.Tests.Home;
using ONYR.UI.Scenes.Myroom.Chat;

namespace ONYR.Bench;

/// <summary>A room with as many messages as are kept, opened for the first time and scrolled to its start. Nothing is drawn.</summary>
internal static class ChatBench
{
    public static void Run(Bench bench)
    {
        using var game = new HomeGame();
        game.World.WithSounds();
        game.Server.To("sociable");
        game.ComeHome();
        var scenes = game.World.World.Scenes;

        // A room of one message comes first, so that the runtime's compiler isn't measured.
        string[] way = ["tap object OpenChat", "tap object FriendTab", "tap object FriendRow", "tap object ChatBack",
            "tap object GroupTab", "wait 1"];
        foreach (var command in way) game.Do(command);
        bench.Took("the longest frame of opening a full chat room", 1000.0 / 60, Longest(60, frame =>
        {
            if (frame == 0) scenes.Find<ChatGroupSelectScrollItem>().Single().OnClickGroup();
        }));

        var view = scenes.Find<ChatMessageList>().Single().GetComponentsInChildren<Engine.ScrollView>().Single();
        bench.Took("the longest frame of scrolling through it in 5 s", 1000.0 / 60,
            Longest(300, frame => view.Position = new(0, 1 - frame / 299f)));
        // The latest of the 200 messages has the index 0.
        bench.Counts("its first message is not reached", scenes.Find<ChatCellController>().Exists(cell => cell.SortIndex == 199) ? 0 : 1);
        bench.Allocates("a frame of an open chat room", () => game.World.Frames(), repeats: 30);

        double Longest(int frames, Action<int> work) => Enumerable.Range(0, frames).Max(frame =>
        {
            var before = ThreadTime.Milliseconds;
            work(frame);
            game.World.Frames();
            return ThreadTime.Milliseconds - before;
        });
    }
}
