namespace ONYR.UI.Scenes.Myroom.Weapon;

public partial class ClientWeaponInheritanceData
{
    public void ResetBaseWeapon() => (BaseUserWeaponData, BaseAbilityData, InheritanceMoney) = (null, null, 0);

    public void Reset()
    {
        ResetBaseWeapon();
        ResetMaterialWeapon();
    }

    /// <summary>Gives the cached base weapon the ability.</summary>
    public void ExecuteInheritance() => Apply(Weapon);
}

public partial class WeaponInheritanceAbilitySlot
{
    public bool IsAbilityData => AbilityData is not null;
    public bool IsMainAbility => AbilityData?.main_flag ?? false;
    public int SlotNum => AbilityData?.slot_number ?? 0;
}

public partial class WeaponInheritanceAbilitySlotControler
{
    public void SelectClear()
    {
        if (SelectAbilitySlot.Exists()) OnClickSelectButton(SelectAbilitySlot);
    }

    /// <summary>Moves the selection to the first empty slot of its class, if there is one, without a word.</summary>
    public void SelectAbilityPack()
    {
        if (SelectAbilitySlot.Exists()
            && (SelectAbilitySlot.IsMainAbility ? mainSlotList : subSlotList)
                .Find(line => line.AbilityId == 0) is WeaponInheritanceAbilitySlot empty)
            SelectAbilitySlot = empty;
    }
}

public partial class WeaponInheritanceSlot
{
    public void SetInheritance()
    {
        AbilityLabel.Text = "";
        InheritanceObj.SetShown(true);
    }
}

public partial class WeaponInheritanceTopWindow
{
    public partial class WeaponDisplay
    {
        /// <summary>Icons are made at once, so this ends in its first step.</summary>
        public IEnumerator CreateWaitAsync()
        {
            CreateDisplay();
            yield break;
        }
    }
}

public partial class SelectWeaponAbilityDisplay
{
    public void SetWeapon(int userWeaponId) => SetWeapon(UserData.Player.GetWeaponData(userWeaponId));
}

public partial class WeaponInheritanceScreen
{
    public const int WINDOW_MAX = 5;
}
