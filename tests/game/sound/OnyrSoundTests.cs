/*
 * Checks the sound system as a game uses it: music, jingles, effects and voices are asked for by
 * name, the clock is moved on by frames or seconds, and then the tests look at what plays and
 * which archives are bound. xUnit makes a new instance for each case, so each gets its own
 * SoundWorld and disposes it afterwards. Requests only take full effect as frames pass, so the
 * order of calls and the frames between them are part of what is tested. Names, lengths and
 * archives of the tones come from SoundWorld.
 */
using System;
using System.Linq;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using Xunit;
using static ONYR.Libraries.CustomSound.OnyrCueSource;

namespace ONYR.Tests;

public sealed class OnyrSoundTests : IDisposable
{
    private readonly SoundWorld world = new();

    private OnyrSound Sound => world.Sound;

    public void Dispose() => world.Dispose();

    [Fact]
    public void TheFirstUseMakesThirteenSourcesAndVolumesReachTheirOwn()
    {
        // That was when the lists were read, and a later start changes nothing.
        OnyrSound.Init(bgmVolume: 0.1f);
        var sources = Sound.GetComponentsInChildren<OnyrCueSource>();
        Assert.Equal(13, sources.Count);
        Assert.All(sources, source => Assert.Equal(0.6f, source.Volume));
        // One voice volume reaches six sources: the plain voice, the user's character and four for
        // battle. The other seven keep 0.6.
        Sound.VoiceVolume = 0.3f;
        Assert.Equal(
            ["Voice Cue Source 0", "User Character Voice Cue Source",
                .. Enumerable.Range(0, 4).Select(i => "Battle Voice Cue Source " + i)],
            sources.Where(source => source.Volume == 0.3f).Select(source => source.Name));
        // A given volume is held between 0 and 1, so 1.7 becomes 1 and -0.2 becomes 0. The
        // fallback for null is returned as it is, even at 1.5.
        Assert.Equal((1, 0, 1.5f),
            (OnyrSound.GetFormatedVolume(1.7f, 0.3f), OnyrSound.GetFormatedVolume(-0.2f, 0.3f), OnyrSound.GetFormatedVolume(null, 1.5f)));
    }

    /// <summary>
    /// The prefix decides, and a name made of digits is a voice. Case counts, so SE_1 fits no kind
    /// and only gives a message.
    /// </summary>
    [Theory]
    [InlineData("drn_a", "BGM")]
    [InlineData("se_1", "SE")]
    [InlineData("jingle_win", "Jingle")]
    [InlineData("101", "Voice")]
    [InlineData("SE_1", "", "命名がサウンドカテゴリのどれとも一致しない")]
    [InlineData("", "", "再生するサウンド名が指定されていません")]
    public void ANameIsPlayedAsTheKindThatItsFormSays(string name, string kind, string? error = null)
    {
        if (error is not null) world.Game.Expect(error);
        Sound.PlaySound(name);
        world.Game.Frames(5);
        string[] kinds = ["BGM", "SE", "Jingle", "Voice", "Battle", "User"];
        // Joining the kinds that are heard also shows that no second kind plays, for instance that
        // 101 doesn't reach the battle voices.
        Assert.Equal(kind, string.Concat(kinds.Where(k => world.Playing(k).Length > 0)));
    }

