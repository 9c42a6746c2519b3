/*
 * Lets API calls fail because the shop is closed or the day has changed, and checks that the
 * player is led back to the top screen of the home each time. Call starts a request and waits for
 * its failure; ComeBack then answers the dialog and checks the screen.
 */
using System;
using Engine.Extensions;
using ONYR.Data.WebAPI;
using ONYR.Engine;
using ONYR.Server;
using ONYR.UI.Common;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.Myroom.Home;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Purchase;
using ONYR.Data.WebAPI.Myroom;
using Xunit;

namespace ONYR.Tests.Home;

public sealed class HomeInterruptionTests
{
    /// <summary>What the service tells in its answers takes players from any menu back to the first screen of their home.</summary>
    [Fact]
    public void AClosedShopAndANewDayLeadHome()
    {
        using var game = new HomeGame();
        game.ComeHome();
        game.Do("reach text プレゼント");

        game.Server.To("shop-maintenance");
        Call(PurchaseApiClient.ProductList(null, null));
        game.Do("until text 舞台の手入れ中");
        ComeBack();

        // The shop opens again first, so that the next failure can come only from the new day.
        game.Server.To("open");
        game.Server.To("new-day");
        Call(MyroomApiClient.GetCommonData(null));
        game.Do("until text 日付が変わりました");
        ComeBack();
        // The change of day goes on after the home is back, and the test must not end in the
        // middle of it.
        game.World.Until(() => !DateChangeManager.Instance.IsProcessingDateChange, "the end of the old day");

        void Call(ApiCall call)
        {
            var task = new Task(call);
            CommonUI.Instance.StartRoutine(task);
            game.World.Until(() => task.IsDone);
            Assert.False(call.Succeeded);
        }

        void ComeBack()
        {
            game.Do("tap text ホームへ");
            game.Do("until no text ホームへ");
            game.Do("reach text プレゼント");
            Assert.IsType<HomeTopScreen>(NavigationHelper.GetCurrentScreen());
        }
    }
}
