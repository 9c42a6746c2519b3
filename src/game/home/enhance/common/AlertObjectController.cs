namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A balloon that says why something can't be chosen.</summary>
public sealed class AlertObjectController : ComponentBase
{
    [Authored] private SceneObject AlertObject { get; set; } = null!;
    [Authored] private Label AlertLabel { get; set; } = null!;

    public bool isAlertActive => AlertObject.ActiveSelf;

    public void AlertInactive() => AlertObject.Show(false);

    public void SetAlertParent(Transform parent) => AlertObject.Transform.ResetFrame(parent.SceneObject);

    public void SetAlertPosition(float x, float y, float z) => AlertObject.Transform.LocalPosition = new(x, y, z);

    public void AlertNotSelectCurrentWeapon() => Say("装備していません");

    public void AlertNotSelectChangeWeapon() => Say("変更する装備を\n選択してください");

    public void WeaponLimitBreakMaxLevelSelect() => Say("覚醒値が上限に達するためこれ以上\n選択できません");

    public void WeaponLimitBreakNeedTicket(int needNum) => Say($"この武具の覚醒には1段階につき\n[FF0000]{needNum}[-]枚のチケットが必要です。");

    public void WeaponLimitBreakNeedTicket() => Say("チケットの数が足りません");

    public void AlertBuildupUnit() => Say("この武将はこれ以上強化できません");

    public void AlertUnitClassRelease() => Say("これ以上解放できるクラスがいない為\nこの武将は選択できません");

    public void AlertUnitLimitBreak() => Say("この武将はこれ以上限界突破できません");

    protected override void OnDisabled() => AlertInactive();

    private void Say(string text)
    {
        AlertLabel.Text = text;
        AlertObject.SetActive(true);
    }
}