    [Fact]
    public void ANewPieceOfMusicFadesTheOldOneOutAndReleasesIt()
    {
        var source = world.Source("BGM Cue Source 0");
        Sound.BGMVolume = 0.5f;
        Sound.PlayBGM("drn_a");
        world.Game.Frames(4);
        Assert.Equal(("drn_a", 0.5f, 100), (Sound.GetPlayingBGMName(), source.Volume, source.Priority));
        // Asking for the piece that already plays starts no new fade, so the volume stays at 0.5
        // in spite of the three seconds.
        Sound.PlayBGM("drn_a", fadeInTime: 3);
        world.Game.Frames(2);
        Assert.Equal((0.5f, WorkStatusType.PLAY_WORK_FINISH), (source.Volume, source.WorkStatus));

        Sound.PlayBGM("drn_b", fadeInTime: 1, fadeOutTime: 0.5f);
        // Half of the fade-out has passed, so the volume is near 0.25 and the old piece still
        // counts as the playing one.
        world.Game.Seconds(0.25f);
        Assert.Equal("drn_a", Sound.GetPlayingBGMName());
        Assert.InRange(source.Volume, 0.2f, 0.3f);
        // At 0.6 seconds the old piece has gone, and the new one is about a tenth of a second into
        // its one-second fade, near 0.05 of its 0.5.
        world.Game.Seconds(0.35f);
        Assert.Equal("drn_b", Sound.GetPlayingBGMName());
        Assert.False(world.Archive.IsBindCPK("bgm_a.cpk"));
        Assert.InRange(source.Volume, 0.01f, 0.1f);
        // A paused fight doesn't keep it silent.
        Clock.Scale = 0;
        world.Game.Seconds(1);
        Assert.Equal(0.5f, source.Volume);
        Sound.StopBGM(0);
        world.Game.Frames(2);
        Assert.Equal(SoundStatus.Stopped, source.Status);
        Assert.False(world.Archive.IsBindCPK("bgm_b.cpk"));
        // Who turns it off while it fades in doesn't hear it come back.
        Sound.PlayBGM("drn_a", fadeInTime: 1);
        world.Game.Seconds(0.5f);
        Sound.BGMVolume = 0;
        world.Game.Seconds(1);
        // The piece goes on playing at volume 0, so its name is still reported.
        Assert.Equal((0, "drn_a"), (source.Volume, Sound.GetPlayingBGMName()));
    }

    /// <summary>
    /// The times fall early and late in a one-second fade-out. In the third case it is another
    /// piece that is waiting for the fade when drn_a is asked for again.
    /// </summary>
    [Theory]
    [InlineData(null, 0.1f)]
    [InlineData(null, 0.9f)]
    [InlineData("drn_b", 0.3f)]
    public void MusicThatIsAskedForWhileItFadesOutIsHeard(string? next, float after)
    {
        Sound.PlayBGM("drn_a");
        world.Game.Frames(4);
        if (next is null) Sound.StopBGM(1);
        else Sound.PlayBGM(next, fadeOutTime: 1);
        world.Game.Seconds(after);
        // The request comes while drn_a itself is fading out. It must neither be taken for a piece
        // that already plays nor be lost when the fade ends.
        Sound.PlayBGM("drn_a");
        world.Game.Seconds(2);
        Assert.Equal("drn_a", Sound.GetPlayingBGMName());

        // What is stopped before its turn isn't.
        if (next is null) Sound.StopBGM(1);
        Sound.PlayBGM("drn_b", fadeOutTime: 1);
        world.Game.Seconds(after);
        // By now drn_b has been asked for but still waits for the fade-out, so the stop has to
        // cancel the waiting piece as well as the one that sounds.
        Sound.StopBGM();
        world.Game.Seconds(2);
        Assert.False(Sound.IsPlayingBGM());
    }

    [Fact]
    public void OfMusicThatIsAskedForAndStoppedAtAnyMomentTheLastWordHolds()
    {
        // The fixed seed repeats the same series on each run, so a failure can be reproduced. The
        // sound system isn't reset between games, so each begins with what the last one left.
        var random = new Random(1);
        for (var game = 0; game < 500; game++)
        {
            var (asked, last) = ("", "");
            for (var times = 0; times < 5; times++)
            {
                // An empty name stands for a stop, and is also what GetPlayingBGMName gives in
                // silence, so the final comparison needs no special case.
                last = random.Next(3) switch { 0 => "drn_a", 1 => "drn_b", _ => "" };
                // The product gives 0 to 22 frames and is 0 more than a third of the time, so
                // requests often meet within one frame.
                var (fadeIn, fadeOut, frames) = (random.Next(2) * 0.3f, random.Next(3) * 0.3f, random.Next(3) * random.Next(12));
                asked += $" \"{last}\" {fadeIn} {fadeOut}, {frames} frames;";
                if (last.Length > 0) Sound.PlayBGM(last, fadeIn, fadeOut);
                else Sound.StopBGM(fadeOut);
                world.Game.Frames(frames);
            }
            // This is longer than the longest fade-out of 0.6 seconds and fade-in of 0.3 together,
            // so nothing is still under way when the result is read.
            world.Game.Seconds(2.5f);
            Assert.True(Sound.GetPlayingBGMName() == last, $"\"{Sound.GetPlayingBGMName()}\" plays after{asked}");
        }
    }

