/*
 * Translates between tab buttons and operation types for one listener, and shows a badge for each
 * type that has one. Setup stores the listener and selects the first tab, OnChangeTab passes on
 * what the player picks, and Release lets the listener go. A button's index is its type's distance
 * from NORMAL, so a change to the enum's values or to the button order has to be made in both.
 */
using static ONYR.Data.Const.ChallengeConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>The four tabs over the challenges, each with the number of rewards that wait there.</summary>
public sealed class ChallengeTabController : Component
{
    public sealed class ChallengeBadgeData
    {
        [Authored] public OperationType OperationType { get; set; } = OperationType.NORMAL;
        [Authored] public SceneObject BadgeObject { get; set; } = null!;
        [Authored] public Label BadgeNumberLabel { get; set; } = null!;
    }

    private Action<OperationType>? onChangeTab;

    [Authored] private ChallengeBadgeData[] BadgeDatas { get; set; } = [];

    /// <summary>Its buttons stand in the order of the operation types.</summary>
    [Authored] private RadioButtonController TabButtonCtrl { get; set; } = null!;

    public void Setup(Action<OperationType> onChangeTab, OperationType startTab)
    {
        this.onChangeTab = onChangeTab;
        // NORMAL gives button 0, and the type one above it button 1.
        TabButtonCtrl.InitButtonSelectState(startTab - OperationType.NORMAL);
    }

    public void SetBadge(OperationType operationType, int count)
    {
        // A type without a badge entry is passed over; of two entries for the same type only the
        // first is used.
        if (Array.Find(BadgeDatas, badge => badge.OperationType == operationType) is not { } badge) return;
        // A count of 0 hides the badge.
        badge.BadgeObject.SetActive(count > 0);
        badge.BadgeNumberLabel.Text = $"{count}";
    }

    public void SetButtonEnable(OperationType operationType, bool isEnable) =>
        TabButtonCtrl.SetButtonEnableState(operationType - OperationType.NORMAL, isEnable);

    /// <summary>
    /// Undoes the subtraction made in Setup: index 2 becomes the type two above NORMAL. After
    /// Release a click reaches nobody.
    /// </summary>
    [Callable] public void OnChangeTab(int selectionIndex) => onChangeTab?.Invoke(OperationType.NORMAL + selectionIndex);

    public void Release() => onChangeTab = null;

    protected override void Destroyed() => Release();
}
