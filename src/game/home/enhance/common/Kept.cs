/*
 * Adds to three partial classes: more texts for the balloon, all shown through its Say, the id of
 * the item a cell shows, and a switch for the money display.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public partial class AlertObjectController
{
    public void WeaponLimitBreakNeedTicket() => Say("チケットの数が足りません");

    public bool isAlertActive => AlertObject.ActiveSelf;
    public void SetAlertParent(Transform parent) => AlertObject.Transform.ResetFrame(parent.SceneObject);
    /// <summary>
    /// Local, so it counts from the parent the balloon has at the time.
    /// </summary>
    public void SetAlertPosition(float x, float y, float z) => AlertObject.Transform.LocalPosition = new(x, y, z);
    public void AlertNotSelectCurrentWeapon() => Say("装備していません");
    public void AlertNotSelectChangeWeapon() => Say("変更する装備を\n選択してください");
    public void WeaponLimitBreakMaxLevelSelect() => Say("覚醒値が上限に達するためこれ以上\n選択できません");
    public void AlertUnitClassRelease() => Say("これ以上解放できるクラスがいない為\nこの武将は選択できません");
    public void AlertUnitLimitBreak() => Say("この武将はこれ以上限界突破できません");
}

public partial class MaterialItem
{
    public int DisplayItemId => Icon.MaterialItemId;
}

public partial class MoneyDisplay
{
    public void SetDisplayActive(bool isActive)
    {
        IsActive = isActive;
        // The amount is read only on showing; money that changes later needs another call.
        if (isActive) UpdateMoneyDysplay();
    }
}
