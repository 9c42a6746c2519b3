namespace ONYR.UI.Utility.Battle;

/// <summary>Moves an element of the HUD to its place for the right or the left hand.</summary>
public sealed class BattleUIObjectPlacementController : ComponentBase
{
    /// <summary>The element's layout for one hand.</summary>
    public sealed class UIObjectData
    {
        [Authored] public Vector3 position { get; set; }

        /// <summary>Degrees, in the world.</summary>
        [Authored] public Vector3 rotation { get; set; }

        [Authored] public Vector3 scale { get; set; } = Vector3.One;
        [Authored] public TweenPosition? tweenPosition { get; set; }
        [Authored] public Vector3 tweenPositionFrom { get; set; }
        [Authored] public Vector3 tweenPositionTo { get; set; }
        [Authored] public Label? uiLabel { get; set; }
        [Authored] public Pivot uiLabelPivot { get; set; }
    }

    private readonly Subscriptions events = new();

    /// <summary>A change of these shows when the hand changes, or when the element is next enabled.</summary>
    [Authored("right")] public UIObjectData RightPlacementData { get; set; } = new();

    [Authored("left")] public UIObjectData LeftPlacementData { get; set; } = new();

    /// <summary>The edge at which it hangs for each hand. At present everything stays where its template has it.</summary>
    [Authored] private UIEdgeAdjuster? RightHandUIEdgeAdjuster { get; set; }
    [Authored] private UIEdgeAdjuster? LeftHandUIEdgeAdjuster { get; set; }

    /// <summary>Nobody reads it at present.</summary>
    public BattleUIPlacementType ActivePlacementType { get; private set; } = BattleUIPlacementType.NONE;

    protected override void Created() => BattleUIObjectPlacementManager.Listen(events, UpdateUIPlacement);

    protected override void OnEnabled()
    {
        if (BattleUIObjectPlacementManager.Validation()) UpdateUIPlacement(BattleUIObjectPlacementManager.Instance.ActivePlacementType);
    }

    protected override void Destroyed() => events.Clear();

    public void UpdateUIPlacement(BattleUIPlacementType type)
    {
        ActivePlacementType = type;
        if (type == BattleUIPlacementType.RIGHT) Apply(RightPlacementData, RightHandUIEdgeAdjuster);
        else if (type == BattleUIPlacementType.LEFT) Apply(LeftPlacementData, LeftHandUIEdgeAdjuster);
    }

    private void Apply(UIObjectData layout, UIEdgeAdjuster? anchor)
    {
        if (anchor.Exists()) SceneObject.SetParent(anchor.SceneObject, keepWorld: false);
        if (layout.uiLabel.Exists()) layout.uiLabel.Pivot = layout.uiLabelPivot;
        (Transform.LocalPosition, Transform.Euler, Transform.LocalScale) = (layout.position, layout.rotation, layout.scale);
        if (layout.tweenPosition is TweenPosition slide) (slide.From, slide.To) = (layout.tweenPositionFrom, layout.tweenPositionTo);
    }
}
