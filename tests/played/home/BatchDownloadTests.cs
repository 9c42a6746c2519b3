/*
 * Downloads the asset bundles from the settings, going through the obstacles in turn: too little
 * space, a cancelled question, then a broken connection that is retried. Behind the download the
 * settings must stay blocked until it is finished.
 */
using ONYR.Engine;
using ONYR.Server;
using ONYR.Testing;
using ONYR.UI.Scenes.Myroom.MenuTop;
using Xunit;
using static ONYR.UI.Scenes.Myroom.MenuTop.BatchDownloadSetting;

namespace ONYR.Tests.Home;

public sealed class BatchDownloadTests
{
    [Fact]
    public void EverythingComesAtOnce_WhenThereIsRoom_AlsoAfterAFailedList()
    {
        using var game = new HomeGame();
        game.World.WithSounds();
        game.ComeHome();
        Do("tap text メニュー", "tap text 設定", "reach text 受け取る");
        Assert.NotEqual(0, TotalDownloadAssetBundleCount);

        // One too few: a thousand must stay free.
        Machine.Current.PretendedSpace = (TotalDownloadAssetBundleSize + 999) << 20;
        // Shifting by 20 bits turns megabytes into bytes, so with size + 999 of the needed size +
        // 1000 the window names 1 MB as missing.
        Do("tap text 受け取る", "until text 1 MB以上", "tap text OK");
        Machine.Current.PretendedSpace = null;
        Do("tap text 受け取る", "wait 1", "key escape", "tap text 受け取る", "reach text はじめる");

        game.World.Allow("errorMessage=", "auto retry");
        game.World.Expect("contents download failed. code");
        game.Server.To("cut-downloads");
        Do("tap text はじめる", "until text リトライ");
        game.Server.To("reachable");
        Do("tap text リトライ", "until text " + BATCH_DOWNLOADING_MESSAGE);
        var block = game.World.World.Scenes.FindObject("SettingTopScreen")!.Find("Block")!;
        Assert.True(block.ActiveSelf);
        Do("until text " + BATCH_DOWNLOAD_COMPLETED_MESSAGE, "tap object Centre", "reach text 受け取る");
        Assert.False(block.ActiveSelf);
        // Asking for the list again shows that nothing is left to fetch, rather than that a
        // counter was merely reset.
        game.World.Run(Libraries.AssetBundles.AssetBundleManager.Instance.RequestDownloadList());
        Assert.Equal(0, TotalDownloadAssetBundleCount);

        void Do(params string[] commands) => System.Array.ForEach(commands, command => game.Do(command));
    }
}
