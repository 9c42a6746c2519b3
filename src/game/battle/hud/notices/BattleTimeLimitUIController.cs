namespace ONYR.UI.Utility.Battle;

/// <summary>The label that counts the last seconds of a battle down.</summary>
public sealed class BattleTimeLimitUIController : ComponentBase
{
    [Authored] private SceneObject? UiObject { get; set; }
    [Authored] private Label? UiTextLabel { get; set; }

    public void ChangeDisplay(bool isDisplay) => UiObject.SetShown(isDisplay);

    public void UpdateDisplayData(string text) => UiTextLabel.Write(text);
}
