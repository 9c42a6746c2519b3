/*
 * Shows one present of the box and leads to its details or its receipt. PresentScrollView sets the
 * callback and then calls Setup for each row of a page. A click on the button passes the present's
 * id back to that list, which makes the server call; the row itself changes nothing in the box.
 */
using ONYR.Libraries.Misc;

namespace ONYR.UI.Scenes.Myroom.Present;

/// <summary>A present in the box, with the time that it still waits and a button to take it.</summary>
public sealed partial class PresentItem : GoodsRow
{
    /// <summary>
    /// Kept for the button and the details, which are used long after Setup; null while the row is
    /// empty.
    /// </summary>
    private GetPresentListResponseData.UserPresentData? presentData;

    [Authored] private Label LimitLabel { get; set; } = null!;
    [Authored] private SceneObject LimitObj { get; set; } = null!;

    /// <summary>0 while the row is empty.</summary>
    public int UserPresentId => presentData?.user_present_id ?? 0;
    public Action<int>? OnClickPresentReceive { get; set; }

    public void Setup(GetPresentListResponseData.UserPresentData? entry)
    {
        (presentData, IsActive) = (entry, entry is not null);
        if (entry is null) return;
        Show(entry.goods_type_id, entry.goods_id, entry.amount, entry.present_comment);
        // The icon opens details through this row, because only the row knows the present's level,
        // limit breaks and abilities.
        Icon.DetailOpener = OpenDetail;
        var limit = DateTimeHelper.TryParse(entry.receive_limit_time);
        // Set both ways because rows are reused: a present without a readable limit must hide what
        // the one before it showed.
        LimitObj.SetActive(limit is not null);
        if (limit is { } end) LimitLabel.Text = OnyrLimitDateTime.RestTimeText(end);
    }

    public override void Release()
    {
        // From here the id is 0 and OpenDetail opens nothing.
        presentData = null;
        base.Release();
    }

    [Callable]
    public void OnClickReceiveButton()
    {
        // A click is dropped while a transition runs, so no receipt starts on the way to another
        // window or screen.
        if (!NavigationHelper.IsTransition()) OnClickPresentReceive?.Invoke(UserPresentId);
    }

    /// <summary>Units and weapons are shown as they will arrive.</summary>
    private Task? OpenDetail() => presentData is not { } entry ? null : MasterData.GetGoodsTypeDefine(entry.goods_type_id)?.Kind switch
    {
        GoodsTypeKind.UNIT => NavigationHelper.GoToWindowAsync<UnitDetailWindow>(new UnitDetailWindowParameter
        {
            userUnit = UserUnitData.Create(0, entry.goods_id, entry.level, entry.limit_break_level),
            option = UnitDetailWindowOption.CreateNotAcquiredUnitPreset(null),
            disableBackKey = false,
        }),
        GoodsTypeKind.WEAPON => NavigationHelper.GoToWindowAsync<WeaponDetailWindow>(new WeaponDetailWindowParameter
        {
            userWeapon = UserWeaponData.Create(0, entry.goods_id, entry.level, entry.forging_level, entry.limit_break_level,
                [.. (entry.weapon_ability_list ?? []).Select(ability => ability.ToOwned())]),
            option = WeaponDetailWindowOption.CreateNotAcquiredWeaponPreset(null),
            disableBackKey = false,
        }),
        _ => GoodsDetail.OpenAsync(entry.goods_type_id, entry.goods_id, OnyrPanelDepth.OverlayScreen),
    };
}
