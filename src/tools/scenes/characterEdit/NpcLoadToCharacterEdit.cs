namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

/// <summary>Makes the edit scene's allies: units that a behaviour tree plays.</summary>
public sealed class NpcLoadToCharacterEdit : Component
{
    public sealed class NpcLoadUISetting
    {
        [Authored] public TextInput aiIdInput { get; set; } = null!;
        [Authored] public CheckBox npcToggle { get; set; } = null!;
    }

    /// <summary>What the input starts with, and later the last that was read from it.</summary>
    [Authored] private int aiId { get; set; }
    [Authored] private NpcLoadUISetting npcLoadUISetting { get; set; } = null!;

    public TextInput AiIdInput => npcLoadUISetting.aiIdInput;
    public bool EnableNpc { get => npcLoadUISetting.npcToggle.IsChecked; set => npcLoadUISetting.npcToggle.IsChecked = value; }

    public void Init() => AiIdInput.Value = $"{aiId}";

    public IEnumerator CreateNpc(int unitId, BattleDeckData deckData, SceneObject root, int customMotionTypeId,
        Action<BattlePlayerController> callBack)
    {
        if (!AiIdInput.TryRead(out int id)) yield break;
        yield return BattleCharacterGenerator.Instance.CreateNpcCharaAsync(unitId, aiId = id, deckData, root, "", npc =>
        {
            if (npc.AIController.Exists()) npc.AIController.ChangeActive(true);
            callBack(npc);
        }, null, customMotionTypeId);
    }
}
