namespace ONYR.Tools;

/// <summary>
/// Joins the parts of fights that no stage needs at present, so that they can be seen at work: the fields of view of a unit and an enemy,
/// further shapes of warnings, an effect in a cut-in, a curtain, buttons of fixed stamps, and the own panel on a screen with a tablet's
/// proportions.
/// </summary>
public sealed class BattlePartsGallery : MenuViewer
{
    private const int Archer = 1004001, Bow = 310103, Imp = 33110010, Rain = 2, Distance = 60;
    private const float PhoneAspect = GameScreen.LayoutWidth / GameScreen.LayoutHeight;

    private BattlePlayerController? unit;
    private BattleEnemyController? enemy;
    private bool isTablet, isCovered;

    /// <summary>What the camera looks at.</summary>
    [Authored] public SceneObject Anchor { get; set; } = null!;
    [Authored] public SceneObject UnitSight { get; set; } = null!;
    [Authored] public SceneObject EnemySight { get; set; } = null!;

    /// <summary>A box as wide as the screen that the own panel is laid out for.</summary>
    [Authored] public Box Screen { get; set; } = null!;

    private static MyPlayerStatusUI Panel => BattleStatusUIManager.Instance.MyPlayerStatusUI;
    private static BattleUIObjectPlacementManager Hands => BattleUIObjectPlacementManager.Instance;

    protected override void Opened()
    {
        base.Opened();
        var camera = BattleMainCameraController.Instance;
        camera.cameraSettings.DistanceToTarget = Distance;
        camera.SetMainTarget(Anchor);
        Hands.ChangeBattleUIPlacementType(BattleUIPlacementType.RIGHT);
        StartRoutine(Gather());
    }

    [Callable]
    private void Attack()
    {
        if (unit.Exists()) unit.Attack(Rain);
    }

    [Callable]
    private void Notice()
    {
        if (enemy is not { EnemyTargeting: { } sight }) return;
        if (sight.IsDiscovery) sight.SetUndiscovery();
        else sight.SetDiscovery(unit);
    }

    [Callable]
    private void ChangeScreen()
    {
        isTablet = !isTablet;
        var aspect = isTablet ? MyPlayerStatusUI.TABLET_ASPECT : PhoneAspect;
        Panel.UpdateView(aspect);
        Screen.Width = (int)MathF.Round(aspect * GameScreen.LayoutHeight);
        Hands.ChangeBattleUIPlacementType(Hands.ActivePlacementType);
    }

    [Callable]
    private void ChangeHand() => Hands.ChangeBattleUIPlacementType(
        Hands.ActivePlacementType == BattleUIPlacementType.RIGHT ? BattleUIPlacementType.LEFT : BattleUIPlacementType.RIGHT);

    [Callable]
    private void DrawCurtain()
    {
        isCovered = !isCovered;
        if (isCovered) FadeLayer.Instance.FadeOut();
        else FadeLayer.Instance.FadeIn();
    }

    private IEnumerator Gather()
    {
        var maker = BattleCharacterGenerator.Instance;
        var deck = new ClientDeckData { DeckStatus = new(1000, 300, 100, 100) };
        yield return maker.CreatePlayerCharaAsync(Archer, new(Archer, Bow), null, "", made => unit = made, deck);
        yield return maker.CreateEnemyCharaAsync(Imp, null, "", made => enemy = made, enemyStatusId: 0);
        if (!unit.Exists() || !enemy.Exists()) yield break;
        (unit.isUser, unit.testMode, enemy.testMode) = (true, true, true);
        enemy.Transform.Position = new(3, 0, 9);
        (unit.CurrAngle, enemy.CurrAngle) = (Vector2.UnitY, -Vector2.UnitY);
        StageManager.Instance.SetUserPlayerChara(unit);
        BattlePlayerSynchroManager.Instance.AddSynchroPlayer(RealtimeNetwork.LocalPlayer.ID, unit);

        var unitSight = Util.Instantiate<PlayerTargetingView>(UnitSight, unit.SceneObject);
        unitSight.Setup(unit, unitSight.DefaultTargetingViewColor);
        var enemySight = Util.Instantiate<EnemyTargetingView>(EnemySight, enemy.SceneObject);
        enemySight.Setup(enemy, enemySight.DefaultTargetingViewColor);

        BattleStatusUIManager.Instance.SetupMyPlayerStatusUI();
        yield return BattleStatusUIManager.Instance.SetupBadgeStatusUI();
        BalloonManager.Instance.Setup();
        yield return BattleStampDataManager.Instance.Load();
    }
}