    /// <summary>
    /// drn_none is in no list, while drn_gone is listed under an archive that doesn't exist. The
    /// second therefore fails later, at the binding, and gives two messages.
    /// </summary>
    [Theory]
    [InlineData("drn_none", "サウンドデータ一覧から見つかりませんでした bgmName: drn_none")]
    [InlineData("drn_gone", "bindができていないです bgmName: drn_gone cpkName: gone.cpk", "Failed to bind")]
    public void MusicThatCannotPlayLeavesSilenceAndAFreeSource(string name, params string[] errors)
    {
        foreach (var error in errors) world.Game.Expect(error);
        Sound.PlayBGM("drn_a");
        world.Game.Frames(4);
        // The old piece ends even though its successor can't start. The request after it shows
        // that the source can be used again.
        Sound.PlayBGM(name);
        world.Game.Seconds(1);
        Assert.False(Sound.IsPlayingBGM());
        Sound.PlayBGM("drn_a");
        world.Game.Frames(4);
        Assert.True(Sound.IsPlayingBGM());
    }

    [Fact]
    public void MusicIsRememberedAndPlayedAgain()
    {
        Sound.PlayBGM("drn_a");
        world.Game.Frames(4);
        // The name is stored while drn_a plays. LoadBGM later takes it from there, although drn_b
        // has played since.
        Sound.SavePlayingBGM();
        Sound.PlayBGM("drn_b", fadeOutTime: 0);
        world.Game.Frames(9);
        Sound.LoadBGM(fadeOutTime: 0);
        world.Game.Frames(9);
        Assert.Equal("drn_a", Sound.GetPlayingBGMName());
    }

    [Fact]
    public void AJingleIsDroppedWhileItsSourceIsBusyAndKeepsItsArchive()
    {
        Sound.PlayJingle("jingle_win", fadeInTime: 0.5f);
        world.Game.Frames(4);
        // The first jingle is still fading in, so both this request and the stop after it pass
        // without effect.
        Sound.PlayJingle("jingle_lose");
        Sound.StopJingle();
        world.Game.Seconds(0.4f);
        Assert.Equal("jingle_win", Sound.GetPlayingJingleName());
        // The tone lasts one second and has run out by now. Unlike music, a jingle leaves its
        // archive bound when it ends.
        world.Game.Seconds(1);
        Assert.False(Sound.IsPlayingJingle());
        Assert.True(world.Archive.IsBindCPK("jingle.cpk"));
        Sound.PlayJingle("jingle_lose");
        world.Game.Frames(4);
        Assert.Equal("jingle_lose", Sound.GetPlayingJingleName());
        // What is stopped while it waits for the last one to fade out isn't heard.
        Sound.PlayJingle("jingle_win");
        world.Game.Frames(4);
        Sound.StopJingle();
        world.Game.Seconds(0.7f);
        Assert.False(Sound.IsPlayingJingle());
    }

    /// <summary>
    /// Playing lists the sources in their fixed order, not by start time, so the place of a name
    /// shows whose source it took.
    /// </summary>
    [Fact]
    public void FiveEffectsPlayAtOnceAndTheOldestGivesWay()
    {
        for (var i = 1; i <= 6; i++) Sound.PlaySE("se_" + i);
        world.Game.Frames(2);
        // The sixth of one frame is dropped, since effects never take each other's source in the frame in which they start.
        Assert.Equal(["se_1", "se_2", "se_3", "se_4", "se_5"], world.Playing("SE"));
        // Both effects wait for a source. Somewhere after the fifth and by the ninth frame they
        // take those of se_1 and se_2, the first in line.
        Sound.PlaySE("se_7");
        Sound.PlaySE("se_6");
        // None comes to its point while these two can wait.
        world.Game.Frames(5);
        Assert.Equal(["se_1", "se_2", "se_3", "se_4", "se_5"], world.Playing("SE"));
        world.Game.Frames(4);
        Assert.Equal(["se_7", "se_6", "se_3", "se_4", "se_5"], world.Playing("SE"));
        Sound.StopSE("se_4");
        world.Game.Frames(2);
        Assert.Equal(["se_7", "se_6", "se_3", "se_5"], world.Playing("SE"));
        // Six requests and then two more make eight. se_6 is lost as the one too many in its
        // frame, and se_1 and se_2 because they were cut.
        Assert.Equal(8, Sound.EffectTally.Asked);
        Assert.Equal(["se_6", "se_1", "se_2"], Sound.EffectTally.Lost);
        // A stop also holds for what waits.
        Sound.PlaySE("se_4");
        foreach (var cue in new[] { "se_1", "se_2" }) Sound.PlaySE(cue);
        world.Game.Frames();
        Sound.StopSE("se_1");
        world.Game.Frames(9);
        Assert.Equal(["se_7", "se_6", "se_2", "se_4", "se_5"], world.Playing("SE"));
        Sound.PlaySE("se_1");
        Sound.StopAllSE();
        world.Game.Frames(20);
        Assert.Empty(world.Playing("SE"));
        Assert.True(world.Archive.IsBindCPK("se.cpk"));
        // It doesn't hold for what comes after it.
        for (var i = 0; i < 5; i++) Sound.PlaySE("se_button");
        world.Game.Seconds(0.5f);
        Sound.StopAllSE();
        Sound.PlaySE("se_1");
        world.Game.Frames(9);
        Assert.Equal(["se_1"], world.Playing("SE"));
    }

