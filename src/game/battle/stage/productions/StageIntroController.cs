namespace ONYR.Battle.Stage;

/// <summary>Plays the sounds that the clip of a stage's intro asks for by number.</summary>
public sealed class StageIntroController : ComponentBase
{
    [Authored] public List<string> SoundNameList { get; set; } = [];

    [Callable]
    public void PlaySoundEvent(int index)
    {
        if (index >= 0 && index < SoundNameList.Count) OnyrSound.Instance.PlaySound(SoundNameList[index]);
    }
}
