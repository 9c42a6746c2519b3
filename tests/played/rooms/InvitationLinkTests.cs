using System.Linq;
using Engine.Extensions;
using ONYR.Data.WebAPI.Myroom;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Tests.Home;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.LoginBonus;
using Xunit;

namespace ONYR.Tests.Rooms;

public sealed class InvitationLinkTests
{
    [Fact]
    public void APlayerWhoIsAtHomeAlreadyIsAskedAtOnce()
    {
        using var game = new HomeGame();
        game.ComeHome();
        game.Do("reach text プレゼント");
        LinkBox.Open(Folders.Current.Data);
        LinkBox.Leave(Folders.Current.Data, "plovakonyrapp://onyr?roomId=12345");
        game.World.World.Focus(true);
        game.Do("until text パスワード参戦");
        game.Do("until text 12345");
        game.Do("key escape");
        game.World.Until(() => MyroomUI.Footer.SceneObject.GetComponentsInChildren<Button>().Any(button =>
            button.NormalSprite == "footer_button_on" && button.SceneObject.Parent!.Name == "ToHome"), "the light of the home's button");
    }

    [Fact]
    public void TheDaysGiftsComeBeforeTheQuestion()
    {
        using var game = new HomeGame();
        game.ComeHome();
        game.Do("reach text プレゼント");
        LinkBox.Open(Folders.Current.Data);
        foreach (var service in (string[])["gifts-due", "new-day"]) game.Server.To(service);
        CommonUI.Instance.StartRoutine(MyroomApiClient.GetCommonData(null));
        game.Do("tap text ホームへ");
        LinkBox.Leave(Folders.Current.Data, "plovakonyrapp://onyr?roomId=12345");
        game.World.World.Focus(true);
        var gifts = 0;
        while (!game.Do("show").Contains("パスワード参戦"))
        {
            if (NavigationHelper.FindObject<LoginBonusWindowBase>().Exists()) gifts++;
            game.Do("key escape");
            game.Do("wait 0.5");
        }
        Assert.True(gifts > 0);
        game.Do("until text 12345");
        game.Do("key enter");
        game.Do("until text 見つかりませんでした");
    }
}
