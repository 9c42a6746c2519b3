/*
 * Opens the loading window in a headless world and checks the card it shows: its kind, words and
 * picture, how tips change, and that closing leaves none behind. The tests share one way of
 * looking: Card searches the scene at each call, and IsWhole tells when that card is fully faded
 * in, so they wait for IsWhole before reading labels. A parameter object decides what is shown: a
 * fixed tip, a category of tips, or the players of a match. The last case also sets up UserData,
 * since the order and the friend marks depend on who the player is.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Assets;
using ONYR.Common.Utility;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Libraries.AssetBundles;
using ONYR.Testing;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Window;
using ONYR.UI.Utility.Load;
using Xunit;

namespace ONYR.Tests;

/// <summary>The loading window's tips, with the words and pictures that players get.</summary>
public sealed class LoadingTipsTests : IDisposable
{
    private readonly HeadlessWorld world = CommonWindows.Open();

    public void Dispose() => world.Dispose();

    private static LoadingWindow Window => LoadingWindow.Instance!;

    /// <summary>
    /// Null while there is no card. SingleOrDefault throws if there are two, so each look also
    /// checks that an old card is gone before a new one stands there.
    /// </summary>
    private TipsContent? Card => ComponentBase.FindObjects<TipsContent>().SingleOrDefault();

    private void Open(LoadingWindowParameter parameter) => world.Run(Window.OpenAsync(parameter));

    /// <summary>Whole when it has come in.</summary>
    private bool IsWhole() => Card is TipsContent card && card.GetComponent<Sprite>()!.Alpha == 1;

    /// <summary>Each kind of card with its words and its picture, and nothing left of it when the window has closed.</summary>
    [Theory]
    [InlineData(TipsConst.TipsImageType.WEAPON, typeof(WeaponTipsContent))]
    [InlineData(TipsConst.TipsImageType.UNIT, typeof(UnitTipsContent))]
    [InlineData(TipsConst.TipsImageType.BIG_BATTLE, typeof(BigBattleTipsContent))]
    [InlineData(TipsConst.TipsImageType.OTHER, typeof(OtherTipsContent))]
    public void ATipHasTheCardOfItsKind(TipsConst.TipsImageType type, Type card)
    {
        var tip = MasterData.Tips.Values.First(row => row.image_type == (int)type);
        Open(new() { fixedTipsId = tip.tips_id });
        // The card can be whole before its pictures are loaded, so the loaders are waited for too.
        world.Until(() => IsWhole() && Card!.GetComponentsInChildren<TextureLoader>()
            .TrueForAll(loader => loader.IsUsed && loader.Texture!.Texture.Exists()), "the card");
        Assert.Equal((card, tip.title), (Card!.GetType(), Card.SceneObject.Find("Title")!.GetComponent<Label>()!.Text));
        world.Run(Window.CloseAsync());
        Assert.Empty(ComponentBase.FindObjects<TipsContent>());
    }

    /// <summary>Every five seconds another of the three tips of a first battle, drawn by lot.</summary>
    [Fact]
    public void TipsTakeTurnsByThemselvesAndAtATap()
    {
        Open(new() { tipsDisplayCategory = TipsDisplayCategory.FIRST_BATTLE });
        var seen = new List<string>();
        for (var turn = 0; turn < 6; turn++)
        {
            // IsWhole comes first because Title needs a card. On the first turn the list is empty
            // and LastOrDefault gives null, so any title will do.
            world.Until(() => IsWhole() && Title() != seen.LastOrDefault(), "the next tip");
            seen.Add(Title());
            // Even turns let the clock change the tip: after 4.5 of its five seconds it must still
            // stand. Odd turns tap the card instead.
            if (turn % 2 == 0)
            {
                world.Seconds(4.5f);
                Assert.Equal(seen[^1], Title());
            }
            else Card!.OnClick();
        }
        // Six tips drawn from three, with no two alike in a row, give at least two different ones
        // and at most three.
        Assert.InRange(seen.Distinct().Count(), 2, 3);

        string Title() => Card!.SceneObject.Find("Title")!.GetComponent<Label>()!.Text;
    }

    /// <summary>The window may close at any moment of a tip's coming, and opens again as if nothing had been.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(40)]
    public void AShortLoadingLeavesNothing(int frames)
    {
        Open(new());
        world.Frames(frames);
        world.Run(Window.CloseAsync());
        // Time for a card that was still on its way at the closing to appear, which it must not.
        world.Frames(60);
        Assert.Empty(ComponentBase.FindObjects<TipsContent>());
        Open(new());
        world.Until(IsWhole, "a tip");
    }

    [Fact]
    public void GatheringPlayersShowInsteadOfTips()
    {
        UserData.Player.Status = new() { user_id = 3 };
        UserData.Player.FriendList = [new() { user_id = 2 }];
        Open(new()
        {
            tipsDisplayCategory = TipsDisplayCategory.MATCHING_USER,
            matchingPlayerArray = [Somebody(1), Somebody(2), Somebody(3)],
        });
        world.Until(IsWhole, "the players");
        // The player's own entry, 3, moves to the front; the others keep their order, and 2 is
        // marked from the friend list.
        Assert.Equal(["3", "1", "2 friend"], Card!.GetComponentsInChildren<MatchingUserTipsItem>().Select(Describe));
        Assert.Null(Card.OnClickTips);
        (Window.MatchingUserCountSetter, Window.ReadyUserCountSetter) = (2, 1);
        // No frame runs between setting the counts and reading them, so the setters must write to
        // the labels at once.
        Assert.Equal(("2", "1"), (Text("Here/Count"), Text("Ready/Count")));

        static Player Somebody(int id) => new() { Status = new() { user_id = id, name = $"{id}" } };
        string Text(string path) => Card!.SceneObject.Find(path)!.GetComponent<Label>()!.Text;
        static string Describe(MatchingUserTipsItem item) =>
            item.SceneObject.Find("Name")!.GetComponent<Label>()!.Text + (item.SceneObject.Find("Friend")!.ActiveSelf ? " friend" : "");
    }
}
