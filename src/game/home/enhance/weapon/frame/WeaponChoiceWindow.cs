/*
 * Lets the player pick one weapon and carries that pick into the screen's shared choices. When the
 * list base has worked out which weapons are selectable and the starting id, this class sets the
 * prompt and calls Select. Taps and favourite changes also end in Select, which keeps the panels
 * and the decision button in step with selectWeaponId. The decision then writes that id into the
 * window parameter.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>
/// A list from which one weapon is chosen. Its panel shows the choice; a window adds its rule and what the decision does.
/// </summary>
public abstract class WeaponChoiceWindow<TScreen, TParameter> : WeaponListWindowBase<TScreen, TParameter>
    where TScreen : WeaponScreenBase where TParameter : WeaponWindowParameterBase
{
    private const string NoChoice = "いま選べる武器はありません";

    /// <summary>Stands there as long as nothing is chosen.</summary>
    protected virtual string AskForChoice => "下の一覧から選んでください";

    protected virtual bool CanSelect(UserWeaponData weapon) => true;

    protected virtual IconAvailableLevel AvailabilityOf(UserWeaponData weapon) =>
        Enhancement.Availability(hasNextStep: true, CanSelectUserWeapon(weapon.user_weapon_id));

    /// <summary>Makes the choice the base weapon, and goes on to the next window.</summary>
    public override void OnClickDecisionButton()
    {
        if (windowParameter.Choices.SetBaseWeapon(selectWeaponId)) GoForward(1);
    }

    /// <summary>
    /// An id the player no longer owns fails the pattern and counts as not selectable. The base
    /// caches the answer until UpdateCanSelectFlag runs for that id.
    /// </summary>
    protected sealed override bool CanSelectUserWeaponRequirement(int userWeaponId) =>
        Player.GetWeaponData(userWeaponId) is { } weapon && CanSelect(weapon);

    protected sealed override void OnSetupIconState(WeaponIconExtension icon, int userWeaponId) =>
        icon.ShowAvailability(AvailabilityOf(icon.Record!));

    protected override Task? OnWeaponListWindowActive()
    {
        weaponBottomButton!.SetDecisionButtonActive(BottomDecisionButtonActive && HasWeapons);
        var note = selectWeaponStatusDisplay.Exists() ? selectWeaponStatusDisplay.NotSelectedDisplayRoot
            : selectWeaponAbilityDisplay!.NotSelectedDisplayRoot;
        note!.GetComponent<Label>()!.Text = HasChoice ? AskForChoice : NoChoice;
        Select(selectWeaponId);
        return null;
    }

    protected override Task? OnWeaponListWindowInactive() => null;

    protected override void OnClickWeaponIcon(WeaponIconExtension icon)
    {
        if (icon.UserWeaponId != selectWeaponId) Select(icon.UserWeaponId);
    }

    protected override void OnUpdateFavorite(WeaponIconExtension icon)
    {
        // The base has already recomputed this weapon's flag, so the icon and, if it is the chosen
        // weapon, the decision button pick up the new answer.
        OnSetupIconState(icon, icon.UserWeaponId);
        Select(selectWeaponId);
    }

    protected virtual void Select(int userWeaponId)
    {
        // The id is stored even when it can't be selected; the panels still show that weapon and
        // only the button is refused.
        var weapon = Player.GetWeaponData(selectWeaponId = userWeaponId);
        if (selectWeaponStatusDisplay.Exists()) selectWeaponStatusDisplay.SetWeapon(weapon);
        if (selectWeaponAbilityDisplay.Exists()) selectWeaponAbilityDisplay.SetWeapon(weapon);
        weaponBottomButton!.SetDecisionButtonState(CanSelectUserWeapon(userWeaponId));
    }
}
