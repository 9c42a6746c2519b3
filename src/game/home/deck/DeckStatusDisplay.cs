/*
 * Shows one deck of a player on whatever labels, panels and lists the scene has wired up. Setup
 * builds a ClientDeckData, lets it calculate, writes its totals, gives the main unit and weapon
 * ids to their panels and walks the sub slot lists, where each entry works out for itself whether
 * it is filled, empty or locked. The click callbacks are copied into panels and slots during
 * Setup, so one assigned afterwards has no effect until the next Setup. Release is passed on to
 * the same panels and slots.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

/// <summary>What a deck comes to, what it holds and what it can do. Every part is optional.</summary>
public sealed class DeckStatusDisplay : ComponentBase
{
    [Authored] private Sprite? DeckNumberSprite { get; set; }
    [Authored] private Label? DeckNumberLabel { get; set; }
    [Authored] private Label? TotalLabel { get; set; }
    [Authored] private StatusLabel DeckStatusLabel { get; set; } = new();
    [Authored] private StatusLabel UnitStatusLabel { get; set; } = new();
    [Authored] private StatusLabel WeaponStatusLabel { get; set; } = new();
    [Authored] private StatusLabel SubEquipStatusLabel { get; set; } = new();
    [Authored] private UnitStatusDisplay? UnitStatus { get; set; }
    [Authored] private WeaponStatusDisplay? WeaponStatus { get; set; }

    /// <summary>From slot 1 on.</summary>
    [Authored] private List<SubEquipStatusDisplay> SubUnitStatusList { get; set; } = [];
    [Authored] private List<SubEquipStatusDisplay> SubWeaponStatusList { get; set; } = [];
    [Authored] private List<AbilityDisplayData> MainAbilityDisplayList { get; set; } = [];
    [Authored] private List<AbilityDisplayData> SubAbilityDisplayList { get; set; } = [];
    [Authored] private SceneObject? MainAbilityZeroDisplayObj { get; set; }
    [Authored] private SceneObject? SubAbilityZeroDisplayObj { get; set; }

    /// <summary>Nobody asks for it at present.</summary>
    public Action<UnitIconExtension>? OnClickUnitIcon { get; set; }
    public Action<WeaponIconExtension>? OnClickWeaponIcon { get; set; }

    /// <summary>Gets the id of what the slot holds, 0 for nothing, and the slot's number.</summary>
    public Action<int, int>? OnClickSubUnitSlot { get; set; }
    public Action<int, int>? OnClickSubWeaponSlot { get; set; }

    public void Setup(UserDeckData? userDeck, Player ownerPlayer)
    {
        // Without a deck the display stays as it was: nothing that an earlier deck put there is
        // cleared.
        if (userDeck is null) return;
        // The player's Status has to be loaded by now; its rank decides further down which sub
        // slots are open.
        var (view, rank) = (new ClientDeckData(userDeck, ownerPlayer), ownerPlayer.Status!.rank);
        // Stays ahead of the reads of view below, which take totals and ability lists from it.
        view.CalculateParameter(isSafe: false);
        DeckNumberSprite.Show(ImageResourceSetting.Other.Deck.GetDeckNumberIconName(userDeck.deck_number));
        DeckNumberLabel.Write($"{userDeck.deck_number}");
        TotalLabel.Write($"{view.DeckStatusWithoutAbility.Total}");
        DeckStatusLabel.SetStatus(view.DeckStatusWithoutAbility);
        UnitStatusLabel.SetStatus(view.UnitStatus);
        WeaponStatusLabel.SetStatus(view.WeaponStatus);
        SubEquipStatusLabel.SetStatus(view.SubEquipStatus);
        // Assigned before the panel's own Setup, and overwritten on each call, with null too if
        // nobody listens.
        if (UnitStatus.Exists()) UnitStatus.OnClickIcon = OnClickUnitIcon;
        if (UnitStatus.Exists()) UnitStatus.Setup(userDeck.main_user_unit_id, ownerPlayer, isSelect: true);
        if (WeaponStatus.Exists()) WeaponStatus.OnClickIcon = OnClickWeaponIcon;
        if (WeaponStatus.Exists()) WeaponStatus.Setup(userDeck.main_user_weapon_id, ownerPlayer);
        foreach (var (index, slot) in SubUnitStatusList.Index())
        {
            // List positions count from 0 and slots from 1, so position 0 looks for slot_number 1.
            // A missing list or entry gives id 0, which stands for an empty slot.
            var id = userDeck.sub_unit_list?.FirstOrDefault(entry => entry.slot_number == index + 1)?.user_unit_id ?? 0;
            slot.OnClickSubEquipSlot = OnClickSubUnitSlot;
            // The release ranks are looked up by slot number, so the master data needs an entry
            // for each slot that the scene puts in the list.
            slot.Setup(ownerPlayer.GetUnitData(id), ownerPlayer, index + 1, rank, MasterData.SubUnitSlotReleaseRankDict[index + 1]);
        }
        foreach (var (index, slot) in SubWeaponStatusList.Index())
        {
            var id = userDeck.sub_weapon_list?.FirstOrDefault(entry => entry.slot_number == index + 1)?.user_weapon_id ?? 0;
            slot.OnClickSubEquipSlot = OnClickSubWeaponSlot;
            slot.Setup(ownerPlayer.GetWeaponData(id), ownerPlayer, index + 1, rank, MasterData.SubWeaponSlotReleaseRankDict[index + 1]);
        }
        // Fill does its work inside the argument, so this call is also what fills the ability
        // list; the object for having none shows only when it returns 0.
        MainAbilityZeroDisplayObj.SetShown(AbilityDisplayData.Fill(MainAbilityDisplayList, view.MainAbilityDataList) == 0);
        SubAbilityZeroDisplayObj.SetShown(AbilityDisplayData.Fill(SubAbilityDisplayList, view.SubAbilityDataList) == 0);
    }

    public void Release()
    {
        if (UnitStatus.Exists()) UnitStatus.Release();
        if (WeaponStatus.Exists()) WeaponStatus.Release();
        foreach (var slot in SubUnitStatusList.Concat(SubWeaponStatusList)) slot.Release();
    }
}
