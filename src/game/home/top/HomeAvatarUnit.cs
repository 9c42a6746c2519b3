/*
 * Loads the main unit of the current deck and gives it its place, movement and voice on the home
 * screen. GenerateAvatar has to run first, because it fills the unit field, which decides between
 * the moving figure and the picture, and so between the tween settings that SetTweenType copies
 * into AvatarTween. Voice lines come from NextLine, whether the figure asks for one or
 * PlayVoiceLocal does, so sound and written text belong to the same cue. Release gives up picture,
 * figure and voice together.
 */
namespace ONYR.UI.Scenes.Myroom.Home;

/// <summary>
/// The main unit of the player's deck, who greets him at home: alive where the unit has a figure for it, else as a picture.
/// </summary>
public sealed class HomeAvatarUnit : ComponentBase
{
    public enum TweenType { DEFAULT = 0, FIRST_PRODUCTION = 1 }

    /// <summary>How the unit comes in.</summary>
    public sealed class TweenInfo
    {
        [Authored] public Vector3 From { get; set; }
        [Authored] public Vector3 To { get; set; }
        [Authored] public Curve AnimationCurve { get; set; } = Curve.Linear;
        [Authored] public float Duration { get; set; }
        [Authored] public float Delay { get; set; }
    }

    private MasterUnitData? unit;
    private string? voiceDataName;
    private OnyrCueSource? voiceSource;

    [Authored] private UnitTextureMask UnitTextureMask { get; set; } = null!;
    [Authored] private SpectacleLoader SpectacleLoader { get; set; } = null!;
    [Authored] public TweenPosition AvatarTween { get; set; } = null!;
    [Authored] private TweenInfo DefaultTweenInfo { get; set; } = new();
    [Authored] private TweenInfo FirstProductionTweenInfo { get; set; } = new();
    [Authored] private TweenInfo DefaultSpectacleTweenInfo { get; set; } = new();
    [Authored] private TweenInfo FirstProductionSpectacleTweenInfo { get; set; } = new();

    /// <summary>What the unit says, for as long as it speaks.</summary>
    [Authored] private HomeSpeech Speech { get; set; } = null!;

    /// <summary>
    /// False as long as unit is null, so before GenerateAvatar has found a unit SetTweenType takes
    /// the settings for a picture.
    /// </summary>
    private bool IsPoseAnimation => unit is { pose_animation_flag: true };

    private static UserUnitData? MainUnit() => UserData.Player.GetDeckData(UserData.CurrentDeckNumber) is { } deck
        ? UserData.Player.GetUnitData(deck.main_user_unit_id) : null;

    /// <summary>The package with the moving figure of the player's unit; empty when it has none.</summary>
    public static IEnumerable<string> Packages() =>
        MainUnit() is { } own && MasterData.Unit.GetSpecifiedMaster(own.unit_id) is { pose_animation_flag: true }
            ? [ResourceSetting.Skeletal.SpectacleDataName(own.unit_id)] : [];

    public IEnumerator GenerateAvatar()
    {
        if (MainUnit() is not { } own) yield break;
        unit = MasterData.Unit.GetSpecifiedMaster(own.unit_id);
        // The figure gets NextLine as its source of voice names, so its own voice events also
        // write their text and leave the cue name for StopVoice.
        if (IsPoseAnimation) yield return SpectacleLoader.LoadAsync(own.unit_id, figure => figure.onGetVoiceName = NextLine);
        else yield return UnitTextureMask.SetupTask(ScreenType.HOME, own.unit_id);
    }

    public void SetTweenType(TweenType type)
    {
        // Type and kind of unit choose together: FIRST_PRODUCTION with a moving figure gives
        // FirstProductionSpectacleTweenInfo, DEFAULT with a picture gives DefaultTweenInfo. The
        // values are only copied here; the caller starts the tween afterwards.
        var info = type == TweenType.DEFAULT ? IsPoseAnimation ? DefaultSpectacleTweenInfo : DefaultTweenInfo
            : IsPoseAnimation ? FirstProductionSpectacleTweenInfo : FirstProductionTweenInfo;
        (AvatarTween.From, AvatarTween.To, AvatarTween.Curve) = (info.From, info.To, info.AnimationCurve);
        (AvatarTween.Duration, AvatarTween.Delay) = (info.Duration, info.Delay);
    }

    public void PlayVoice()
    {
        if (SpectacleLoader.SpectacleController.Exists()) SpectacleLoader.SpectacleController.PlayActionVoiceEvent();
        else PlayVoiceLocal();
    }

    [Callable] public void OnClickUnitTexture() => PlayVoiceLocal();

    /// <summary>One line at a time.</summary>
    public void PlayVoiceLocal()
    {
        // Reads as no unit, or a source that exists and still plays. A source that is gone or
        // silent does not hold back the next line.
        if (unit is null || voiceSource.Exists() && OnyrSound.IsPlayingByCueSource(voiceSource)) return;
        StartRoutine(OnyrSound.Instance.PlayVoiceAsync(NextLine(), source => voiceSource = source));
    }

    /// <summary>Chooses what the unit says, and writes it down.</summary>
    private string NextLine()
    {
        // Needs a unit: PlayVoiceLocal checks for one, and the figure gets this method only after
        // GenerateAvatar has set it.
        voiceDataName = SoundResourceSetting.VOICE.GetHomeVoiceDataName(unit!.voice_character_id, VoiceCategory.SecondCategory.HOME_TAP);
        Speech.Say(unit, voiceDataName);
        return voiceDataName;
    }

    public void StopVoice()
    {
        // The voice is stopped by its cue name, not by its source, which is why NextLine keeps the
        // name.
        if (!string.IsNullOrEmpty(voiceDataName)) OnyrSound.Instance.StopVoice(voiceDataName);
        (voiceDataName, voiceSource) = (null, null);
    }

    public void Release()
    {
        UnitTextureMask.Release();
        if (SpectacleLoader.SpectacleController.Exists()) SpectacleLoader.SpectacleController.SceneObject.Destroy();
        StopVoice();
    }

    protected override void Destroyed()
    {
        if (!OnyrSound.isAppQuit) Release();
    }
}
