/*
 * Small additions to the unit and weapon panels: other names for their icon and click callback,
 * and tasks that fill a unit panel and then last until its pictures are settled.
 */
namespace ONYR.UI.Scenes.Myroom;

public partial class AbilityDisplayData
{
    public void DisableEmptyAbilityObject() => EmptyAbilityObj.SetShown(false);
}

public partial class UnitStatusDisplay
{
    public Action<UnitIconExtension>? OnClickUnitIcon { get => OnClickIcon; set => OnClickIcon = value; }
    public UnitIconExtension? GetUnitIcon() => Icon;

    /// <summary>These end when the panel's pictures have come, have failed, or are not on show.</summary>
    public Task SetupTask(UserUnitData? userUnit, Player? ownerPlayer, bool isSelect) =>
        new(Fill(() => Setup(userUnit, ownerPlayer, isSelect)));

    public Task SetupTask(int userUnitId, Player? ownerPlayer, bool isSelect) => new(Fill(() => Setup(userUnitId, ownerPlayer, isSelect)));
    public Task SetupTask(MasterUnitData? masterUnit) => new(Fill(() => Setup(masterUnit)));

    /// <summary>
    /// Setup runs at the iterator's first step, not when SetupTask is called. It has to come before
    /// the wait, which looks at the loaders that setup has put to work.
    /// </summary>
    private IEnumerator Fill(Action setup)
    {
        setup();
        yield return WaitForPictures();
    }
}

public partial class WeaponStatusDisplay
{
    public Action<WeaponIconExtension>? OnClickWeaponIcon { get => OnClickIcon; set => OnClickIcon = value; }
}
