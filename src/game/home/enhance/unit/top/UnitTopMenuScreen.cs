/*
 * Gives the shared entrance screen what belongs to units: the controller, the music, the character
 * who speaks and the tutorial category.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitTopMenuScreenParameter : ScreenParameterBase;

/// <summary>The entrance of unit enhancement.</summary>
public sealed class UnitTopMenuScreen : EnhanceTopScreen
{
    [Authored] private UnitTopMenuScreenController UnitTopMenuScreenCtrl { get; set; } = null!;

    protected override EnhanceTopController Controller => UnitTopMenuScreenCtrl;
    protected override string Music => SoundResourceSetting.BGM.OutGame.UnitBuildup();
    protected override int VoiceCharacterId => VoiceCategory.UNIT_BUILDUP_TOP_VOICE_CHARACTER_ID;
    protected override TutorialConst.ScreenTutorialCategory Category => TutorialConst.ScreenTutorialCategory.UNIT;

    /// <summary>
    /// A parameter that is missing or of another type reaches the controller as null and doesn't
    /// fail here.
    /// </summary>
    protected override Task Setup(ScreenParameter? parameter) =>
        UnitTopMenuScreenCtrl.Setup(this, parameter as UnitTopMenuScreenParameter, OnGetVoiceName);
}
