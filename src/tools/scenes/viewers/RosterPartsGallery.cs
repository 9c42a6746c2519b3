/*
 * Sets up list and panel parts with a small made-up player, and lets their buttons and gestures
 * answer. Opened first writes that player's units and weapons into UserData, because nearly all
 * the parts are set up from them. The filter buttons all go through Filter, which keeps the
 * accepted flags in types and attributes and sends them back to the buttons. Parts are found by
 * type among the children, inactive ones included.
 */
namespace ONYR.Tools;

/// <summary>Joins the parts of lists and panels that no screen of the game needs at present, so that they can be seen at work.</summary>
public sealed class RosterPartsGallery : MenuViewer
{
    private static readonly Dictionary<FlickVector, string> ways = new()
    {
        [FlickVector.LEFT] = "左へ",
        [FlickVector.RIGHT] = "右へ",
        [FlickVector.UP] = "上へ",
        [FlickVector.DOWN] = "下へ",
    };

    private SortWeaponTypeFlag types = SortWeaponTypeFlag.ALL;
    private SortAttributeFlag attributes = SortAttributeFlag.FIRE;
    private bool isChosen;

    protected override void Opened()
    {
        base.Opened();
        var (unit, weapons) = (MasterData.Unit.Keys.First(), MasterData.Weapon.Keys.ToList());
        var owner = UserData.Player;
        owner.Status = new() { user_id = 1, rank = 1 };
        owner.UnitDataList = [UserUnitData.Create(1, unit, level: 12, limitBreakLevel: 1)];
        // The numbers 1 and 2 are the ids that the calls below use: weapon 1 is the one compared,
        // weapon 2 the one it is compared with.
        owner.WeaponDataList =
        [
            UserWeaponData.Create(1, weapons[3], level: 10, forgingLevel: 0, limitBreakLevel: 1, []),
            UserWeaponData.Create(2, weapons[^1], level: 4, forgingLevel: 0, limitBreakLevel: 1, []),
        ];

        Part<MasterUnitListScrollView>().Setup([.. MasterData.Unit.Values], owner);
        Part<MasterUnitSortProcess>().Setup();
        Part<DeckUnitPagerItem>().Setup(new() { deck_number = 1, main_user_unit_id = 1 }, owner);
        Part<DeckStrengthNotSelected>().Setup(owner);
        Part<WeaponNotSelectedDisplay>().Setup(owner);
        Part<WeaponDifferenceStatusDisplay>().Setup(owner.WeaponDataList[0], owner);
        Part<WeaponDifferenceStatusDisplay>().UpdateDifferenceStatus(2, owner);
        Part<ItemAmountSliderController>().Setup(new() { amount = 12 });
        Part<UnitListFavoriteStateController>().Setup(owner);
        Part<UnitListFavoriteStateController>().UpdateSelectUnit(1);
        Part<WeaponListFavoriteStateController>().Setup(owner);
        Part<WeaponListFavoriteStateController>().UpdateSelectWeapon(1);
        Part<UnitRarityFlagToggle>().OnCandidateUnitRarityFilter(RarityFlag.ALL);
        // The exclusive or turns one flag over: a press removes a chosen type, the next press
        // brings it back. types and attributes are read at the press, so the latest accepted
        // choice counts.
        foreach (var button in Parts<WeaponTypeFilterButton>()) button.OnClickButton = flag => Filter(types ^ flag, attributes);
        foreach (var button in Parts<AttributeFilterButton>()) button.OnClickButton = flag => Filter(types, attributes ^ flag);
        Filter(types, attributes);
        Part<FlickObjectCtrl>().OnFlickCallback += way => Say("Way", ways[way]);
        var swipe = Part<SwipeButton>();
        (swipe.onLeftActive, swipe.onRightActive) = (() => Say("Side", "おもて"), () => Say("Side", "うら"));
    }

    private void Say(string label, string text) => SceneObject.Find("Gestures/" + label)!.GetComponent<Label>()!.Text = text;

    [Callable] private void SwitchChosen() => Part<SelectStateDisplayController>().SetDisplayObjectState(isChosen = !isChosen);

    /// <summary>
    /// Shares isChosen with SwitchChosen, so that button decides which of the first two switching
    /// parts runs here.
    /// </summary>
    [Callable] private void SwitchPanels() => StartRoutine(Parts<SwitchingAnimationBase>()[isChosen ? 1 : 0].SwitchingObject());

    private void Filter(SortWeaponTypeFlag wantedTypes, SortAttributeFlag wantedAttributes)
    {
        // A refused choice returns before anything is stored, so the fields and the buttons keep
        // the last accepted one.
        if (!Part<FilterErrorPopup>().CanUpdateSortSetting(wantedAttributes, wantedTypes)) return;
        (types, attributes) = (wantedTypes, wantedAttributes);
        foreach (var button in Parts<WeaponTypeFilterButton>()) button.UpdateWeaponTypeFilter(types);
        foreach (var button in Parts<AttributeFilterButton>()) button.UpdateAttributeFilter(attributes);
    }

    /// <summary>
    /// Takes the first match and throws if there is none, so the scene must hold every part asked
    /// for.
    /// </summary>
    private T Part<T>() where T : Component => Parts<T>()[0];
    private List<T> Parts<T>() where T : Component => GetComponentsInChildren<T>(includeInactive: true);
}
