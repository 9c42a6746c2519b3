/*
 * Runs the menu of the weapon workshop, where each button enters another screen and two of them
 * need a rank. Setup prepares the background and the money display, and SetupLocks opens or closes
 * the two buttons. If the unlocking of one is still due, it also finishes the tutorial and loads
 * the breaking lock into the door's Production. OnEntered plays the locks it finds there, so
 * loading has to come before it, and Release empties them again.
 */
using static ONYR.Data.Const.TutorialConst;
using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;

namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The buttons of the workshop's entrance. Forging and inheritance open with the player's rank.</summary>
public sealed class WeaponTopMenuController : EnhanceTopController
{
    /// <summary>A closed button says the same as the lock that breaks over it later.</summary>
    public const string LOCK_MASSAGE_FORMAT = WeaponTopMenuProduction.LOCK_MASSAGE_FORMAT;

    /// <summary>A button that says from which rank it works, and the production that opens it.</summary>
    public sealed class LockMessageButton
    {
        [Authored] public Button Button { get; set; } = null!;
        [Authored] public SceneObject MessageObject { get; set; } = null!;
        [Authored] public Label MessageLabel { get; set; } = null!;
        [Authored] public Sprite Icon { get; set; } = null!;
        [Authored] public ProductionAnimator Production { get; set; } = null!;

        /// <summary>
        /// Sets both states in full, so it can be called again on each visit: closed means no
        /// clicks, the message shown and the icon at half brightness.
        /// </summary>
        public void SetLock(bool open)
        {
            Button.SetEnableEx(open);
            MessageObject.SetActive(!open);
            Icon.Colour = open ? Colour.White : new(0.5f, 0.5f, 0.5f);
        }

        public void SetMessage(string text) => MessageLabel.Text = text;
    }

    [Authored] private MoneyDisplay MoneyDisplay { get; set; } = null!;
    [Authored] private LockMessageButton ForgingButton { get; set; } = new();
    [Authored] private LockMessageButton InheritanceButton { get; set; } = new();

    [Callable] public void GoToUnitTop() => EnhanceDoors.GoToUnitTop();
    [Callable] public void GoToBuildUp() => Enter<WeaponBuildUpScreen>(new WeaponScreenParameter());
    [Callable] public void GoToLimitBreak() => Enter<WeaponLimitBreakScreen>(new WeaponScreenParameter());
    [Callable] public void GoToArousal() => Enter<WeaponArousalScreen>(new WeaponArousalScreenParameter());
    [Callable] public void GoToForging() => Enter<WeaponForgingScreen>(new WeaponScreenParameter());
    [Callable] public void GoToInheritance() => Enter<WeaponInheritanceScreen>(new WeaponInheritanceScreenParameter());
    [Callable] public void GoToList() => Enter<WeaponListScreen>(new WeaponListScreenParameter());

    public Task Setup(Func<string> onGetVoiceName)
    {
        var place = Setup(ImageResourceSetting.Weapon.GetWeaponBuildupMenuBackGroundTextureName(),
            ResourceSetting.Animation.Outgame.WeaponTopBgParticleName(), WeaponConst.NAVI_CHARACTER_ID, onGetVoiceName);
        MoneyDisplay.UpdateMoneyDysplay();
        // The place and the locks are prepared side by side, and the returned task covers both.
        return WhenAllTask(place, new Task(SetupLocks()));
    }

    public override void Release()
    {
        base.Release();
        foreach (var door in (LockMessageButton[])[ForgingButton, InheritanceButton]) door.Production.Release();
    }

    protected override void OnEntered()
    {
        // Only a lock loaded by SetupLock puts a WeaponTopMenuProduction under the door; without
        // one the inner loop has nothing to do and the button stays in view.
        foreach (var door in (LockMessageButton[])[ForgingButton, InheritanceButton])
            foreach (var production in door.Production.GetComponentsInChildren<WeaponTopMenuProduction>())
            {
                // Hidden while the lock breaks in its place; UnLockAnimationPlay shows it again
                // after PRODUCTION_WAIT_TIME, 1.2 seconds.
                door.Button.SceneObject.SetActive(false);
                StartRoutine(production.UnLockAnimationPlay(door.Button.SceneObject));
            }
    }

    private IEnumerator SetupLocks()
    {
        // The second door waits for the first, so if both are due, their tutorials are finished
        // one after the other.
        yield return SetupLock(ForgingButton, EnhancementRules.ForgingRank, UnlockProductionTutorialCategory.WEAPON_FORGING,
            ResourceSetting.Animation.Outgame.WeaponTopUnLockForgingProductionName());
        yield return SetupLock(InheritanceButton, EnhancementRules.InheritanceRank, UnlockProductionTutorialCategory.WEAPON_INHERITANCE,
            ResourceSetting.Animation.Outgame.WeaponTopUnLockInheritanceProductionName());
    }

    /// <summary>The lock breaks once, on the first visit with the rank: its tutorial is finished before the production plays.</summary>
    private static IEnumerator SetupLock(LockMessageButton door, int rank, UnlockProductionTutorialCategory category,
        string productionName)
    {
        // Reaching the rank is enough: if 10 were required, rank 9 would be closed and rank 10
        // open.
        var isOpen = UserData.Player.Status!.rank >= rank;
        // OnEntered hides the button for the animation, so it is shown here in case an earlier one
        // didn't run to its end.
        door.Button.SceneObject.SetActive(true);
        door.SetLock(isOpen);
        door.SetMessage(string.Format(LOCK_MASSAGE_FORMAT, rank));
        // Ends here if the rank is too low, there is no tutorial list, or no entry in it is due;
        // the button is already set by then.
        if (!isOpen || UserData.TutorialList?.Find(IsDue) is not { } due) yield break;
        yield return InitialTutorial.Finish(due);
        // If the asset is missing, the loop below finds nothing to set up and the button is simply
        // open, with its tutorial finished all the same.
        if (Enhancement.HasProduction(productionName)) yield return door.Production.SetupAsync(productionName, null);
        // Setup halts the animator and hides the effect, so the lock stands still until OnEntered
        // plays it.
        foreach (var production in door.Production.GetComponentsInChildren<WeaponTopMenuProduction>()) production.Setup(rank);

        // Due means that the play flag is set, the progress is UNLOCK, and the master row is an
        // unlock tutorial of this door's category. An entry without a master row doesn't count.
        bool IsDue(UserTutorialData tutorial) =>
            tutorial is { tutorial_play_flag: true, progress_id: (int)UnlockProductionTutorialProgress.UNLOCK }
            && InitialTutorial.MasterOf(tutorial) is { type_id: (int)TutorialType.UNLOCK_TUTORIAL } row
                && row.category_id == (int)category;
    }
}
