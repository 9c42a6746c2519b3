namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

/// <summary>A preset of the edit scene: a unit with its weapon and skills.</summary>
public sealed class CustomDeckSetting : Component
{
    [Authored] public int unitId { get; set; }

    /// <summary>Above 0 it makes an ally of the unit.</summary>
    [Authored] public int aiId { get; set; }

    [Authored] public int weaponId { get; set; }
    [Authored] public List<int> skillControllerIdList { get; set; } = [];

    [Callable] private void Apply() => GetComponentInParent<BattleCharacterEdit>()!.SetCustomDeck(this);
}
