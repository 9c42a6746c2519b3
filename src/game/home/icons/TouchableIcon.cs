namespace ONYR.UI.Scenes.Myroom;

/// <summary>What a tap on an icon does: it opens the detail window, or else tells the icon's owner. An introduction never opens.</summary>
[Flags] public enum UnitIconClickActionType { OPEN_DETAIL = 1, OPEN_INTRODUCTION = 2, CALL_BACK = 8, INVALID = -1 }

/// <summary>An icon that answers a tap as its owner wishes, and a hold with its detail window.</summary>
public abstract class TouchableIcon : ComponentBase
{
    private int clickAction = (int)UnitIconClickActionType.CALL_BACK;
    private bool wasHeld;

    [Authored] protected OnyrHoldButton HoldButton { get; private set; } = null!;

    public bool IsEnableClick { get; set; }
    public bool IsHoldPress { get; set; }

    public static bool IsEnableAction(int actionValue, int checkType) => (actionValue & checkType) == checkType;

    public void SetClickAction(int actionValue) => clickAction = actionValue;

    protected abstract void CallBack();
    protected abstract void OpenDetail();

    protected virtual void Held() => TryOpenDetail();

    protected override void Created() =>
        (HoldButton.OnPressAction, HoldButton.OnHoldPress, HoldButton.OnNormalPress) = (() => wasHeld = false, Hold, Tap);

    protected void TryOpenDetail()
    {
        if (!NavigationHelper.IsExistTransitionObject()) OpenDetail();
    }

    private void Hold()
    {
        if (!IsHoldPress) return;
        wasHeld = true;
        OnyrSound.Instance.PlaySE(OutGameSEKind.ICON_HOLD_PRESS);
        Held();
    }

    private void Tap()
    {
        if (!IsEnableClick || wasHeld) return;
        if (IsEnableAction(clickAction, (int)UnitIconClickActionType.OPEN_DETAIL)) TryOpenDetail();
        else if (IsEnableAction(clickAction, (int)UnitIconClickActionType.CALL_BACK)) CallBack();
    }
}
