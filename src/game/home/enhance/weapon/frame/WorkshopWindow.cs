/*
 * Gives workshop windows their shared parts and lifecycle. Opening finds or makes the money
 * display, weapon panels and bottom button under the template's roots, then runs the subclass's
 * OnWeaponWindowActive, which can rely on those that the template asks for. The frame-in hook
 * resets the animations, and the end-of-frame hook starts them once the loading window has gone.
 * Closing lets the subclass finish before the panels are cleared. The screen passes its back key
 * to PressBackKey.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>
/// A window of a workshop screen. Its template says which of the shared panels and buttons it has; they are made when it opens.
/// </summary>
public abstract partial class WorkshopWindow : UnmanagedWindowBase
{
    /// <summary>
    /// True when the last start of the animations had to wait at least one frame for the loading
    /// window; handed on to StartAnimation.
    /// </summary>
    private bool isAnimationWait;

    protected SelectWeaponStatusDisplay? selectWeaponStatusDisplay;
    protected SelectWeaponAbilityDisplay? selectWeaponAbilityDisplay;
    protected WeaponBottomButton? weaponBottomButton;

    /// <summary>If set, the back key works only while a touch would reach this object.</summary>
    [Authored] private SceneObject? BackKeyCollisionTargetObj { get; set; }
    [Authored] private SceneObject? MoneyDisplayRoot { get; set; }
    [Authored] private SceneObject? SelectWindowStatusDisplayRoot { get; set; }
    [Authored] private SceneObject? SelectWindowAbilityDisplayRoot { get; set; }
    [Authored] private bool IsBottomButtonEnable { get; set; }
    [Authored] private InfomationSwitchAnimationController? AnimationCtrl { get; set; }

    /// <summary>Made as wide as the window's panel whenever that opens.</summary>
    [Authored] private UIWidget[] WindowWidthWidgetList { get; set; } = [];

    protected static Player Player => UserData.Player;
    /// <summary>
    /// Searched among the parents, so it works only while the window hangs below its screen, where
    /// WindowInstance puts it.
    /// </summary>
    protected WeaponScreenBase Owner => GetComponentInParent<WeaponScreenBase>()!;
    protected virtual bool BottomDecisionButtonActive => true;

    /// <summary>The animations of the window itself and of its panels.</summary>
    protected virtual IEnumerable<InfomationSwitchAnimationController?> Animations =>
    [
        AnimationCtrl,
        selectWeaponStatusDisplay.Exists() ? selectWeaponStatusDisplay.StatusDisplay.AnimationCtrl : null,
        selectWeaponAbilityDisplay.Exists() ? selectWeaponAbilityDisplay.AnimationCtrl : null,
    ];

    /// <summary>The weapons that everybody begins with. They are noted on the player as well.</summary>
    public static UserWeaponData[] GetInitialDistributionWeapons() =>
        [.. Player.InitialWeaponDataList = Player.WeaponDataList!.FindAll(EnhancementRules.IsInitial)];

    public IEnumerator WaitLoadingAsync()
    {
        // With no loading window open this ends at once and leaves the flag as Animate set it,
        // false.
        while (LoadingWindow.Instance!.IsActive)
        {
            isAnimationWait = true;
            yield return null;
        }
    }

    /// <summary>
    /// Passed as onCreate, so it runs once for each button made. Run at every opening, it would add
    /// the handlers again to a reused button, and one press would then go back twice.
    /// </summary>
    public void WeaponFooterOnCreate(WeaponBottomButton button)
    {
        button.BackButton.Clicked.Add(OnClickBackButton);
        button.DecisionButton.Clicked.Add(OnClickDecisionButton);
        button.SetDecisionButtonActive(BottomDecisionButtonActive);
    }

    /// <summary>Finds the child of that name, or makes it from the template of that name.</summary>
    public void SafeCreateObject<T>(SceneObject? target, out T? obj, string objName, Action<T>? onCreate, Action<T>? every)
        where T : Component
    {
        // A window without this root ends up with null here, which is why users of the panels test
        // Exists first.
        obj = null;
        if (!target.Exists()) return;
        obj = ChildOf<T>(target, objName);
        if (!obj.Exists())
        {
            obj = Owner.WindowObjectLoader.Instantiate<T>(objName, target)!;
            // ChildOf searches by this name; without it the next opening would not find the object
            // and would make a second one.
            obj.SceneObject.Name = objName;
            onCreate?.Invoke(obj);
        }
        every?.Invoke(obj);
    }

    /// <summary>The same below the window itself; a child that isn't wanted is destroyed.</summary>
    public void ObjectCreateTask<T>(bool enable, out T? obj, string objName, Action<T>? onCreate, Action<T>? every) where T : Component
    {
        // A null target makes SafeCreateObject clear obj and create nothing.
        SafeCreateObject(enable ? SceneObject : null, out obj, objName, onCreate, every);
        if (!enable && ChildOf<T>(SceneObject, objName) is T unwanted) unwanted.SceneObject.Destroy();
    }

    public abstract void OnClickBackButton();

    public virtual void OnClickDecisionButton() { }

    /// <summary>False means that the key was used up.</summary>
    public virtual bool? OnBackKey()
    {
        OnClickBackButton();
        return false;
    }

    internal void PressBackKey()
    {
        // The key is ignored unless the window is in its Active state. Without a target object,
        // that state alone decides.
        if (State == WindowState.Active && (!BackKeyCollisionTargetObj.Exists() || CommonUI.CanCollidedObject(BackKeyCollisionTargetObj)))
            OnBackKey();
    }

    protected abstract Task? OnWeaponWindowActive();

    protected abstract Task? OnWeaponWindowInactive();

    protected virtual void SetupAnimation()
    {
        // OfType drops the null entries that stand for panels this window doesn't have.
        foreach (var animation in Animations.OfType<InfomationSwitchAnimationController>())
            animation.ResetAnimation(isObjectInActive: true);
    }

    protected virtual void StartAnimation(bool isWait)
    {
        foreach (var animation in Animations.OfType<InfomationSwitchAnimationController>()) animation.StartAnimation(isWait);
    }

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // The refresh is given as the every action, so a display kept from an earlier opening also
        // shows the current money.
        SafeCreateObject<MoneyDisplay>(MoneyDisplayRoot, out _, nameof(MoneyDisplay), null, money => money.UpdateMoneyDysplay());
        SafeCreateObject(SelectWindowStatusDisplayRoot, out selectWeaponStatusDisplay, nameof(SelectWeaponStatusDisplay), null, null);
        SafeCreateObject(SelectWindowAbilityDisplayRoot, out selectWeaponAbilityDisplay, nameof(SelectWeaponAbilityDisplay), null, null);
        ObjectCreateTask(IsBottomButtonEnable, out weaponBottomButton, nameof(WeaponBottomButton), WeaponFooterOnCreate, null);
        // The cast cuts off fractions: a view 640.7 wide gives widgets of 640.
        if (GetComponent<Panel>() is Panel panel)
            foreach (var widget in WindowWidthWidgetList) widget.Width = (int)panel.View.Width;
        return OnWeaponWindowActive();
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => Lifecycle.Chain(OnWeaponWindowInactive()).OnEnd(() =>
    {
        if (selectWeaponStatusDisplay.Exists()) selectWeaponStatusDisplay.Release();
        if (selectWeaponAbilityDisplay.Exists()) selectWeaponAbilityDisplay.Reset();
    });

    protected override Task? OnWindowFrameIn(WindowParameter? parameter)
    {
        SetupAnimation();
        return null;
    }

    protected override void OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        // A routine is started only while the object is active in the hierarchy; otherwise the
        // animations are left as they are.
        if (SceneObject.ActiveInHierarchy) StartRoutine(Animate());

        IEnumerator Animate()
        {
            isAnimationWait = false;
            yield return WaitLoadingAsync();
            StartAnimation(isAnimationWait);
        }
    }

    /// <summary>
    /// The search goes through all depths and includes inactive objects, so the parent test is what
    /// limits it to direct children. A nested object of the same name is not taken for the window's
    /// own.
    /// </summary>
    private static T? ChildOf<T>(SceneObject parent, string name) where T : Component =>
        parent.GetComponentsInChildren<T>(includeInactive: true).Find(child => child.Name == name && child.SceneObject.Parent == parent);
}
