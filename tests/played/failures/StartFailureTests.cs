/*
 * Blocks the database with a directory of the same name while the game starts, then removes it and
 * expects the retry button to lead on to the title.
 */
using System.IO;
using ONYR.Engine;
using ONYR.Tests.Home;
using Xunit;

namespace ONYR.Tests.Failures;

public sealed class StartFailureTests
{
    [Fact]
    public void TheStartIsRepeated_OnceTheDatabaseCanBeOpened()
    {
        var obstacle = "";
        using var game = new HomeGame(() =>
            Directory.CreateDirectory(obstacle = Path.Combine(Folders.Current.Data, "master_data.bytes")), "データの読み込みに失敗しました。");
        game.World.Allow("master_data.bytes", "データの読み込みに失敗しました");
        Directory.Delete(obstacle);
        game.Do("tap text リトライ");
        game.Do("until text クリックではじめる");
    }
}
