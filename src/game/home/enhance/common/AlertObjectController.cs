namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A balloon that says why something can't be chosen. At present only a gallery shows it.</summary>
public sealed partial class AlertObjectController : ComponentBase
{
    [Authored] private SceneObject AlertObject { get; set; } = null!;
    [Authored] private Label AlertLabel { get; set; } = null!;

    public void AlertInactive() => AlertObject.SetShown(false);

    /// <summary>Its text calls a limit break an awakening.</summary>
    public void WeaponLimitBreakNeedTicket(int needNum) => Say($"この武具の覚醒には1段階につき\n[FF0000]{needNum}[-]枚のチケットが必要です。");

    public void AlertBuildupUnit() => Say("この武将はこれ以上強化できません");

    protected override void OnDisabled() => AlertInactive();

    private void Say(string text)
    {
        AlertLabel.Text = text;
        AlertObject.SetActive(true);
    }
}
