namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>One featured unit, or two featured weapons.</summary>
public sealed record GachaAppealItem(GachaAppealItem.AppealItemType ItemType, int ItemId1, int ItemId2)
{
    public enum AppealItemType { UNIT, WEAPON }
}

/// <summary>Shows one kind of featured item.</summary>
public abstract class GachaAppealItemViewBase : ComponentBase
{
    public abstract void Setup(GachaAppealItem appealItem, PagerDragScrollView pagerDragView, Action onSetupComplete);
    public abstract void ViewIn(Action onFinishAnimation);
    public abstract void ViewOut(Action onFinishAnimation);
    public abstract void Release();

    /// <summary>Where the pictures of an item lie.</summary>
    public abstract IEnumerable<string> PackagesOf(GachaAppealItem item);

    /// <summary>The item stays for as long as this holds.</summary>
    public virtual bool IsAction() => false;

    public virtual void CancelAction() { }
}
