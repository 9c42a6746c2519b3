namespace ONYR.UI.Utility.Battle;

/// <summary>The unit that a stage imposes on the player in place of the own deck.</summary>
public sealed class BattlePlayableCharacterUnitData(MasterBigBattlePlayableCharacterUnitSettingData setting)
{
    public BattleDeckData BattleDeck { get; set; } = new(setting.unit_id, setting.weapon_id);
    public ClientDeckData ClientDeck { get; set; } = new(setting.big_battle_unit_fixed_parameter_id);

    /// <summary>Nobody reads it at present.</summary>
    public int SettingId { get; set; } = setting.big_battle_player_unit_setting_id;
}
