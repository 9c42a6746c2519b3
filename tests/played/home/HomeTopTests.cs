/*
 * Looks behind the home top: links from notices, the unit, the banners, and which data is fetched
 * again and when. The constructor brings a player home before each test, and the tests then mix
 * taps with direct calls to the screen's parts. Some change the data held in UserData or
 * MasterData by hand and let the home read it, which spares the server a state for each case.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI.Myroom.Response;
using ONYR.Engine;
using ONYR.Presentation;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Home;
using Plovak.Brova.Client.Network.WebAPI;
using Xunit;
using Banner = ONYR.Data.WebAPI.Myroom.Response.GetHomeDataResponseData.UserHomeBannerData;
using Box = ONYR.Data.WebAPI.Myroom.Response.GetHomeDataResponseData.UserLuckyboxBonusData;

namespace ONYR.Tests.Home;

/// <summary>The home top and the data behind it, with the real server.</summary>
public sealed class HomeTopTests : IDisposable
{
    private readonly HomeGame game = new();

    public HomeTopTests()
    {
        game.ComeHome();
        game.Do("until text ガチャ");
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The cast throws when another screen is current, so a test that has left the home stops here.
    /// </summary>
    private static HomeTopScreen Home => (HomeTopScreen)NavigationHelper.GetCurrentScreen()!;

    /// <summary>
    /// Inactive objects are searched too, because parts may exist before they are shown.
    /// </summary>
    private static T Part<T>() where T : Component => Home.GetComponentInChildren<T>(includeInactive: true)!;

    [Theory]
    [InlineData("big_battle", "BigBattleMenuTopScreen")]
    [InlineData("gacha", "GachaTopScreen")]
    [InlineData("shop", "AgeAuthWindow")]
    public void OnlyTheFirstPlainLinkOfANoticeIsFollowed(string path, string view)
    {
        game.World.WithSounds();
        game.Do("tap text お知らせ");
        game.Do("reach text 閉じる");
        // The decoy must differ from the expected path, or following the wrong message would look
        // right.
        var other = path == "shop" ? "gacha" : "shop";
        // The first message has a known path but carries an argument, so it isn't plain. The
        // second has an unknown path. The third is to be followed, and the fourth, though plain
        // and known, comes too late.
        WebMessage[] clicks = [new("", other, [new("id", "1")]), new("", "elsewhere", []), new("", path, []), new("", other, [])];
        Array.ForEach(clicks, HomeTopScreen.ReceiveWebViewCallBack);
        // Time enough for a second link to be followed.
        game.Do("wait 4");
        NavigationObject[] shown = [NavigationHelper.GetCurrentScreen()!, .. NavigationHelper.OpenWindows];
        // The shop first asks for the age in a window, so the home stays the current screen. The
        // other two paths replace it.
        Assert.Equal(path == "shop", shown[0] is HomeTopScreen);
        Assert.Contains(shown, one => one.GetType().Name == view);
    }

    [Fact]
    public void TheUnitLives_AndAnswersATouchInWords()
    {
        game.World.Until(() => Part<SpectacleController>() is { TapAreaObject.ActiveSelf: true }, "the unit to stand there");
        var figure = Part<SpectacleController>();
        game.Do("until text ほむら");
        // The unit's first words have to go, or they would be taken for the answer to the touch.
        game.Do("until no text ほむら");
        game.Do("tap 0 0");
        game.World.Until(() => figure.SkeletonAnimation.Track()?.Name == "action", "an answer");
        game.Do("until text ほむら");
    }

    [Fact]
    public void BannersGoOnInTheirOrder_AndStayWhileNoneIsNew()
    {
        var banners = Part<HomeBannerController>();
        game.World.Until(() => banners.IsPlaying, "the banners");
        game.World.Until(() => banners.BannerNumber == 2, "the second banner");
        // Each stays for five seconds.
        game.World.Seconds(5.2f);
        Assert.Equal(3, banners.BannerNumber);
        // Banner numbers begin at 1, so the length of the list is also the last number. From there
        // the right arrow leads to 1, and the left one back again.
        var last = UserData.GetHomeDataResponseData!.home_banner_list!.Length;
        while (banners.BannerNumber < last) banners.OnClickArrowRightButton();
        banners.OnClickArrowRightButton();
        Assert.Equal(1, banners.BannerNumber);
        banners.OnClickArrowLeftButton();
        Assert.Equal(last, banners.BannerNumber);

        var home = UserData.GetHomeDataResponseData!;
        // The images below are picked by id % 3, so the list from the server must hold three
        // banners or more.
        var all = home.home_banner_list!;
        // Two known banners are left and none is new, so the display isn't built again and still
        // stands at the old last number.
        home.home_banner_list = all[..2];
        Home.UpdateHomeUI();
        Assert.Equal(last, banners.BannerNumber);

        // These are still on their way when the next ones come.
        home.home_banner_list = [new() { home_banner_id = 99, image_id = all[0].image_id }];
        Home.UpdateHomeUI();
        // Ten and more, which names would put in another order than the list.
        home.home_banner_list = [.. Enumerable.Range(1, 12)
            .Select(id => new Banner { home_banner_id = 100 + id, image_id = all[id % 3].image_id })];
        Home.UpdateHomeUI();
        game.World.Until(() => !banners.IsSetup, "the new banners");
        Assert.DoesNotContain(banners.GetComponentsInChildren<HomeBanner>(), banner => banner.IsBannerLoading);
        // New banners start over at the first, whatever number was shown before.
        Assert.Equal((1, 101), (banners.BannerNumber, banners.BannerData!.home_banner_id));
        // Nine steps lead from number 1 to number 10, whose id is 100 + 10.
        for (var i = 0; i < 9; i++) banners.OnClickArrowRightButton();
        Assert.Equal(110, banners.BannerData!.home_banner_id);
        game.World.Seconds(1);
        // The tenth banner must be the child at index 9 and stand in the middle. Sorted by name,
        // 10 would come before 2 and another child would be there.
        Assert.Equal(9, banners.GetComponentsInChildren<HomeBanner>().FindIndex(banner => MathF.Abs(banner.Transform.Position.X) < 0.01f));
    }

    [Fact]
    public void CommonDataIsFetchedOnceAMinute_UnlessItIsForced()
    {
        var answers = new List<GetCommonDataResponseData?>();
        // The home has fetched this data on opening, a moment ago, so the unforced call ends
        // without an answer.
        game.World.Run(MyroomUI.Instance.SetupMyroomCommonUIAsync(isForceApiCall: false, answers.Add));
        Assert.Empty(answers);
        game.World.Run(MyroomUI.Instance.SetupMyroomCommonUIAsync(isForceApiCall: true, answers.Add));
        Assert.NotNull(Assert.Single(answers));
    }

    [Fact]
    public void WhatLuckyBoxesBroughtIsReadAgain_EachKindOnce()
    {
        // Boxes 901 and 902 bring the same type of goods and 903 another, so three boxes stand for
        // two kinds.
        foreach (var (id, type) in new[] { (901, 1), (902, 1), (903, 3) })
            MasterData.LuckyBoxRewardDataList.Add(new MasterLuckyBoxRewardData
            {
                luckybox_reward_id = id,
                luckybox_id = id,
                times = 1,
                goods_type_id = type,
                goods_id = 1001001,
                amount = 1,
            });
        // Without boxes, the home's data is followed by the user's.
        Assert.Equal(["GetHomeDataResponseData", "GetUserDataResponseData"], Fetched());
        string[] all = ["GetHomeDataResponseData", "GetUserDataResponseData", "GetUserUnitListResponseData"];
        Assert.Equal(all, Fetched(901, 902, 903));

        // While a guide of the home is due, nothing is read again but what lucky boxes have brought.
        var guide = UserData.TutorialList!.Single(row => MasterData.Tutorial[row.tutorial_id] is
        {
            type_id: (int)TutorialConst.TutorialType.SCREEN_TUTORIAL,
            category_id: (int)TutorialConst.ScreenTutorialCategory.CHAT_UNLOCK,
        });
        (guide.tutorial_play_flag, guide.progress_id) = (true, 0);
        Assert.Equal(["GetHomeDataResponseData"], Fetched());
        // The guide holds back the usual reading, so both further answers are due to the boxes:
        // two for three boxes, as 901 and 902 share a kind.
        Assert.Equal(all, Fetched(901, 902, 903));

        // Gives the names of the answers in the order in which they came. The boxes are put into
        // the home's answer within the callback, before the controller looks at them to decide
        // what to read next.
        List<string> Fetched(params int[] boxes)
        {
            var answers = new List<string>();
            game.World.Run(HomeApiController.CallGetHomeDataApiAsync(isReceiveLoginBonus: false,
                isForceUpdatePossessionData: false, answer =>
            {
                answers.Add(answer.GetType().Name);
                if (answer is GetHomeDataResponseData home)
                    home.luckybox_bonus_list = [.. boxes.Select(id => new Box { luckybox_id = id, times = 1, receive_flag = true })];
            }));
            return answers;
        }
    }
}
