using Engine.Extensions;
using ONYR.Engine;
using ONYR.Tests.Home;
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
    }
}
