namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Plays one voice on an object of its own, which lives as long as the voice.</summary>
public sealed class GachaVoiceWorker : ComponentBase
{
    /// <summary>The callback gets the source when the voice starts.</summary>
    public static void PlayVoiceWorkder(string voiceName, Action<OnyrCueSource>? onComplete)
    {
        var worker = Util.CreateObject<GachaVoiceWorker>(voiceName);
        worker.StartRoutine(worker.Play(voiceName, onComplete));
    }

    private IEnumerator Play(string voiceName, Action<OnyrCueSource>? onComplete)
    {
        OnyrCueSource? source = null;
        yield return OnyrSound.Instance.PlayVoiceAsync(voiceName, started => source = started);
        if (source.Exists()) onComplete?.Invoke(source);
        // The source may have gone on to another voice.
        while (source.Exists() && source.CueName == voiceName && OnyrSound.IsPlayingByCueSource(source)) yield return null;
        SceneObject.Destroy();
    }
}
