/*
 * Checks the sound and battle setting panels: what presses do to the live values, what is stored,
 * and what a guest takes over from home. Open creates a panel from a built-in template and runs
 * its Setup, after which the tests call the click handlers directly. Stored values are read after
 * another CustomPlayerPrefs.Setup. Settings and sound volumes are reached through static members,
 * while each case has its own world.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Common;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Common.Setting;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Utility.Battle;
using Xunit;
using SoundType = ONYR.UI.Scenes.Common.Setting.TypeVolumeSound.SoundType;

namespace ONYR.Tests;

public sealed class SettingTests : IDisposable
{
    private readonly HeadlessWorld world = new HeadlessWorld().WithSounds();

    public void Dispose() => world.Dispose();

    private static T Open<T>(string template) where T : Component
    {
        var panel = BuiltIn.Load<SceneObject>(template)!.Instantiate().GetComponent<T>()!;
        // Setup is called by reflection, since T is known just as a Component. A panel needs
        // exactly one public method of that name: overloads would make the lookup ambiguous. The
        // battle panel takes its layout as an argument, the others none.
        panel.GetType().GetMethod("Setup")!.Invoke(
            panel, panel is BattleSettingController ? [BattleSettingController.BattleSettingLayoutType.BATTLE] : null);
        return panel;
    }

    /// <summary>What players press, and the volume and the one that is kept afterwards.</summary>
    [Theory]
    [InlineData("+", 0.8f, 0.6f)]
    [InlineData("+++", 1, 0.8f)]
    [InlineData("---", 0, 0.2f)]
    [InlineData("---m", 0.2f, 0.2f)]
    [InlineData("+m", 0, 0.8f)]
    [InlineData("+mm", 0.8f, 0.8f)]
    [InlineData("+m+m", 0, 0.2f)]
    [InlineData("mr", 0.6f, 0.6f)]
    public void VolumesGoInStepsAndMutingRemembers(string presses, float volume, float kept)
    {
        // Volumes start at 0.6 and go in steps of 0.2 between 0 and 1. For "+m+m" the volume goes
        // 0.8, 0, 0.2, 0, and the last mute keeps 0.2. In "+++" the third press changes nothing,
        // so 0.8 stays the kept one.
        var panel = Open<SoundSettingController>("Setting/SoundSetting");
        foreach (var press in presses)
        {
            if (press == '+') panel.OnClickPlusSwitchSound(SoundType.BGM);
            if (press == '-') panel.OnClickMinusSwitchSound(SoundType.BGM);
            if (press == 'm') panel.OnClickSwitchSound(SoundType.BGM);
            if (press == 'r') panel.OnVolumeInitializationButton();
        }
        // Jingles follow the music volume, though the presses name BGM alone.
        Assert.Equal((volume, volume),
            (Libraries.CustomSound.OnyrSound.Instance.BGMVolume, Libraries.CustomSound.OnyrSound.Instance.JingleVolume));
        CustomPlayerPrefs.Setup();
        Assert.Equal((volume, kept),
            (CustomPlayerPrefs.GetFloat("ONYR_SOUND_BGM_VOLUME"), CustomPlayerPrefs.GetFloat("ONYR_SOUND_BGM_TEMP_VOLUME")));
        // Five marks show the level, one for each 0.2, so 0.8 lights four. Rounding keeps small
        // float errors from losing a mark.
        Assert.Equal((int)MathF.Round(volume * 5),
            panel.SceneObject.Find("Bgm/Level")!.Children.Count(mark => mark.Children[0].ActiveSelf));
    }

    /// <summary>Who joins a friend for the first time has neither loud music again nor the buttons on the wrong side.</summary>
    [Fact]
    public void AGuestBeginsWithTheChoicesOfHome()
    {
        var home = Folders.Current.Data;
        var sounds = Open<SoundSettingController>("Setting/SoundSetting");
        // One press mutes each type, which is why the guest has to end up with zeros.
        foreach (var type in Enum.GetValues<SoundType>()) sounds.OnClickSwitchSound(type);
        (BattleMenuSetting.GraphicSetting, BattleMenuSetting.Handedness) = (SettingConst.GraphicSetting.SIMPLE, BattleUIPlacementType.LEFT);
        (BattleMenuSetting.IsShowMysteryCutin, BattleMenuSetting.CameraZoom) = (false, 30);
        // This flag belongs to home's own player and must not come over with the choices, as
        // checked below.
        SystemInitializer.SetCreateUserFlag(true);

        // The folder has to change before Setup, and Setup has to run before the choices are
        // taken, so that they end up with the guest and not at home.
        Folders.Current.Data = System.IO.Path.Combine(home, "guest");
        CustomPlayerPrefs.Setup();
        CustomPlayerPrefs.TakeChoices(home);
        SoundSettingController.RestoreVolumes();
        var sound = Libraries.CustomSound.OnyrSound.Instance;
        Assert.Equal((0, 0, 0), (sound.BGMVolume, sound.SEVolume, sound.VoiceVolume));
        Assert.Equal((SettingConst.GraphicSetting.SIMPLE, BattleUIPlacementType.LEFT),
            (BattleMenuSetting.GraphicSetting, BattleMenuSetting.Handedness));
        Assert.Equal((false, 30), (BattleMenuSetting.IsShowMysteryCutin, BattleMenuSetting.CameraZoom));
        Assert.False(SystemInitializer.HasCreateUserFlag());

        // Once the guest has settings, taking the choices again must not overwrite them: 40 stays,
        // although home has 30.
        BattleMenuSetting.CameraZoom = 40;
        CustomPlayerPrefs.Setup();
        CustomPlayerPrefs.TakeChoices(home);
        Assert.Equal(40, BattleMenuSetting.CameraZoom);
    }

    [Fact]
    public void ARunningFightFollowsItsSettings()
    {
        var told = new List<object>();
        BattleMenuSetting.OnChangeCameraZoom = zoom => told.Add(zoom);
        BattleMenuSetting.OnChangeHandedness = hand => told.Add(hand);
        var panel = Open<BattleSettingController>("Setting/BattleSetting");
        // Three presses give two reports, 42.5 and 40, because the zoom ends at 40 and a press
        // without a change isn't told.
        panel.OnClickPlusButton();
        panel.OnClickPlusButton();
        panel.OnClickPlusButton();
        // Choice 0 is the present side and reports nothing; choice 1 changes it to LEFT.
        panel.OnChangeHandednessSetting(0);
        panel.OnChangeHandednessSetting(1);
        panel.OnChangeMysteryCutInToggle();
        Assert.Equal([42.5f, 40f, BattleUIPlacementType.LEFT], told);
        CustomPlayerPrefs.Setup();
        Assert.Equal((40f, BattleUIPlacementType.LEFT, true),
            (BattleMenuSetting.CameraZoom, BattleMenuSetting.Handedness, BattleMenuSetting.IsShowMysteryCutin));
    }

    [Fact]
    public void WhatSwitchesOnThePanelStartsAnewWithItsLayout()
    {
        // Which clips switch is told by a package, which isn't here.
        world.Allow(Libraries.AssetBundles.AssetBundleManager.NOT_SETUP_ERROR_MESSAGE);
        BuiltIn.Load<SceneObject>("System/CommonUI")!.Instantiate();
        var panel = Open<BattleSettingController>("Setting/BattleSetting");
        world.Frames();
        var switching = panel.SceneObject.AddComponent<global::Widget.Extensions.AnimatedAlphaChildrens>();
        panel.AnimationCtrl = panel.SceneObject.AddComponent<InfomationSwitchAnimationController>();
        panel.AnimationCtrl.Setup([], null);
        // Half transparent, so that a restart can be seen. Setup leaves the value alone, and the
        // next frame brings it back to 1.
        switching.Alpha = 0.5f;
        panel.Setup(BattleSettingController.BattleSettingLayoutType.BATTLE);
        Assert.Equal(0.5f, switching.Alpha);
        world.Frames();
        Assert.Equal(1, switching.Alpha);
    }
}
