/*
 * Keeps one ability record and shows its name, an empty sign and, where authored, a select button.
 * It doesn't decide about selection itself: a click hands the line to the action its owner has
 * set, and the owner answers with SetSelectButton to colour it. The button, its text and the icon
 * are optional.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The line of one ability, which may have a button that selects it.</summary>
public sealed partial class WeaponInheritanceAbilitySlot : ComponentBase
{
    private Action<WeaponInheritanceAbilitySlot>? selectAction;

    [Authored] private Label AbilityLabel { get; set; } = null!;

    /// <summary>Shown while the slot is empty.</summary>
    [Authored] private SceneObject? InheritanceObj { get; set; }
    [Authored] private Button? SelectButton { get; set; }
    [Authored] private Sprite? ButtonTextSprite { get; set; }

    /// <summary>The sign of its class.</summary>
    [Authored] private SceneObject? IconObject { get; set; }

    public UserWeaponAbilityData? AbilityData { get; private set; }
    /// <summary>
    /// Gives 0 both for no record and for a record of an empty slot. Use AbilityData to tell the
    /// two apart.
    /// </summary>
    public int AbilityId => AbilityData?.ability_id ?? 0;

    public void SetAbility(UserWeaponAbilityData? record)
    {
        // Must be stored first, because AbilityId in the next two lines is read from it.
        AbilityData = record;
        AbilityLabel.Text = MyRoomWeaponConst.GetAbilityName(AbilityId);
        InheritanceObj.SetShown(AbilityId < 1);
    }

    public void SetSelectButton(bool isSelect)
    {
        AbilityLabel.Colour = isSelect ? MyRoomWeaponConst.COLOR_RED : MyRoomWeaponConst.COLOR_BLACK;
        if (SelectButton.Exists()) SelectButton.NormalSprite = ImageResourceSetting.Weapon.GetSelectButtonBaseName(isSelect);
        ButtonTextSprite.Show(ImageResourceSetting.Weapon.GetSelectButtonTextName(isSelect));
    }

    public void SetSelectButtonAction(Action<WeaponInheritanceAbilitySlot>? action) => selectAction = action;

    public void SetSelectButtonActive(bool isActive) => SelectButton.SetShown(isActive);

    public void SetIconActive(bool isActive) => IconObject.SetShown(isActive);

    protected override void Created()
    {
        SetSelectButton(false);
        // The action is looked up at the click, so the owner may set or replace it after creation.
        // Without one, a click does nothing.
        if (SelectButton.Exists()) SelectButton.Clicked.Add(() => selectAction?.Invoke(this));
    }
}
