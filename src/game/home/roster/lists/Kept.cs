/*
 * Adds narrower, typed ways into the list pagers and lock controllers. The unit and weapon
 * properties pass straight on to the generic ones, so both names share one value.
 */
namespace ONYR.UI.Scenes.Myroom;

public partial class ListPagerController<TRecord, TIcon>
{
    public int Count => entries.Count;
    /// <summary>
    /// Call it before Setup, which makes the icons and lays out the grid for these numbers.
    /// </summary>
    public void SetListMatrixNum(int lineIconNum, int rowIconNum) => (LineIconNum, RowIconNum) = (lineIconNum, rowIconNum);

    public void SetPagerControllerEnabled(bool isEnabled)
    {
        if (PagerCtrl.Exists()) PagerCtrl.Enabled = isEnabled;
    }

    /// <summary>
    /// Ends at once for an empty page. A page change sets the count back to 0, so a wait in
    /// progress goes on with the new page.
    /// </summary>
    public IEnumerator WaitIconLoading()
    {
        while (loadCompleteCount < displayIconNum) yield return null;
    }
}

public partial class UnitListPagerController
{
    public Action<UnitIconExtension>? OnClickUnitIcon { get => OnClickIcon; set => OnClickIcon = value; }
    public UnitSortProcess? UnitSort { get => SortProcess as UnitSortProcess; set => SortProcess = value; }
}

public partial class WeaponListPagerController
{
    public int WeaponDataAmount => Count;
    public Action<WeaponIconExtension>? OnClickWeaponIcon { get => OnClickIcon; set => OnClickIcon = value; }
    public WeaponSortProcess? WeaponSort { get => SortProcess as WeaponSortProcess; set => SortProcess = value; }
}

public partial class UnitListFavoriteStateController
{
    public void UpdateSelectUnit(UserUnitData userUnit) => Select(userUnit);
}

public partial class WeaponListFavoriteStateController
{
    public void UpdateSelectWeapon(UserWeaponData userWeapon) => Select(userWeapon);
}