    [Fact]
    public void AWarningIsHeardToItsEndAmongAnyNumberOfEffects()
    {
        for (var i = 1; i <= 5; i++) Sound.PlaySE("se_" + i);
        // The five sources are taken already, so the warning has to win one first. That is why the
        // check starts only after a few frames.
        Sound.PlaySE("se_warning");
        for (var frame = 0; frame < 50; frame++)
        {
            // Two new effects in each frame keep up the pressure on the sources, and the warning
            // must not be the one that gives way.
            Sound.PlaySE("se_6");
            Sound.PlaySE("se_7");
            world.Game.Frames();
            if (frame > 3) Assert.Contains("se_warning", world.Playing("SE"));
        }
        // While nothing but warnings plays, the next one waits, and other effects are left out.
        for (var i = 0; i < 5; i++) Sound.PlaySE("se_warning");
        world.Game.Frames(4);
        Sound.PlaySE("se_6");
        world.Game.Frames(2);
        Assert.All(world.Playing("SE"), cue => Assert.Equal("se_warning", cue));
        // The warnings that started together have ended after a second. The one still heard is the
        // one that had to wait for a source.
        world.Game.Seconds(1);
        Assert.Equal(["se_warning"], world.Playing("SE"));
    }

    /// <summary>
    /// A short effect is asked for after each frame, far more than five sources can hold. se_1 must
    /// still keep its source for the first 58 frames.
    /// </summary>
    [Fact]
    public void WhatBuildsUpIsHeardToItsPointAmongShorterEffects()
    {
        Sound.PlaySE("se_1");
        for (var frame = 0; frame < 100; frame++)
        {
            world.Game.Frames();
            Sound.PlaySE("se_button");
            // It lasts two seconds.
            if (frame < 58) Assert.Contains("se_1", world.Playing("SE"));
        }
        Assert.DoesNotContain("se_1", world.Playing("SE"));
        // se_1 is gone by now but isn't counted as lost, since it was heard to its point. Only
        // requests for the short effect were lost.
        Assert.Equal(["se_button"], Sound.EffectTally.Lost.Distinct());
    }

    [Fact]
    public void AnEffectWaitsForOneThatSoonComesToItsPoint()
    {
        foreach (var cue in new[] { "se_button", "se_1", "se_2", "se_3", "se_4" }) Sound.PlaySE(cue);
        world.Game.Frames(3);
        Sound.PlaySE("se_5");
        world.Game.Frames();
        // LossIfCut falls to 0 once se_button has come to its point. Until then se_5 waits rather
        // than cut it.
        Assert.Contains("se_button", world.Playing("SE"));
        while (world.Source("SE Cue Source 0").LossIfCut > 0) world.Game.Frames();
        // It comes just as there is a place, and others have waited for that.
        Sound.PlaySE("se_6");
        world.Game.Frames(2);
        Assert.Equal(["se_5", "se_1", "se_2", "se_3", "se_4"], world.Playing("SE"));
        Assert.Empty(Sound.EffectTally.Lost);
    }

