/*
 * Fills the labels and the picture from the enemy's master data, and switches between the normal
 * view and the full-size one. Setup must come first, as the buttons and the expansion read the
 * enemy that it stores. Release frees the textures and stops a voice started here.
 */
using ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>An enemy of the dictionary: its name, its tale, its voice, and a view of it at full size.</summary>
public sealed class DictionaryEnemyDetailScreenController : ComponentBase
{
    private MasterEnemyData enemy = null!;
    /// <summary>
    /// The voice last asked for, kept so that Release can stop it; empty as long as none was.
    /// </summary>
    private string voiceDataName = "";

    [Authored] private TextureLoader TextureLoader { get; set; } = null!;
    [Authored] private Label UnitNameLabel { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;
    [Authored] private Label VoiceNameLabel { get; set; } = null!;
    [Authored] private UnitViewModeController ViewModeCtrl { get; set; } = null!;
    [Authored] private SceneObject NormalModeObj { get; set; } = null!;
    [Authored] private SceneObject SoundObj { get; set; } = null!;

    /// <summary>
    /// Decides both the name's text and whether the sound object shows at all.
    /// </summary>
    private bool HasVoice => !string.IsNullOrEmpty(enemy.enemy_voice);

    public Task Setup(DictionaryEnemyDetailScreenParameter parameter)
    {
        enemy = parameter.masterEnemyData;
        (UnitNameLabel.Text, ExplanationLabel.Text) = ($"[{enemy.eponym}]{enemy.name}", enemy.explanation);
        VoiceNameLabel.Text = HasVoice ? DictionaryConst.CV + enemy.enemy_voice : "";
        SoundObj.SetActive(HasVoice);
        // Starts in the normal view, whatever state the objects were left in.
        Expand(false);
        return new(TextureLoader.LoadAsync(ImageResourceSetting.Unit.GetUnitSmallTextureName(enemy.enemy_id)));
    }

    public void Release()
    {
        TextureLoader.Release();
        ViewModeCtrl.Release();
        if (voiceDataName.Length > 0) OnyrSound.Instance.StopVoice(voiceDataName);
        voiceDataName = "";
    }

    /// <summary>
    /// At full size the key only returns to the normal view; from there it leads back to the enemy
    /// tab.
    /// </summary>
    public void OnBackKey()
    {
        if (ViewModeCtrl.IsActive) OnClickExpansionButton();
        else OnClickReturn();
    }

    [Callable] public void OnClickExpansionButton() => Expand(!ViewModeCtrl.IsActive);
    [Callable] public void OnClickReturn() => DictionaryDetailScreen.ReturnTo(Const.Dictionay.TabState.ENEMY_UNIT);

    [Callable]
    public void OnClickVoiceButton()
    {
        if (enemy.enemy_id == 0) Debug.LogWarning("敵武将のIDが空です");
        else OnyrSound.Instance.PlayVoice(voiceDataName = SoundResourceSetting.VOICE.GetEnemyDetailVoiceDataName(enemy.enemy_id));
    }

    /// <summary>
    /// The full-size view is set up at each expansion and released at each collapse. Setup
    /// collapses too, so ViewModeCtrl.Release must bear being called when nothing was set up.
    /// </summary>
    private void Expand(bool isExpanded)
    {
        NormalModeObj.SetActive(!isExpanded);
        ViewModeCtrl.IsActive = isExpanded;
        if (isExpanded) ViewModeCtrl.Setup(enemy.enemy_id);
        else ViewModeCtrl.Release();
    }
}
