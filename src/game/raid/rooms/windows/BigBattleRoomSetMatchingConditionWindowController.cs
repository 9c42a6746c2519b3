/*
 * Lets the host set a least unit level and a number of members for each role. Setup fills the
 * lists and leaves every condition open; afterwards the host changes single lists or takes the
 * stage's recommended values. The role numbers are worked out from the lists whenever they are
 * read, while UnitLevel is stored, since its list cannot hold every level. Dress runs when a list
 * updates its view, and bars the entry that would leave no role wanted.
 */
using static ONYR.UI.Scenes.BigBattleRoom.Const.BigBattleRoomConst;

namespace ONYR.UI.Scenes.Matching;

/// <summary>The four lists of a matching condition. They never let all three roles be set to nobody.</summary>
public sealed class BigBattleRoomSetMatchingConditionWindowController : ComponentBase
{
    /// <summary>
    /// Kept from Setup, for looking up the recommended values later.
    /// </summary>
    private int stageId;

    [Authored] private UICustomPopupList UnitLevelList { get; set; } = null!;

    /// <summary>Sword, lance and bow.</summary>
    [Authored] private UICustomPopupList[] RoleLists { get; set; } = [];
    [Authored] private UIWidget ViewResource { get; set; } = null!;

    /// <summary>Once the recommended values are taken, a word about them takes turns with the window's question.</summary>
    [Authored] private InfomationSwitchAnimationController AnimationCtrl { get; set; } = null!;

    /// <summary>A recommended level may lie between two steps of the list.</summary>
    public int UnitLevel { get; private set; }
    public int SwordMemberNumber => Members(RoleLists[0]);
    public int LanceMemberNumber => Members(RoleLists[1]);
    public int BowMemberNumber => Members(RoleLists[2]);

    /// <summary>
    /// A value that is not among the items gives -1 and is taken as index 0, the open entry.
    /// </summary>
    private static int Chosen(PopupList list) => Math.Max(0, list.Items.IndexOf(list.Value));

    /// <summary>
    /// The first entry, left open, comes out below zero; the entry at INDEX_OF_AMOUNT_ZERO comes
    /// out as 0, meaning nobody.
    /// </summary>
    private static int Members(PopupList list) => Chosen(list) - INDEX_OF_AMOUNT_ZERO;

    public void Setup(BigBattleRoomSetMatchingConditionWindowParameter windowParam)
    {
        stageId = windowParam.stageId;
        // The 1 taken off keeps the last step below the highest level: with a highest level of 100
        // and steps of 10, 99 / 10 gives 9 steps, so 10 to 90 are offered.
        var steps = Math.Max(0, MasterData.Rarity.Values.Max(rarity => rarity.unit_max_level) - 1) / POPUP_LIST_UNIT_LEVEL_ADD_VALUE;
        Fill(UnitLevelList, Enumerable.Range(1, steps)
            .Select(step => string.Format(POPUP_LIST_UNIT_MAX_LEVEL_TEXT, step * POPUP_LIST_UNIT_LEVEL_ADD_VALUE)));
        UnitLevel = POPUP_LIST_DEFAULT_VALUE;
        // The 1 added makes room for the lowest count too: for three members there are four
        // entries after the open one.
        foreach (var list in RoleLists)
            Fill(list, Enumerable.Range(POPUP_LIST_MIN_VALUE, windowParam.matchingMemberAmount + 1)
                .Select(count => count + POPUP_LIST_TYPE_NUMBER_END));
        AnimationCtrl.ResetAnimation(isObjectInActive: false);
    }

    /// <summary>
    /// Puts the open entry first in each list, so index 0 means no condition everywhere, and
    /// chooses it.
    /// </summary>
    private void Fill(UICustomPopupList list, IEnumerable<string> entries)
    {
        list.Items = [POPUP_LIST_DEFAULT_TEXT, .. entries];
        list.SetCustomViewSource(ViewResource);
        list.onUpdateView = (views, chosen) => Dress(list, views, chosen);
        Choose(list, 0);
    }

    private static void Choose(UICustomPopupList list, int index)
    {
        // Recommended values come from master data and may lie beyond the list; they end up on its
        // last entry.
        index = Math.Clamp(index, 0, list.Items.Count - 1);
        list.SetSilently(list.Items[index]);
        list.SetSelectionNo(index);
    }

    private void Dress(UICustomPopupList list, UIWidget[] views, int chosen)
    {
        // True when both other roles are set to nobody. With sword and lance at 0, bow may not be
        // 0 as well; a role left open is not 0 and so still counts as wanted.
        var isLastWanted = list != UnitLevelList && RoleLists.All(other => other == list || Members(other) == 0);
        for (var i = 0; i < views.Length; i++)
        {
            // A view may be gone or carry no DropDownItem; it is passed over.
            if (!views[i].Exists() || views[i].GetComponent<DropDownItem>() is not DropDownItem item) continue;
            item.SetCheckStatus(i == chosen);
            item.SetEnableSelect(i != INDEX_OF_AMOUNT_ZERO || !isLastWanted);
        }
    }

    [Callable] public void OnClickUnitLevelSettingButton() => UnitLevelList.Show();
    [Callable] public void OnClickSwordSettingButton() => RoleLists[0].Show();
    [Callable] public void OnClickLanceSettingButton() => RoleLists[1].Show();
    [Callable] public void OnClickBowSettingButton() => RoleLists[2].Show();

    [Callable]
    public void OnUnitLevelSettingValueChanged()
    {
        // The level is the index times the step: with steps of 10, the third entry after the open
        // one gives 30.
        UnitLevel = Chosen(UnitLevelList) is > 0 and var step ? step * POPUP_LIST_UNIT_LEVEL_ADD_VALUE : POPUP_LIST_DEFAULT_VALUE;
        OnValueChanged();
    }

    [Callable] public void OnSwordSettingValueChanged() => OnValueChanged();
    [Callable] public void OnLanceSettingValueChanged() => OnValueChanged();
    [Callable] public void OnBowSettingValueChanged() => OnValueChanged();

    /// <summary>The values are no longer the recommended ones.</summary>
    private void OnValueChanged()
    {
        OnyrSystemSEPlayer.Play(SystemSEKind.OK_01);
        AnimationCtrl.ResetAnimation(isObjectInActive: false);
    }

    [Callable]
    public void OnClickRecommendedButton()
    {
        var stage = MasterData.BigBattleStage[stageId];
        UnitLevel = stage.recommended_unit_level is > 0 and var level ? level : POPUP_LIST_DEFAULT_VALUE;
        // The division rounds down to a step, and the next line then writes the exact level over
        // the text. With steps of 10 and a level of 45, the entry for 40 is marked, while the text
        // and UnitLevel say 45.
        Choose(UnitLevelList, stage.recommended_unit_level / POPUP_LIST_UNIT_LEVEL_ADD_VALUE);
        if (UnitLevel > 0) UnitLevelList.SetSilently(string.Format(POPUP_LIST_UNIT_MAX_LEVEL_TEXT, UnitLevel));
        int[] wanted = [stage.recommended_sword_member_number, stage.recommended_lance_member_number, stage.recommended_bow_member_number];
        // Undoes the subtraction in Members. The pairs go by position, so the order must stay
        // sword, lance, bow.
        foreach (var (list, count) in RoleLists.Zip(wanted)) Choose(list, count + INDEX_OF_AMOUNT_ZERO);
        AnimationCtrl.RestartAnimation();
    }
}
