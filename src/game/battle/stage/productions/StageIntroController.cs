namespace ONYR.Battle.Stage;

/// <summary>Writes a stage's name and goal on its intro, and plays the sounds that the intro's clip asks for by number.</summary>
public sealed class StageIntroController : ComponentBase
{
    [Authored] public List<string> SoundNameList { get; set; } = [];
    [Authored] private Label? NameLabel { get; set; }
    [Authored] private Label? GoalLabel { get; set; }

    public void Show(MasterBigBattleStageData stage)
    {
        NameLabel.Write(stage.name);
        GoalLabel.Write(stage.goal);
    }

    [Callable]
    public void PlaySoundEvent(int index)
    {
        if (index >= 0 && index < SoundNameList.Count) OnyrSound.Instance.PlaySound(SoundNameList[index]);
    }
}
