/*
 * Fills the pages about one deck and carries the favourite marks back to the player's records.
 * SetupAsync looks up the main unit and weapon and comes before everything else;
 * OnFinishFadeProcess then shows all pages. At the end UpdateFavoriteState has to run before
 * Release, because both depend on isOwnerPlayer.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

/// <summary>The pages about a deck: its values, its main unit, its main weapon, and what the sub slots add.</summary>
public sealed class DeckDetailWindowController : ComponentBase
{
    /// <summary>
    /// Both are set by SetupAsync, which reads their favorite_flag straight away: a deck whose main
    /// unit or weapon its owner lacks fails there.
    /// </summary>
    private UserUnitData? userUnit;
    private UserWeaponData? userWeapon;
    /// <summary>
    /// True while the deck on show belongs to the logged-in player. It is passed to the favourite
    /// icons and decides whether their state is sent.
    /// </summary>
    private bool isOwnerPlayer;

    [Authored] private DeckStatusDisplay[] DeckStatus { get; set; } = [];
    [Authored] private UnitStatusDisplay[] UnitStatus { get; set; } = [];
    [Authored] private WeaponStatusDisplay WeaponStatus { get; set; } = null!;
    [Authored] private FavoriteIconController UnitFavoriteIconCtrl { get; set; } = null!;
    [Authored] private FavoriteIconController WeaponFavoriteIconCtrl { get; set; } = null!;
    [Authored] private SwipePagerController SwipePagerCtrl { get; set; } = null!;

    public Task SetupAsync(UserDeckData userDeck, Player ownerPlayer, int startPage)
    {
        (userUnit, userWeapon) =
            (ownerPlayer.GetUnitData(userDeck.main_user_unit_id)!, ownerPlayer.GetWeaponData(userDeck.main_user_weapon_id)!);
        // Ids are compared, not objects, so another Player instance with the same user_id still
        // counts as the owner.
        isOwnerPlayer = ownerPlayer.Status!.user_id == UserData.Player.Status!.user_id;
        foreach (var page in DeckStatus) page.Setup(userDeck, ownerPlayer);
        foreach (var page in UnitStatus) page.Setup(userUnit, ownerPlayer);
        WeaponStatus.Setup(userWeapon, ownerPlayer);
        UnitFavoriteIconCtrl.Setup(userUnit.favorite_flag, null, isOwnerPlayer, isShow: true);
        WeaponFavoriteIconCtrl.Setup(userWeapon.favorite_flag, null, isOwnerPlayer, isShow: true);
        return SwipePagerCtrl.SetupAsync(null, startPage, isChangeFinished: false);
    }

    /// <summary>
    /// For another player's deck this finishes at once. Otherwise it sends what the two icons show
    /// at the time of the call. The weapon's request sits in a lambda, so it is made when the
    /// unit's has ended and reads its icon only then.
    /// </summary>
    public Task UpdateFavoriteState() => !isOwnerPlayer ? Task.Empty()
        : new Task(Belongings<UserUnitData>.Kind.SetFavoriteAsync(userUnit!, UnitFavoriteIconCtrl.IsFavorite))
            .ContinueWith(() => Belongings<UserWeaponData>.Kind.SetFavoriteAsync(userWeapon!, WeaponFavoriteIconCtrl.IsFavorite));

    public void OnFinishFadeProcess() => SwipePagerCtrl.ShowAllPages();

    [Callable]
    public void OnClickCloseButton()
    {
        // The neighbours are there to be swiped in, and not while the window leaves.
        SwipePagerCtrl.DisableNotCenterObject();
        NavigationHelper.GoBackWindow();
    }

    public void Release()
    {
        // With the flag down, a later UpdateFavoriteState does nothing until SetupAsync has run
        // again.
        isOwnerPlayer = false;
        foreach (var page in DeckStatus) page.Release();
        foreach (var page in UnitStatus) page.Release();
        WeaponStatus.Release();
        SwipePagerCtrl.Release();
    }
}
