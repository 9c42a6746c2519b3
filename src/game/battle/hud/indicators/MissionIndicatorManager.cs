/*
 * Follows the mission events: a start gives each target an indicator, an update takes it from
 * targets that have fallen, and completion takes it from the rest. Indicators in use are kept by
 * the target's id, and those taken away wait in a stack for the next target. The sparks load in
 * the background, so Emphasise runs both when an indicator is added and when the load ends;
 * whichever comes second has an effect.
 */
using ONYR.UI.Utility.Battle.Indicator;
using static ONYR.Config.ImageResourceSetting.Battle.Indicator;

namespace ONYR.UI.Utility.Battle;

/// <summary>Gives each target of the running mission an indicator, for as long as it stands.</summary>
public sealed class MissionIndicatorManager : SingletonComponentBase<MissionIndicatorManager>
{
    public sealed record MissionIndicatorSetting(IconColorType iconColorType, IconTargetType iconTargetType)
    {
        public string IconName => GetIndicatorIconName(iconTargetType);
        public string DirectorIconName => GetDirectorIconName(iconColorType);
        /// <summary>
        /// Reads the living manager's array, which needs an entry at the index of each colour in
        /// use.
        /// </summary>
        public Colour ParticleColor => Instance.ParticleColorArray[(int)iconColorType];
    }

    public const string PARTICLE_CONTROLLER_RESOURCE_NAME = "indicator_particle_controller";

    /// <summary>Every indicator looks like this.</summary>
    private static readonly MissionIndicatorSetting defaultIndicatorSetting = new(IconColorType.RD, IconTargetType.ENEMY_TARGET);

    /// <summary>By the target's unique id in the stage.</summary>
    private readonly Dictionary<int, MissionIndicatorController> indicatorStockDictionary = [];

    /// <summary>
    /// Switched off, but still with their sparks. AddAllIndicator takes from here before it makes a
    /// new one.
    /// </summary>
    private readonly Stack<MissionIndicatorController> spare = [];
    private readonly Subscriptions events = new();
    private IndicatorParticleController? particleController;
    private Camera mainCamera = null!, uiCamera = null!;

    [Authored] private ViewportRangeDefine ActivateRange { get; set; } = ViewportRangeDefine.OnScreen;
    [Authored] private ViewportRangeDefine ViewRange { get; set; } = ViewportRangeDefine.BetweenPanels;
    [Authored] private SceneObject IndicatorTemplate { get; set; } = null!;

    /// <summary>One for each colour of icon.</summary>
    [Authored] public Colour[] ParticleColorArray { get; set; } = [];

    /// <summary>
    /// Must run before the first mission starts, or that start brings no indicators. MissionManager
    /// has to exist by then.
    /// </summary>
    public void Setup(Camera mainCamera, Camera uiCamera)
    {
        (this.mainCamera, this.uiCamera) = (mainCamera, uiCamera);
        var missions = MissionManager.Instance;
        events.Add(() => missions.MissionStartEvent += AddAllIndicator, () => missions.MissionStartEvent -= AddAllIndicator);
        events.Add(() => missions.MissionUpdateEvent += UpdateAllIndicator, () => missions.MissionUpdateEvent -= UpdateAllIndicator);
        events.Add(() => missions.MissionCompleteEvent += RemoveAllIndicatorByMission,
            () => missions.MissionCompleteEvent -= RemoveAllIndicatorByMission);
        if (!particleController.Exists())
            StartRoutine(AssetLoader.Instance.LoadAsync<IndicatorParticleController>(PARTICLE_CONTROLLER_RESOURCE_NAME, TakeParticles));
    }

    /// <summary>Indicators don't wait for their sparks: one that came after its mission had ended would never be removed.</summary>
    private void TakeParticles(IndicatorParticleController? template)
    {
        particleController = template;
        foreach (var indicator in indicatorStockDictionary.Values) Emphasise(indicator);
    }

    private void Emphasise(MissionIndicatorController indicator)
    {
        if (particleController.Exists() && indicator.Exists())
            indicator.SetParticle(particleController, defaultIndicatorSetting.ParticleColor);
    }

    public void AddAllIndicator(BattleMissionData mission)
    {
        if (Hud.User is not BattlePlayerController user)
        {
            Debug.Log("AddAllIndicator userPlayerがNullである可能性があります。");
            return;
        }
        foreach (var target in mission.TargetObjInfoList)
        {
            // A target that already has an indicator keeps it, so a second mission with the same
            // target doesn't double it.
            if (target.ObjectController is not ObjectController thing || indicatorStockDictionary.ContainsKey(IdOf(thing))) continue;
            if (!spare.TryPop(out var indicator)) indicator = Instantiate<MissionIndicatorController>(IndicatorTemplate, SceneObject);
            indicator.IsActive = true;
            indicator.SetIcon(defaultIndicatorSetting.IconName, defaultIndicatorSetting.DirectorIconName, GetMissionIconName());
            Emphasise(indicator);
            // Needed for a spare one too: it replaces the former target and makes the old route
            // invalid.
            indicator.Setup(user.SceneObject, thing.SceneObject, mainCamera, uiCamera, ActivateRange, ViewRange);
            indicatorStockDictionary[IdOf(thing)] = indicator;
        }
    }

    /// <summary>
    /// Only takes away and never adds. Indicators stay for living enemies and for gimmicks that
    /// still stand; a target object of another kind loses its own at the first update. A target
    /// without an object is passed over by Remove.
    /// </summary>
    public void UpdateAllIndicator(BattleMissionData mission)
    {
        foreach (var target in mission.TargetObjInfoList)
            if (target.ObjectController is not (BattleEnemyController { IsDead: false } or GimmickControllerBase { IsDestroyed: false }))
                Remove(target.ObjectController);
    }

    public void RemoveAllIndicatorByMission(BattleMissionData mission)
    {
        foreach (var target in mission.TargetObjInfoList) Remove(target.ObjectController);
    }

    /// <summary>
    /// Destroys the indicators in use instead of keeping them as spares; those already in the stack
    /// stay there.
    /// </summary>
    public void RemoveAllIndicator()
    {
        DestroySceneObject(indicatorStockDictionary.Values);
        indicatorStockDictionary.Clear();
    }

    /// <summary>
    /// Does nothing for an id without an indicator, so a target that fell during an update can come
    /// up again when the mission completes. The entry leaves the dictionary before the indicator is
    /// pushed, so no indicator is in use and spare at once.
    /// </summary>
    private void Remove(ObjectController? target)
    {
        if (target is not ObjectController thing || !indicatorStockDictionary.Remove(IdOf(thing), out var indicator)) return;
        indicator.IsActive = false;
        spare.Push(indicator);
    }

    /// <summary>
    /// The forms of an enemy share this id, so a target that has changed its form still finds its
    /// indicator. The object must have its base data.
    /// </summary>
    private static int IdOf(ObjectController thing) => thing.objectBaseData!.uniqueId;

    /// <summary>
    /// Without this the mission manager would go on calling a destroyed object.
    /// </summary>
    protected override void Destroyed() => events.Clear();
}
