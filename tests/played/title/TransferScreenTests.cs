/*
 * Plays an account transfer between two games on one server. The first test works through the
 * menus by taps and typed text: the old game sets a password, and the fresh one fills its own
 * caches before it takes the account over. The second test calls the API directly and expects a
 * refusal while the old account is in a raid.
 */
using System.IO;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.DataCache;
using ONYR.Data.WebAPI.Transmigration;
using ONYR.Engine;
using ONYR.Server.Storage;
using ONYR.Tests.Rooms;
using ONYR.UI.DataBackup;
using Xunit;

namespace ONYR.Tests.Title;

/// <summary>Two whole games, of which one takes over the other's account through the menu.</summary>
public sealed class TransferScreenTests
{
    [Fact]
    public void TheNewDeviceKeepsNothingOfItsOldAccount_AndTheOldOneIsToldAtOnceThatItsAccountIsGone()
    {
        using var both = new Gathering(2);
        var (old, fresh) = (both[0], both[1]);
        old.Do("tap text メニュー", "tap text データ引継ぎ", "tap text パスワードを決める", "tap object New", "type abc12345");
        old.Do("tap object Again", "type abc12345", "tap text この内容で決める", "reach text OK", "key escape", "reach text パスワードを変える");
        var (account, id) = (old.UserId, old.Ask(() => ComponentBase.FindObject<DataBackupTopScreen>()!.TransmigrationIdLabel.Text));

        fresh.Do("tap text メニュー", "tap text フレンド", "tap text 届いた申請", "tap text 承認", "tap object One", "tap text ホーム");
        fresh.Do("tap object OpenChat", "tap object FriendTab", "tap object FriendRow", "until text 町の筆屋", "tap object CloseChat");
        fresh.Do("tap text メニュー", "tap text 辞典", "wait 2");
        // Shows that stories and chats were there at all; otherwise the check after the transfer
        // would also pass on a device that never had any.
        Assert.Equal((true, true), Keeps());
        fresh.Do("tap object MenuButton", "tap text データ引継ぎ", "tap text データ引継ぎ実行", "tap object Id", "type " + id);
        fresh.Do("tap object Password", "type abc12345", "tap object Take", "until text 引継ぎが完了しました");
        Assert.Equal((false, false), Keeps());

        fresh.Do("tap object Centre", "until text クリックではじめる", "tap object TapArea", "until text メニュー");
        Assert.Equal(account, fresh.UserId);

        // The log message is permitted before the old game moves again, since from here on its
        // account belongs to the other device.
        old.World.Allow("belongs to another installation");
        old.Do("key escape", "until text この端末では遊べません", "reach text 終了する");

        (bool Stories, bool Chats) Keeps() => fresh.Ask(() =>
            (UserData.BigBattleStoryAreaList is not null, Directory.GetFiles(Folders.Current.Data, "chat_*").Length > 0));
    }
    [Fact]
    public void AnAccountInARaidStaysWhereItIs()
    {
        using var both = new Gathering(2);
        var (old, fresh) = (both[0], both[1]);
        old.World.With(() => old.World.Run(
            TransmigrationApiClient.SetPassword(new() { password = "abc12345", confirm_password = "abc12345" }, null)));
        // Read from the server's store instead of the screen; Single also demands that exactly one
        // transfer exists for this user.
        var id = both.Server.With(store => store.All<Transfer>(old.UserId).Single().Id);
        old.CreateRoom();
        both.SetOut(old);
        fresh.World.With(() =>
        {
            var call = TransmigrationApiClient.Execute(new() { transmigration_id = id, password = "abc12345" }, null);
            fresh.World.Run(call);
            // ID and password are right, so the raid is what the refusal must name.
            Assert.Equal((int)ExecuteApiResultCode.OTHER_MACHINE_IN_COMBAT, call.Response.result_code);
        });
    }
}
