namespace ONYR.UI.Utility.Battle;

/// <summary>An ally without a player, as a stage has it.</summary>
public sealed class BattleNpcUnitData(MasterBigBattleNpcUnitSettingData setting)
{
    /// <summary>None until it has been made.</summary>
    public BattlePlayerController? PlayerController { get; set; }
    public BattleDeckData BattleDeck { get; set; } = new(setting.unit_id, setting.weapon_id);
    public ClientDeckData ClientDeck { get; set; } = new(setting.big_battle_unit_fixed_parameter_id);
    public int SettingId { get; set; } = setting.big_battle_npc_unit_setting_id;

    /// <summary>The wave in which it joins the fight.</summary>
    public int AppearanceWaveNumber { get; set; } = setting.appearance_wave_number;
    public int AIID { get; set; } = setting.ai_id;

    public bool IsActive
    {
        get => PlayerController.Exists() && PlayerController.IsActive;
        set
        {
            if (PlayerController.Exists()) PlayerController.IsActive = value;
        }
    }
}
