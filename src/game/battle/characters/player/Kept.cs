namespace ONYR.UI.Utility.Battle;

public partial class BattlePlayerController
{
    public int CurrActionSkillID
    {
        get => currAttackID;
        set => currAttackID = value;
    }
}

/// <summary>A member of a room together with the object of its unit.</summary>
public sealed record RealtimePlayerProperty(int memberId, SceneObject player);