    /// <summary>
    /// Three rounds on a name show that nothing left over from an earlier play hides the current
    /// one from a stop.
    /// </summary>
    [Fact]
    public void AnEffectIsStoppedHoweverOftenItHasPlayed()
    {
        for (var times = 0; times < 3; times++)
        {
            Sound.PlaySE("se_1");
            world.Game.Frames(3);
            Assert.Equal(["se_1"], world.Playing("SE"));
            Sound.StopSE("se_1");
            world.Game.Frames(3);
            Assert.Empty(world.Playing("SE"));
        }
    }

    [Fact]
    public void AnEffectThatItsSheetLacksFreesTheSource()
    {
        world.Game.Expect("cueが登録されていません");
        world.Game.Expect("not included in list");
        // The cue is listed, but the sheet doesn't hold it. The source is back at INIT before a
        // single frame has passed, so the failure is dealt with inside the call.
        Sound.PlaySE("se_unwritten");
        Assert.Equal(WorkStatusType.INIT, world.Source("SE Cue Source 0").WorkStatus);
        Assert.Contains("[SE]cueSheetを登録しました soundName: se_unwritten cueSheetName: se", world.Said);
    }

    [Fact]
    public void AVoiceReplacesTheLastAndReleasesAnotherSheet()
    {
        OnyrCueSource? source = null;
        // The callback runs within StartRoutine, before the first frame, so the source is already
        // set on the next line.
        Sound.StartRoutine(Sound.PlayVoiceAsync("101", started => source = started));
        Assert.True(OnyrSound.IsPlayingByCueSource(source!));
        world.Game.Frames(2);
        // 103 comes from the same archive as 101, so voice_1.cpk stays bound. Only 201, from the
        // other archive, makes it go.
        Sound.PlayVoice("103");
        world.Game.Frames(3);
        Assert.True(world.Archive.IsBindCPK("voice_1.cpk"));
        Sound.PlayVoice("201");
        world.Game.Frames(3);
        Assert.Equal(["201"], world.Playing("Voice"));
        Assert.False(world.Archive.IsBindCPK("voice_1.cpk"));
        world.Game.Seconds(0.6f);
        // The voice lasts half a second, after which the source stands by but its archive is still
        // bound. StopAllVoiceAsync releases it.
        Assert.True(OnyrSound.IsStandbyByCueSource(source!));
        world.Game.Run(Sound.StopAllVoiceAsync());
        Assert.False(world.Archive.IsBindCPK("voice_2.cpk"));
        // A stop by name means what was asked for, also while the last one is being silenced.
        Sound.PlayVoice("103");
        world.Game.Frames(3);
        // 103 is still the one on the source while 201 waits for it. The stop names 103 and must
        // leave the waiting 201 alone.
        Sound.PlayVoice("201");
        Sound.StopVoice("103");
        world.Game.Frames(4);
        Assert.Equal(["201"], world.Playing("Voice"));
        // 103 is cancelled before it is heard, and the cancellation must not carry over to 102.
        Sound.PlayVoice("103");
        Sound.StopVoice("103");
        Sound.PlayVoice("102");
        world.Game.Frames(5);
        Assert.Equal(["102"], world.Playing("Voice"));
    }

    [Fact]
    public void AVoiceThatFailsAtOnceGivesItsArchiveBack_AndLeavesVoicesAlive()
    {
        // Playing 201 once makes its sheet known, and 101 then releases the archive, so the next
        // request has to bind it again.
        Sound.PlayVoice("201");
        world.Game.Seconds(0.6f);
        Sound.PlayVoice("101");
        world.Game.Frames(3);
        // The sheet is known by now, but its archive has lost the sounds.
        world.Files.Archive("Cpk/voice_2.cpk");
        // The failure must give back the archive that was just bound. It must also leave no
        // unfinished work behind, on which StopAllVoiceAsync or the next voice would hang.
        Sound.PlayVoice("202");
        world.Game.Frames(5);
        Assert.Empty(world.Playing("Voice"));
        Assert.False(world.Archive.IsBindCPK("voice_2.cpk"));
        world.Game.Run(Sound.StopAllVoiceAsync());
        Sound.PlayVoice("102");
        world.Game.Frames(3);
        Assert.Equal(["102"], world.Playing("Voice"));
    }

