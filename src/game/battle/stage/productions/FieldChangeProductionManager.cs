/*
 * Plays the interlude between two battle fields as one routine: it shows the progress at the field
 * just left, fades in, moves the marker to the current field and fades out. The stage's previous
 * and current field indices must already be set when it starts.
 */
namespace ONYR.Battle.Stage;

/// <summary>Shows the time and the party's way along the waves between two battle fields.</summary>
public sealed class FieldChangeProductionManager : SingletonComponentBase<FieldChangeProductionManager>
{
    private const float FadeSeconds = 0.2f;

    /// <summary>Seconds before the marker moves, and after.</summary>
    [Authored] public float StartInterval { get; set; }
    [Authored] public float EndInterval { get; set; }
    [Authored] public SceneObject ProductionRoot { get; set; } = null!;
    [Authored] public BattleInformationUIController? InformationUIController { get; set; }

    public void Setup()
    {
        if (!InformationUIController.Exists()) return;
        InformationUIController.Setup(this);
        InformationUIController.SetLimitTime();
    }

    /// <summary>Begins and ends behind the dark screen.</summary>
    public Task PlayProductionTask() => new(Play());

    private IEnumerator Play()
    {
        // Without the panel the task ends at once and fades nothing, so the screen stays as the
        // caller left it.
        if (!InformationUIController.Exists()) yield break;
        var (stage, waves) = (StageManager.Instance, InformationUIController.WaveUIController);
        // The root is hidden when a step throws too, not only after the fade-out.
        try
        {
            ProductionRoot.SetActive(true);
            InformationUIController.SetPassageTime();
            InformationUIController.SetProgress();
            // Set before the fade-in, so that the marker is first seen at its starting point.
            waves.UpdateProgress(stage.prevBattleFieldIndex, isChangeMidBoss: false);
            yield return CommonUI.PlayFadeInAsync(FadeSeconds);
            yield return Wait.Seconds(StartInterval);
            yield return waves.PlayFieldChangeProductionTask(stage.prevBattleFieldIndex, stage.currentBattleFieldIndex);
            yield return Wait.Seconds(EndInterval);
            yield return CommonUI.PlayFadeOutAsync(FadeSeconds);
        }
        finally { ProductionRoot.SetActive(false); }
    }
}
