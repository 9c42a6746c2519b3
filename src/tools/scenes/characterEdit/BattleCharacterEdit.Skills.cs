/*
 * Keeps the skill rows and the weapon id for the next unit, and builds the attack buttons of the
 * followed character. Skill ids go round: UpdateSkillIdInput writes them from
 * skillControllerIdList into rows, and UpdateSkillControllerId reads the edited rows back before a
 * unit is made. SetCustomDeck fills all these inputs from a stored deck.
 */
namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

// The skills and the weapon of the next unit, and the buttons that make the followed character attack.
public sealed partial class BattleCharacterEdit
{
    /// <summary>
    /// The rows now shown, which UpdateSkillControllerId reads from top to bottom.
    /// </summary>
    private List<CharaEditSkillInput> skillInputList = [];
    private List<CharaEditAttackButton> attackButtonList = [];
    private int currWeaponIdIndex;

    [Authored] public List<int> skillControllerIdList { get; set; } = [];
    [Authored] public List<int> weaponIdList { get; set; } = [];

    [Authored] private TextInput weaponIdInput { get; set; } = null!;
    [Authored] private PopupList countSkillPopup { get; set; } = null!;
    [Authored] private OnyrScrollView skillIDInputScrollView { get; set; } = null!;

    /// <summary>Makes a row for each skill that the unit is to have.</summary>
    [Callable]
    public void UpdateSkillIdInput()
    {
        if (!countSkillPopup.TryRead(out int count)) return;
        skillInputList = skillIDInputScrollView.Refill<CharaEditSkillInput, int>(Enumerable.Range(1, count), (row, attackId) =>
        {
            row.Setup(attackId);
            // A row beyond the list shows 0: with two ids and a count of 3, the third row gets 0.
            row.IdInput.Value = $"{skillControllerIdList.ElementAtOrDefault(attackId - 1)}";
        });
    }

    /// <summary>Reads the rows. False, and nothing changes, when one of them is no number.</summary>
    public bool UpdateSkillControllerId()
    {
        // The ids are gathered in a new list, so a bad row cannot leave half of the old ones
        // replaced.
        var ids = new List<int>();
        foreach (var row in skillInputList)
        {
            if (!row.IdInput.TryRead(out int id)) return false;
            ids.Add(id);
        }
        skillControllerIdList = ids;
        return true;
    }

    public IEnumerator CreateAttackButton()
    {
        ClearAttackButtons();
        // EditChara is read only after this frame, so a character deleted meanwhile gets no
        // buttons.
        yield return null;
        var ids = EditChara switch
        {
            BattlePlayerController unit =>
                unit.SkillDataList.Select(skill => skill.ActionSkillID).Where(id => id != BattlePlayerController.STANDARD_ATTACK_ID),
            BattleEnemyController enemy => enemy.AttackDataList.Select(attack => attack.AttackId),
            _ => [],
        };
        // With no followed character ids is empty, so the setup that uses editChara does not run.
        attackButtonList = attackButtonScrollView.Refill<CharaEditAttackButton, int>(ids, (button, id) => button.Setup(editChara!, id));
    }

    public IEnumerator UpdateAttackButton()
    {
        // Called after a transformation, which only enemies have.
        if (EditChara is BattleEnemyController) yield return CreateAttackButton();
    }

    private void ClearAttackButtons()
    {
        attackButtonScrollView.Clear();
        attackButtonList.Clear();
    }

    public void SetCustomDeck(CustomDeckSetting deckSetting)
    {
        (unitIdInput.Value, npcLoad.AiIdInput.Value) = ($"{deckSetting.unitId}", $"{deckSetting.aiId}");
        weaponIdInput.Value = $"{deckSetting.weaponId}";
        // An AI id above 0 makes the unit an NPC, which is then neither steered nor followed.
        npcLoad.EnableNpc = deckSetting.aiId > 0;
        controlPlayerToggle.IsChecked = cameraFollowPlayerToggle.IsChecked = !npcLoad.EnableNpc;
        countSkillPopup.SetSilently($"{deckSetting.skillControllerIdList.Count}");
        // A copy, so the deck setting does not share its list. It must be in place before
        // UpdateSkillIdInput, which fills the rows from it.
        skillControllerIdList = [.. deckSetting.skillControllerIdList];
        UpdateSkillIdInput();
    }

    /// <summary>
    /// A step of 0 shows the current entry without moving on.
    /// </summary>
    public void ChangeWeaponId() => weaponIdInput.Step(weaponIdList, ref currWeaponIdIndex, 0);

    // At the ends of the list a typed id stays.
    [Callable]
    public void PrevWeaponId()
    {
        if (currWeaponIdIndex > 0) weaponIdInput.Step(weaponIdList, ref currWeaponIdIndex, -1);
    }

    [Callable]
    public void NextWeaponId()
    {
        if (currWeaponIdIndex < weaponIdList.Count - 1) weaponIdInput.Step(weaponIdList, ref currWeaponIdIndex, 1);
    }
}
