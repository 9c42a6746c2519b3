/*
 * Plays the home's notices, its settings and the guidance of a new player by sending text commands
 * to a HomeGame. Each test gets a game of its own, calls ComeHome before anything else, and
 * Dispose ends it. Commands starting with "until" hold the test back until the screen has caught
 * up, so their order matters. Escape and OpenSettings hold the waits that more than one test
 * needs.
 */
using System;
using Engine.Extensions;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.UI.Common.Setting;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests.Home;

/// <summary>What opens over the home, with the real server behind it.</summary>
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
        game.Do("until text 縁日ガチャ、店");
        game.Do("tap text はじまりました");
        game.Do("until text お知らせへ戻る");
        game.Do("tap text お知らせへ戻る");
        game.Do("until text 縁日ガチャ、店");
        Escape();
        game.Do("until no text 縁日ガチャ、店");
        game.Do("tap text お知らせ");
        game.Do("tap text はじまりました");
        game.Do("tap text 合戦場へ行く");
        game.Do("until text 合戦場選択");
    }

    [Fact]
    public void SettingsAreReachedThroughTheMenuAndKeptAtOnce()
    {
        game.ComeHome();
        game.Do("until text ガチャ");
        game.Do("wait 2");
        OpenSettings();
        game.Do("tap text 左手");
        game.Do("tap object Near");
        // Read while the settings are still open, so each choice must be stored by the tap itself
        // and not on closing.
        Assert.Equal((BattleUIPlacementType.LEFT, 42.5f), (BattleMenuSetting.Handedness, BattleMenuSetting.CameraZoom));

        game.Do("tap text 音");
        game.Do("until text 音楽");
        // The volume starts at 0.6 and moves by 0.2: Plus gives 0.8, Mute 0, a second Mute brings
        // back the 0.8 from before, and two steps of Minus end at 0.4. The reset below then has
        // something to undo.
        foreach (var (button, volume) in new[] { ("Plus", 0.8f), ("Mute", 0), ("Mute", 0.8f), ("Minus", 0.6f), ("Minus", 0.4f) })
        {
            game.Do("tap object " + button);
            Assert.Equal(volume, OnyrSound.Instance.BGMVolume, 0.001f);
        }
        game.Do("tap text 初期設定に戻す");
        Assert.Equal(0.6f, OnyrSound.Instance.BGMVolume);
        Escape();
        game.Do("until text プレゼント");
    }

    [Fact]
    public void NewPlayersAreGuidedOnce_AndThenAllIsTheirs()
    {
        game.ComeHome(knowsHome: false);
        game.Do("tap text わかった");
        game.Do("tap text 次へ");
        game.Do("tap text わかった");
        game.Do("until text 縁日ガチャ、店");
        // Checked with the notices still open: the guidance counts as finished by the time they
        // show.
        Assert.True(UserData.IsEndHomeTopTutorial());
        Escape();
        game.Do("until no text 縁日ガチャ、店");
        OpenSettings();
    }

    /// <summary>The back key is dead while something opens or closes.</summary>
    private void Escape()
    {
        game.World.Until(() => !NavigationHelper.IsTransition(), "the home to come to rest");
        game.Do("wait 0.5");
        game.Do("key escape");
    }

    private void OpenSettings()
    {
        game.Do("tap text メニュー");
        game.Do("tap text 設定");
        game.Do("until text キャッシュクリア");
        game.Do("wait 1");
        game.Do("tap text 合戦");
        game.Do("until text 操作する手");
    }
}
