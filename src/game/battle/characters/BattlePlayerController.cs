namespace ONYR.UI.Utility.Battle;

/// <summary>A unit in a fight: the user's own, another player's, or an ally without a player.</summary>
public sealed class BattlePlayerController : BattleCharacterController
{
    public bool isUser;

    [Authored] public BattlePlayerParameter PlayerParameter { get; set; } = null!;
}

/// <summary>What a unit brings into a fight.</summary>
public sealed class BattlePlayerParameter : ComponentBase
{
    [Authored] public int UnitID { get; set; }
}
