namespace ONYR.UI.Scenes.Myroom;

/// <summary>Lets a unit introduce itself. Another tap cuts it short, and it may say something else.</summary>
public sealed class UnitVoicePlaybackButton : ComponentBase
{
    private int voiceCharaId;
    private string voiceDataName = "";

    /// <summary>False while the unit's voice has not been downloaded yet.</summary>
    public bool HasVoice => voiceCharaId != 0
        && OnyrSound.SoundArchive.CpkSoundDataDict
            .TryGetValue(SoundResourceSetting.VOICE.GetUnitDetailVoiceDataName(voiceCharaId), out var voice)
        && OnyrSoundArchive.HasCachedCpkFile(voice.CpkName);

    public void Setup(int unitId)
    {
        if (unitId > 0) voiceCharaId = MasterData.Unit.Get(unitId).voice_character_id;
    }

    [Callable]
    public void OnClickPlayBackButton()
    {
        if (voiceCharaId != 0) StartRoutine(PlayBack());
    }

    private IEnumerator PlayBack()
    {
        if (voiceDataName.Length > 0) yield return OnyrSound.Instance.StopVoiceAsync(voiceDataName);
        voiceDataName = SoundResourceSetting.VOICE.GetUnitDetailVoiceDataName(voiceCharaId);
        yield return OnyrSound.Instance.PlayVoiceAsync(voiceDataName);
    }

    public void StopVoice()
    {
        if (voiceDataName.Length > 0) OnyrSound.Instance.StopVoice(voiceDataName);
        voiceDataName = "";
    }

    public void Release()
    {
        StopVoice();
        voiceCharaId = 0;
    }
}
