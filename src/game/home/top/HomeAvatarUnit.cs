namespace ONYR.UI.Scenes.Myroom.Home;

/// <summary>The main unit of the player's deck, who greets him at home.</summary>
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

    private int displayUnitId;
    private string? voiceDataName = "";
    private OnyrCueSource? voiceSource;

    [Authored] private UnitTextureMask UnitTextureMask { get; set; } = null!;
    [Authored("avatarTween")] public TweenPosition AvatarTween { get; set; } = null!;
    [Authored] private TweenInfo DefaultTweenInfo { get; set; } = new();
    [Authored] private TweenInfo FirstProductionTweenInfo { get; set; } = new();

    /// <summary>What the unit says, for as long as it speaks.</summary>
    [Authored] private HomeSpeech Speech { get; set; } = null!;

    public IEnumerator GenerateAvatar()
    {
        var player = UserData.Player;
        if (player.GetDeckData(UserData.CurrentDeckNumber) is not { } deck || player.GetUnitData(deck.main_user_unit_id) is not { } unit) yield break;
        displayUnitId = unit.unit_id;
        yield return UnitTextureMask.SetupTask(ScreenType.HOME, displayUnitId);
    }

    public void SetTweenType(TweenType type)
    {
        var info = type == TweenType.DEFAULT ? DefaultTweenInfo : FirstProductionTweenInfo;
        (AvatarTween.From, AvatarTween.To, AvatarTween.Curve) = (info.From, info.To, info.AnimationCurve);
        (AvatarTween.Duration, AvatarTween.Delay) = (info.Duration, info.Delay);
    }

    public void PlayVoice() => PlayVoiceLocal();

    [Callable] public void OnClickUnitTexture() => PlayVoiceLocal();

    /// <summary>One line at a time.</summary>
    public void PlayVoiceLocal()
    {
        if (voiceSource.Exists() && OnyrSound.IsPlayingByCueSource(voiceSource)) return;
        if (!MasterData.Unit.TryGetValue(displayUnitId, out var unit)) return;
        voiceDataName = SoundResourceSetting.VOICE.GetHomeVoiceDataName(unit.voice_character_id, "01");
        StartRoutine(OnyrSound.Instance.PlayVoiceAsync(voiceDataName, source => voiceSource = source));
        Speech.Say(unit, voiceDataName);
    }

    public void StopVoice()
    {
        if (!string.IsNullOrEmpty(voiceDataName)) OnyrSound.Instance.StopVoice(voiceDataName);
        (voiceDataName, voiceSource) = (null, null);
    }

    public void Release()
    {
        UnitTextureMask.Release();
        StopVoice();
    }

    protected override void Destroyed()
    {
        if (!OnyrSound.isAppQuit) Release();
    }
}