    [Fact]
    public void ARoutineThatIsAbandonedFreesItsSource()
    {
        Sound.PlayVoice("103");
        world.Game.Frames(2);
        var screen = world.Game.Make<Screen>();
        // The stop runs as a routine of the screen and marks the source as busy at once. Switching
        // the screen off ends the routine halfway, so the source must become free without the
        // routine's last steps.
        screen.StartRoutine(Sound.StopVoiceAsync("103"));
        Assert.Equal(WorkStatusType.STOP_WORKING, world.Source("Voice Cue Source 0").WorkStatus);
        screen.SceneObject.SetActive(false);
        world.Game.Frames(2);
        Sound.PlayVoice("101");
        world.Game.Frames(3);
        Assert.Equal(["101"], world.Playing("Voice"));
    }

    /// <summary>
    /// Only serves as an owner for a routine that can be switched off.
    /// </summary>
    private sealed class Screen : Component;

    [Fact]
    public void BattleVoicesCutInAndLeavingTheRaidReleasesThem()
    {
        // A frame between the requests gives the voices different ages, which makes 101 the
        // oldest.
        foreach (var voice in new[] { "101", "102", "103", "201" })
        {
            Sound.PlayBattleVoice(voice);
            world.Game.Frames();
        }
        Sound.PlayUserCharacterVoice("103");
        Assert.True(OnyrSound.IsPlayingUserCharacterVoice);
        // Of these two requests in one frame the later is heard: 103 takes the first source, that
        // of 101. The 201 in fourth place is the earlier one.
        Sound.PlayBattleVoice("201");
        Sound.PlayBattleVoice("103");
        world.Game.Frames(6);
        Assert.Equal(["103", "102", "103", "201"], world.Playing("Battle"));

        // A voice that is wanted while its source is being stopped doesn't hold up the end of the raid.
        Sound.StopAllBattleVoice();
        world.Game.Frames();
        Sound.PlayBattleVoice("103");
        // Running the routine to its end is part of the test, since it would never return if the
        // late request kept a source busy. It silences the user's character, too.
        world.Game.Run(Sound.UnbindBattleVoiceAsync());
        Assert.False(OnyrSound.IsPlayingUserCharacterVoice);
        Assert.False(world.Archive.IsBindCPK("voice_1.cpk") || world.Archive.IsBindCPK("voice_2.cpk"));

        // The last one waits until the first has started, and a stop holds for it, too.
        foreach (var voice in new[] { "101", "102", "103", "201", "202" }) Sound.PlayBattleVoice(voice);
        Sound.StopBattleVoice("202");
        world.Game.Frames(3);
        Assert.Equal(["101", "102", "103", "201"], world.Playing("Battle"));
        // But a stop of the first means only that one.
        world.Game.Seconds(0.6f);
        // The long 103 still holds a source, so 202 has to wait again. Stopping 101 must not
        // cancel it.
        foreach (var voice in new[] { "101", "103", "103", "103", "202" }) Sound.PlayBattleVoice(voice);
        Sound.StopBattleVoice("101");
        world.Game.Frames(5);
        Assert.Contains("202", world.Playing("Battle"));
        // Stopping everything also covers requests made just before in the same frame, so nothing
        // starts in the frames that follow.
        foreach (var voice in new[] { "202", "101" }) Sound.PlayBattleVoice(voice);
        Sound.StopAllBattleVoice();
        world.Game.Frames(9);
        Assert.Empty(world.Playing("Battle"));
    }

    [Fact]
    public void SystemSoundsPlayByKindAndAWidgetPlaysOnItsTrigger()
    {
        var widget = world.Game.Make<UIPlaySoundCue>();
        (widget.SeKind, widget.PlaysOn) = (SystemSEKind.OK_02, UIPlaySoundCue.Trigger.ON_PRESS);
        widget.OnPress(true);
        // A second press, the release and the click add no sound, as the widget plays on a press
        // and only one source is heard.
        widget.OnPress(true);
        widget.OnPress(false);
        widget.OnClick();
        Assert.Equal(["se_button_3"], world.Playing("SE"));
        // A disabled button on the same object keeps the widget silent, so the count stays at one.
        widget.SceneObject.AddComponent<Button>().Enabled = false;
        widget.OnPress(true);
        Assert.Single(world.Playing("SE"));
        // A number outside the known kinds gives a message that ends with the number.
        world.Game.Expect("指定されたSEが見つかりません。: 7");
        OnyrSystemSEPlayer.Play((SystemSEKind)7);
    }
}
