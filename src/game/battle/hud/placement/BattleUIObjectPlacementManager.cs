namespace ONYR.UI.Utility.Battle;

/// <summary>Holds for which hand the HUD is laid out, and tells everything that moves with it.</summary>
public sealed class BattleUIObjectPlacementManager : SingletonComponentBase<BattleUIObjectPlacementManager>
{
    public event Action<BattleUIPlacementType>? OnChangeUIPlacementType;

    /// <summary>Setting it tells nobody.</summary>
    public BattleUIPlacementType ActivePlacementType { get; set; } = BattleUIPlacementType.NONE;

    public void ChangeBattleUIPlacementType(BattleUIPlacementType type)
    {
        ActivePlacementType = type;
        OnChangeUIPlacementType?.Invoke(type);
    }

    /// <summary>Does nothing in a scene without a manager.</summary>
    public static void Listen(Subscriptions events, Action<BattleUIPlacementType> handler)
    {
        if (!Validation()) return;
        var manager = Instance;
        events.Add(() => manager.OnChangeUIPlacementType += handler, () => manager.OnChangeUIPlacementType -= handler);
    }

    protected override void Created() => BattleMenuSetting.OnChangeHandedness += ChangeBattleUIPlacementType;

    protected override void Destroyed() => BattleMenuSetting.OnChangeHandedness -= ChangeBattleUIPlacementType;
}
