/*
 * Plays the home as a player sees it: the menus and the back key, a new player's way to a name,
 * and an idle home's memory. xUnit creates the class anew for each test, so each has its own
 * client, server and folder, which Dispose removes. The tests call ComeHome themselves, because
 * they start from different steps of the tutorial.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.WebAPI;
using ONYR.Engine;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Home;
using Xunit;
using Progress = ONYR.Data.Const.TutorialConst.TutorialProgress;

namespace ONYR.Tests.Home;

/// <summary>What a player meets at home, with the real server behind it.</summary>
public sealed class HomeTests : IDisposable
{
    private readonly HomeGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void MenusAnswer_AndTheBackKeyClosesThemFirst()
    {
        game.ComeHome();
        game.Do("until text ガチャ");
        Assert.Contains(UserData.Player.Status!.rank.ToString(), game.Do("show"));

        game.Do("tap text 出陣");
        game.Do("until text 合戦場");
        // The second menu is opened while the first is still there, and has to take its place.
        game.Do("tap text 強化");
        game.Do("until text 武器工房");
        Assert.DoesNotContain("合戦場", game.Do("show"));
        Rest();
        game.Do("key escape");
        game.Do("until no text 武器工房");

        game.Do("tap text プレゼント");
        game.Do("reach text まとめて受け取る");
        Rest();
        game.Do("key escape");
        // Escape has closed the presents. With no window left, the next one asks whether to end
        // the game.
        game.Do("reach text メニュー");
        Rest();
        game.Do("key escape");
        game.Do("until text ゲームを終了しますか");
        game.Do("tap text 戻る");
        game.Do("until no text ゲームを終了しますか");

        // Waits until no screen is changing and then a second more, so that escape meets a settled
        // home and not a window on its way.
        void Rest()
        {
            game.World.Until(() => !NavigationHelper.IsTransition(), "the home to come to rest");
            game.Do("wait 1");
        }
    }

    [Fact]
    public void ANewPlayerIsAskedForANameUntilItIsOne_AndTheServerKeepsIt()
    {
        game.ComeHome(Progress.END_BATTLE_SCENARIO);
        game.World.WithSounds();
        game.Do("until text 立っていた。");
        game.Do("tap text スキップ");
        game.Do("until text ストーリーをスキップしますか？");
        game.Do("wait 0.5");
        game.Do("tap object Centre");
        game.Do("until text 名前を入力");
        // Skipping the story must also end its rain, which would otherwise go on under the
        // question for the name.
        game.Do("until no sound se_story_rain");
        // The field is still empty, so the first press has to bring the message about zero
        // characters.
        game.Do("tap text 決める");
        game.Do("until text " + TutorialConst.INPUT_NAME_VALUE_ZERO_TEXT);
        game.Do("tap object Centre");
        game.Do("until no text " + TutorialConst.INPUT_NAME_VALUE_ZERO_TEXT);

        // The field has the keyboard again.
        game.Do("wait 0.5");
        // A wide space and a piece of markup stand before the name. Just 朝霧 may be left of it, as
        // the comparison below demands.
        game.Do("type 　[b]朝霧");
        game.Do("tap text 決める");
        game.Do("tap text この名で行く");
        game.Do("tap text はい");
        game.Do("until text ガチャ");
        Assert.Equal("朝霧", UserData.Player.Status!.name);
        Assert.Contains("朝霧", game.Do("show"));
        Assert.True(UserData.IsEndInitialTutorial());
        // The name held by the client is thrown away, so the last comparison sees what the server
        // answers.
        UserData.Player.Status = null;
        game.World.Run(UserApiClient.GetUserData(answer => UserData.Player.Status = answer.user_data)!);
        Assert.Equal("朝霧", UserData.Player.Status!.name);
    }

    [Fact]
    public void AnIdleHomeAllocatesNothing()
    {
        game.ComeHome();
        game.Do("until text ガチャ");
        // Until everything has come to rest, and the code of each frame is compiled.
        game.World.Seconds(8);
        var least = long.MaxValue;
        // One second without allocation is enough, and ends the loop. If the first allocates 4096
        // bytes and the next 0, least goes from 4096 to 0 and the test passes after two. The
        // counter covers this thread alone.
        for (var second = 0; second < 8 && least > 0; second++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.World.Frames(60);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        // On a busy machine code is still compiled in one second or another.
        Assert.Equal(0, least);
    }
}
