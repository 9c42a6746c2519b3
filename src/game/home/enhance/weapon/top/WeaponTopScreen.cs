/*
 * Gives EnhanceTopScreen what is particular to the weapon workshop: its menu controller, music,
 * voice character and tutorial category.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The entrance of the weapon workshop.</summary>
public sealed class WeaponTopScreen : EnhanceTopScreen
{
    [Authored] private WeaponTopMenuController WeaponTopMenuScreenCtrl { get; set; } = null!;

    protected override EnhanceTopController Controller => WeaponTopMenuScreenCtrl;
    protected override string Music => SoundResourceSetting.BGM.OutGame.WeaponBuildup();
    protected override int VoiceCharacterId => VoiceCategory.WEAPON_BUILDUP_TOP_VOICE_CHARACTER_ID;
    protected override TutorialConst.ScreenTutorialCategory Category => TutorialConst.ScreenTutorialCategory.WEAPON;

    /// <summary>
    /// The parameter isn't used, so the menu is set up alike wherever the player comes from.
    /// </summary>
    protected override Task Setup(ScreenParameter? parameter) => WeaponTopMenuScreenCtrl.Setup(OnGetVoiceName);
}
