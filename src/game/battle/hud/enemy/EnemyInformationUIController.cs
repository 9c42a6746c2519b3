/*
 * Binds the panel to one enemy at a time. Setup subscribes to the enemy's hit points and fills in
 * the name and attribute, then leaves the display, face and gauge to an action that runs once the
 * faces are ready. From then on each change of hit points moves the gauge and picks the face
 * again. ChangeDisplayType decides whether a new display is allowed and remembers it, and
 * ChangeInformationUI carries it out. State icons are separate: CreateStateIconController has to
 * come before SetupStateController.
 */
namespace ONYR.UI.Utility.Battle;

public enum EnemyInformationDisplayType
{
    NONE,
    ALL,

    /// <summary>Only the face.</summary>
    SERIF,
}

/// <summary>The panel at the top of the screen that shows one strong enemy: hit points, name, attribute, states and face.</summary>
public sealed partial class EnemyInformationUIController : Component
{
    private readonly Subscriptions events = new();
    private BattleEnemyController? battleEnemyController;
    private BattleStateIconController? stateIcons;

    [Authored] private SceneObject UiObject { get; set; } = null!;
    [Authored] private DoubleGaugeController HpGaugeController { get; set; } = null!;
    [Authored] private SceneObject StateIconTemplate { get; set; } = null!;
    [Authored] private SceneObject StateIconRoot { get; set; } = null!;
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private FacialExpressionChangeController FacialExpressionChangeController { get; set; } = null!;
    [Authored] private Sprite? Background { get; set; }
    [Authored] private Sprite? AttributeIcon { get; set; }

    public EnemyInformationDisplayType DisplayType { get; private set; }

    /// <summary>The panel shows as soon as the enemy's faces are there.</summary>
    public void Setup(BattleEnemyController enemy)
    {
        // Leaves the former enemy first; otherwise its hits would go on moving this gauge.
        events.Clear();
        events.Add(() => enemy.ChangeHpEvent += UpdateHpGauge, () => enemy.ChangeHpEvent -= UpdateHpGauge);
        battleEnemyController = enemy;
        SetAttributeIcon(enemy);
        // An enemy without master data gets an empty name.
        NameLabel.Text = MasterData.Enemy.GetSpecifiedMaster(enemy.EnemyParameter.EnemyId)?.name ?? "";
        SetupFacialExpressionChangeController(enemy, () =>
        {
            ChangeDisplayType(EnemyInformationDisplayType.ALL);
            FacialExpressionChangeController.ResetFacialExpressionType();
            // Anger goes before low hit points here, so an angry enemy that is nearly beaten still
            // starts with the angry face.
            FacialExpressionChangeController.ChangeFacialExpression(
                enemy.CharacterState.IsAnger ? FacialExpressionType.ANGER : Hud.MoodOf(enemy));
            // Sets both bars without a move, as nothing has been lost yet from the player's view:
            // 300 of 1200 puts both at 0.25. The ratio is read when the faces are ready, so it
            // includes hits taken in the meantime.
            HpGaugeController.SetDirectFillAmount(Hud.HpRatio(enemy.Parameter), Hud.HpRatio(enemy.Parameter));
        });
    }

    public void UpdateHpGauge(IObjectParameter parameter)
    {
        // The gauge ignores this while it is hidden, as it is when only the face shows.
        HpGaugeController.UpdateFillAmount(Hud.HpRatio(parameter));
        if (battleEnemyController.Exists()) FacialExpressionChangeController.ChangeFacialExpression(Hud.MoodOf(battleEnemyController));
    }

    public void SetAttributeIcon(BattleEnemyController? enemy)
    {
        if (enemy.Exists())
            AttributeIcon.ShowPicture(
                ImageResourceSetting.Battle.GetEnemyAttributeIconName((UnitAttributeKind)enemy.EnemyParameter.Attribute));
    }

    /// <summary>
    /// Doesn't touch DisplayType, so a direct call leaves the rule in ChangeDisplayType working
    /// with the former type.
    /// </summary>
    public void ChangeInformationUI(EnemyInformationDisplayType type)
    {
        if (!Enum.IsDefined(type)) return;
        var isWhole = type == EnemyInformationDisplayType.ALL;
        HpGaugeController.SetShown(isWhole);
        StateIconRoot.SetShown(isWhole);
        Background.SetShown(isWhole);
        NameLabel.SetShown(isWhole);
        if (type == EnemyInformationDisplayType.NONE) InactiveAllFacialExpressionChange();
        UiObject.SetActive(type != EnemyInformationDisplayType.NONE);
    }

    /// <summary>The face alone never takes the place of the whole panel.</summary>
    public void ChangeDisplayType(EnemyInformationDisplayType type)
    {
        // SERIF passes only from NONE; from ALL or SERIF it is dropped. NONE and ALL pass from any
        // type.
        if (!Enum.IsDefined(type) || type == EnemyInformationDisplayType.SERIF && DisplayType != EnemyInformationDisplayType.NONE) return;
        ChangeInformationUI(DisplayType = type);
    }

    public void CreateStateIconController()
    {
        // Made once and then reused for each later character.
        if (!stateIcons.Exists()) stateIcons = Util.Instantiate<BattleStateIconController>(StateIconTemplate, StateIconRoot);
    }

    public void SetupStateController(BattleCharacterController character)
    {
        if (stateIcons.Exists()) stateIcons.Setup(character);
    }

    public void SetupFacialExpressionChangeController(BattleEnemyController enemy, Action? action) =>
        FacialExpressionChangeController.Setup(enemy, action);

    public void InactiveAllFacialExpressionChange() => FacialExpressionChangeController.InactiveAllFacialExpressionChangeObject();

    /// <summary>
    /// The enemy may outlive the panel, and its event would go on calling a destroyed one.
    /// </summary>
    protected override void Destroyed() => events.Clear();
}
