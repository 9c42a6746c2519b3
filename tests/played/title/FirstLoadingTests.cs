/*
 * Runs the game from its start against a local test server and checks which requests it makes,
 * which server address it picks and how long the opening notice stays. Each test makes its own
 * HomeGame, may switch the server to a named state with To, and then leads the game by text
 * commands. The state has to be set before the commands that depend on it.
 */
using System.Collections.Concurrent;
using System.Linq;
using ONYR.Common;
using ONYR.Config;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Server;
using ONYR.Tests.Home;
using Xunit;

namespace ONYR.Tests.Title;

/// <summary>What the game asks of its servers between the icon and the home.</summary>
public sealed class FirstLoadingTests
{
    [Fact]
    public void APlayerPastTheTutorialGetsAllContentAndAllBelongings_WithoutTermsOrFilm()
    {
        using var game = new HomeGame(words: null);
        var asked = new ConcurrentQueue<string>();
        // The queue keeps the order of arrival, even when requests come in on other threads.
        game.Server.Asked += asked.Enqueue;
        game.Server.To("no-tutorial");
        game.Do("tap object TapArea");
        game.Do("until text 旅人");
        var calls = asked.Where(path => !path.StartsWith("/static")).Select(path => path.Split('/')[^1]).ToList();
        // The three names without a fixed place are dropped before the first 13 are taken, so they
        // cannot shift the sequence.
        Assert.Equal(
            "signup signin create_user get_const_data get_tutorial_list get_ngword_list get_user_data get_user_unit_list "
            + "get_user_weapon_list get_deck_list get_material_item_list get_friend_list check_join_room",
            string.Join(' ', calls.Where(call => call is not ("" or "version" or "set_device_token")).Take(13)));
        // Nothing waits for this one, so that it has no fixed place.
        Assert.Contains("set_device_token", calls);
        // Searches the full paths, because calls lacks those under /static.
        Assert.Contains(asked, path => path.EndsWith("cpklist_after_tutorial.cpk"));
        Assert.False(UserData.IsMoviePlayed);
        Assert.False(SystemInitializer.HasCreateUserFlag());
        Assert.NotEmpty(UserData.Player.InitialWeaponDataList!);
    }

    [Theory]
    [InlineData("open", false)]
    [InlineData("in-review", true)]
    public void AVersionUnderReviewTalksToServersOfItsOwn(string state, bool isReviewed)
    {
        using var game = new HomeGame(words: null);
        game.Server.To(state);
        // Both names reach the same server, so the game runs either way and the address alone
        // shows the choice.
        var otherName = game.Server.Address.Replace("127.0.0.1", "localhost");
        Setting.Set("ONYR_REVIEW_GAME_SERVER_URL", otherName);
        game.Do("until text お買いものの前に");
        Assert.Equal(isReviewed ? otherName : game.Server.Address, ServerContext.ApiServerUrl);
    }

    [Fact]
    public void TheNoticeStaysTwoSeconds_WhateverThePlayerDoes()
    {
        using var game = new HomeGame(words: "お買いものの前に");
        game.Do("wait 1");
        // This tap comes too early and must do nothing: the notice is still up after 2.5 seconds.
        // The next tap clears it.
        game.Do("tap 0 0");
        game.Do("wait 1.5");
        Assert.Contains("お買いものの前に", game.Do("show"));
        game.Do("tap 0 0");
        game.Do("wait 0.5");
        Assert.DoesNotContain("お買いものの前に", game.Do("show"));
    }
}
