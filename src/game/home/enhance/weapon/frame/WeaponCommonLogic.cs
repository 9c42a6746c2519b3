namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Which weapons are worth a warning before they are lost, and how changes of values are shown.</summary>
public static partial class WeaponCommonLogic
{
    public const int LOST_WARNING_BOARDER_LEVEL = 2, LOST_WARNING_BOARDER_LIMITBREAK = 2, LOST_WARNING_BOARDER_FORGING = 1,
        LOST_WARNING_BOARDER_RARITY = WeaponConst.LimitBreak.WARNING_RARITY;

    public static bool IsLostWarningTarget(UserWeaponData weapon) => weapon.level >= LOST_WARNING_BOARDER_LEVEL
        || weapon.forging_level >= LOST_WARNING_BOARDER_FORGING || weapon.limit_break_level >= LOST_WARNING_BOARDER_LIMITBREAK;

    public static bool IsLostWarningTarget(MasterWeaponData master) => master.rarity_id >= LOST_WARNING_BOARDER_RARITY;

    public static bool IsLostWarningTarget(MasterWeaponData master, UserWeaponData weapon) =>
        IsLostWarningTarget(master) || IsLostWarningTarget(weapon);

    public static bool IsWorthKeeping(UserWeaponData weapon) => IsLostWarningTarget(MasterData.Weapon[weapon.weapon_id], weapon);

    /// <summary>Writes the later value: red when it rose, blue when it fell.</summary>
    public static void SetLabelColor(Label? label, int before, int after)
    {
        if (!label.Exists()) return;
        label.Text = $"{after}";
        label.Colour =
            after > before ? MyRoomWeaponConst.COLOR_RED : after < before ? MyRoomWeaponConst.COLOR_BLUE : MyRoomWeaponConst.COLOR_BLACK;
    }

    /// <summary>Hands each of the four values' labels to a writer, with the value before and after.</summary>
    public static void ShowChange(this StatusLabel labels, UserWeaponData before, UserWeaponData after, Action<Label?, int, int> write)
    {
        var (was, now) = (ViewOf(before).Status, ViewOf(after).Status);
        write(labels.HpLabel, was.Hp, now.Hp);
        write(labels.OffenseLabel, was.Offense, now.Offense);
        write(labels.DefenseLabel, was.Defense, now.Defense);
        write(labels.SpecialLabel, was.Special, now.Special);
    }

    public static ClientEquipmentData<UserWeaponData> ViewOf(UserWeaponData weapon) =>
        Belongings<UserWeaponData>.Kind.ViewOf(weapon, UserData.Player);

    /// <summary>A copy with a change.</summary>
    public static UserWeaponData Changed(this UserWeaponData weapon, Action<UserWeaponData> change)
    {
        var copy = weapon.Clone();
        change(copy);
        return copy;
    }
}
