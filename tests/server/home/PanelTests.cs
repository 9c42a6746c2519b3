/*
 * Walks through the notices as a player would, from the list to one notice, back to the list and
 * out to the home, waiting for each page's text before the next tap.
 */
using System;
using ONYR.Engine;
using Xunit;

namespace ONYR.Tests.Home;

/// <summary>What opens over the home, with the real server behind it.</summary>
[Collection("Home")]
public sealed class PanelTests : IDisposable
{
    private readonly HomeGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void NoticesLeadToEachOtherAndBackHome()
    {
        game.ComeHome();
        game.Do("until text ガチャ");
        game.Do("wait 2");
        game.Do("tap text お知らせ");
        game.Do("until text 墨が乾いた順");
        game.Do("tap text 門が開きました");
        game.Do("until text お知らせへ戻る");
        // The way back must show the list again, not close the panel.
        game.Do("tap text お知らせへ戻る");
        game.Do("until text 墨が乾いた順");
        game.Do("tap text 閉じる");
        game.Do("until no text 墨が乾いた順");
    }
}
