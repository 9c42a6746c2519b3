using System.Collections.Generic;
using System.Linq;
using System.Threading;
using Engine.Extensions;
using ONYR.Data.Const;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Server.Storage;
using ONYR.Tests.Home;
using ONYR.UI.Scenes.Myroom.Home;
using Xunit;
using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;

namespace ONYR.Tests.Failures;

/// <summary>
/// A trouble begins with one request on the way from the icon to the home. The player answers what is asked, and arrives.
/// </summary>
public sealed class InterruptedStartTests
{
    private const string Retry = "リトライ", Title = "タイトルへ", Update = "更新する";
    private const string AfterTutorial = "drn_battle_looped_light.cpk";

    /// <summary>The trouble lasts until the last of the answers; no further question may come.</summary>
    [Theory]
    [InlineData("unreachable", "/auth/signup", Retry)]
    // The call that meets it first belongs to an object that goes with the failed start.
    [InlineData("maintenance", "/auth/signin", Title)]
    [InlineData("maintenance", "/cpk/version", Title)]
    // The account signs in on another computer.
    [InlineData("signed-out", "/cpk/version", Title)]
    [InlineData("signed-out", "/user/get_user_data", Title)]
    // Before there is a title, retries have no limit.
    [InlineData("unreachable", "cpklist_startup.cpk", Retry, Retry, Retry, Retry)]
    [InlineData("unreachable", "cpklist_before_tutorial.cpk", Retry, Retry, Retry, Retry)]
    [InlineData("cut-downloads", "movie_op_03.cpk", Retry, Retry, Retry, Retry)]
    [InlineData("cut-downloads", "jingle_lose.cpk", Retry)]
    [InlineData("cut-downloads", "jingle_lose.cpk", Title)]
    [InlineData("cut-downloads", AfterTutorial, Retry)]
    [InlineData("cut-downloads", AfterTutorial, Title)]
    [InlineData("unreachable", "/deck/get_deck_list", Retry, Retry, Retry, Title)]
    // It comes in the middle of the change to the home.
    [InlineData("new-content", "/myroom/get_common_data", Update)]
    public void ThePlayerIsAskedOnceForEachFailure_AndComesHome(string trouble, string moment, params string[] answers)
    {
        using var game = new HomeGame(words: null);
        game.Server.To("no-tutorial");
        ComeHome(game, trouble, moment, answers);
    }

    /// <summary>Whoever has just given a name is on a way of their own, which fetches the rest.</summary>
    [Theory]
    [InlineData("cut-downloads", AfterTutorial, Retry)]
    [InlineData("cut-downloads", AfterTutorial, Title)]
    [InlineData("unreachable", "cpklist_after_tutorial.cpk", Retry)]
    [InlineData("cut-downloads", "/a01001001_1_", Retry)]
    [InlineData("cut-downloads", "/a01001001_1_", Title)]
    public void TheEndOfTheTutorialLeadsHomeToo(string trouble, string moment, params string[] answers)
    {
        using var game = new HomeGame();
        game.Server.With(store =>
        {
            foreach (var player in store.OwnersOf<Account>(0L))
                store.Save(new UserTutorialData
                {
                    tutorial_id = TutorialConst.INITIAL_TUTORIAL_ID,
                    progress_id = (int)TutorialConst.TutorialProgress.NAME_REGISTERD,
                    tutorial_play_flag = true,
                }, player, TutorialConst.INITIAL_TUTORIAL_ID);
            return 0;
        });
        ComeHome(game, trouble, moment, answers);
    }

    private static void ComeHome(HomeGame game, string trouble, string moment, string[] answers)
    {
        game.World.Allow(Wire.FailedCall, "[ActionName:", "メンテナンスが行われています", "ファイルに整合性エラー",
            "auto retry", "content download", "contents download");
        var hasBegun = 0;
        game.Server.Asked += path =>
        {
            if (path.Contains(moment) && Interlocked.Exchange(ref hasBegun, 1) == 0) game.Server.To(trouble);
        };
        var left = new Queue<string>(answers);
        for (var starts = 0; ;)
        {
            game.World.Until(() => IsAsking() || MayStart() || IsHome(), "a question, the title or the home", seconds: 40);
            if (IsHome()) break;
            if (IsAsking())
            {
                Assert.True(left.TryDequeue(out var answer), "One question too many: " + game.Do("show"));
                if (left.Count == 0) game.Server.To("open");
                game.Do("tap text " + answer);
                game.Do("until no text " + answer);
            }
            else
            {
                Assert.True(++starts <= 2, "The title leads nowhere: " + game.Do("show"));
                game.Do("tap object TapArea");
            }
        }
        Assert.Empty(left);
    }

    private static bool IsAsking() => new[] { Retry, Title, Update }.Any(answer => RemoteControl.CanTouch("text " + answer));
    private static bool MayStart() => RemoteControl.CanTouch("object TapArea");

    /// <summary>It greets with a guide, or with the day's gifts.</summary>
    private static bool IsHome() => NavigationHelper.CompareScreen<HomeTopScreen>()
        && (RemoteControl.CanTouch("text わかった") || RemoteControl.CanTouch("text 1日目"));
}
