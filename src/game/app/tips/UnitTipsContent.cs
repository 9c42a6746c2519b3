namespace ONYR.UI.Utility.Load;

/// <summary>A card about a unit, which can be heard.</summary>
public sealed class UnitTipsContent : MasterTipsContent
{
    [Authored] private UnitStatusDisplay StatusDisplay { get; set; } = null!;
    [Authored] private UnitVoicePlaybackButton VoiceButton { get; set; } = null!;

    public Action? OnPlayVoice { get; set; }

    protected override void Show(TipsContentParameter parameter)
    {
        var unit = MasterData.Unit.Get(parameter.masterId);
        StatusDisplay.Setup(unit);
        VoiceButton.Setup(unit.base_unit_id);
        // Tips are also shown before the download that brings most voices.
        VoiceButton.IsActive = VoiceButton.HasVoice;
    }

    public override void Release()
    {
        base.Release();
        VoiceButton.Release();
    }

    [Callable] public void OnClickVoicePlayButton() => OnPlayVoice?.Invoke();
}
