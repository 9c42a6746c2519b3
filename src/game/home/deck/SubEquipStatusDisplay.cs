/*
 * Handles one sub slot, with the unit panel or the weapon panel depending on which public Setup is
 * called. Both end in the private generic one, which compares the ranks, stores slot number, held
 * id and release state in fields, and draws from them. Taps on the slot or on the panel's icon
 * read those fields later and report them through OnClickSubEquipSlot.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

/// <summary>One sub slot of a deck, for a unit or for a weapon: filled, empty, or still locked.</summary>
public sealed class SubEquipStatusDisplay : ComponentBase
{
    private int slotNumber, heldId;
    private bool isReleased;

    [Authored] private UnitStatusDisplay? UnitStatus { get; set; }
    [Authored] private WeaponStatusDisplay? WeaponStatus { get; set; }
    [Authored] private SubSlotReleaseInfomation? SubSlotReleaseInfo { get; set; }
    [Authored] private SceneObject[] EquipDisplayObjects { get; set; } = [];
    [Authored] private SceneObject? EmptyTextIconObj { get; set; }

    /// <summary>Gets the id of what the slot holds, 0 for nothing, and the slot's number.</summary>
    public Action<int, int>? OnClickSubEquipSlot { get; set; }

    /// <summary>
    /// The unit panel is optional for a slot that serves weapons, but must be wired for this call,
    /// as the generic Setup uses it unchecked.
    /// </summary>
    public void Setup(UserUnitData? userUnit, Player ownerPlayer, int slotNumber, int rank, int releaseRank) =>
        Setup(UnitStatus!, userUnit, ownerPlayer, slotNumber, rank, releaseRank);

    public void Setup(UserWeaponData? userWeapon, Player ownerPlayer, int slotNumber, int rank, int releaseRank) =>
        Setup(WeaponStatus!, userWeapon, ownerPlayer, slotNumber, rank, releaseRank);

    public void SetDisplayState(bool isEquip)
    {
        foreach (var part in EquipDisplayObjects) part.SetShown(isEquip);
    }

    public void Release()
    {
        if (UnitStatus.Exists()) UnitStatus.Release();
        if (WeaponStatus.Exists()) WeaponStatus.Release();
    }

    /// <summary>A locked slot leads nowhere: the server would refuse whatever was chosen for it.</summary>
    [Callable]
    public void OnClickSlot()
    {
        if (!isReleased || OnClickSubEquipSlot is null) return;
        OnyrSound.Instance.PlaySE(OutGameSEKind.DECISION);
        OnClickSubEquipSlot(heldId, slotNumber);
    }

    private void Setup<TRecord, TIcon>(
        StatusDisplay<TRecord, TIcon> panel, TRecord? held, Player owner, int slot, int rank, int releaseRank)
        where TRecord : class where TIcon : RosterIcon<TRecord, TIcon>
    {
        (slotNumber, isReleased) = (slot, rank >= releaseRank);
        // Whatever sits in a locked slot counts as nothing: at rank 5 with a release rank of 10,
        // heldId is 0 even if a record was passed.
        heldId = isReleased && held is not null ? Belongings<TRecord>.Kind.IdOf(held) : 0;
        SetDisplayState(heldId != 0);
        // Reads the callback and the fields at the moment of the tap, so a callback assigned after
        // Setup still works here.
        panel.OnClickIcon = _ => OnClickSubEquipSlot?.Invoke(heldId, slotNumber);
        if (heldId != 0) panel.Setup(held, owner);
        else panel.DisplayEmptyStatus();
        // Marks an open slot with nothing in it; a locked one also has heldId 0, hence the test of
        // isReleased.
        EmptyTextIconObj.SetShown(isReleased && heldId == 0);
        if (SubSlotReleaseInfo.Exists()) SubSlotReleaseInfo.Setup(rank, releaseRank);
    }
}
