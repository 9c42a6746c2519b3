/*
 * Each frame AfterFrame picks what to point at: the mission's target itself in the own field,
 * otherwise an exit chosen by WayTo. It then hides the marker if that needs no pointer, or has the
 * base class place it at the edge of the screen, and fades it where it covers an enemy. The route
 * to another field is kept between frames and worked out again when the own field changes. Setup
 * must come first, and again when the indicator is reused for another target.
 */
using ONYR.UI.Utility.Battle.Indicator;

namespace ONYR.UI.Utility.Battle;

/// <summary>Points to a mission's target, or to the exit that leads there when it stands in another field.</summary>
public sealed class MissionIndicatorController : IndicatorController
{
    private readonly List<ReachableTransitionData> reachableTransitionDataList = [];
    private IndicatorParticleController? emphasisParticleController;

    /// <summary>The field from which the route was worked out.</summary>
    private int currentBattleFieldIndexBuffer = -1;

    /// <summary>An exit that is nearer than this needs no pointer.</summary>
    [Authored] private float ActivateDistance { get; set; } = 10;

    [Authored] private Sprite? IconUISprite { get; set; }
    [Authored] private Sprite? DirectorIconUISprite { get; set; }
    [Authored] private Sprite? MissionUISprite { get; set; }

    /// <summary>Fades the whole body.</summary>
    [Authored] private ONYR.Engine.Widget Look { get; set; } = null!;

    /// <summary>Panels lie at 3000 plus their depth.</summary>
    [Authored] private int ParticleRenderQueue { get; set; } = 2500;

    public ObjectController? TargetController { get; private set; }

    /// <summary>
    /// It is -1 without a target, or for one whose data belongs to no field.
    /// </summary>
    public int BattleFieldIndexOfTarget =>
        TargetController.Exists() && TargetController.objectBaseData is BattleFieldElementDataBase element ? element.battleFieldIndex : -1;

    public int CurrentBattleFieldIndex => Hud.CurrentField;

    public override void Setup(
        SceneObject me, SceneObject target, Camera mainCamera, Camera uiCamera,
        ViewportRangeDefine activateRange, ViewportRangeDefine viewRange)
    {
        base.Setup(me, target, mainCamera, uiCamera, activateRange, viewRange);
        TargetController = target.GetComponent<ObjectController>();
        // A reused indicator still holds the route to its former target. With -1 the next frame
        // takes the field as changed.
        currentBattleFieldIndexBuffer = -1;
    }

    public void SetIcon(string iconName, string directorIconName, string missionIconName)
    {
        IconUISprite.ShowPicture(iconName);
        DirectorIconUISprite.ShowPicture(directorIconName);
        MissionUISprite.ShowPicture(missionIconName);
        if (IconUISprite.Exists()) IconUISprite.TakeNaturalSize();
    }

    public void SetParticle(IndicatorParticleController template, Colour color)
    {
        // The sparks are made once and stay with the indicator when it is reused; later calls only
        // set their colour and queue again.
        if (!emphasisParticleController.Exists()) emphasisParticleController = Util.Instantiate(template, Root);
        emphasisParticleController.SetParticleColor(color);
        emphasisParticleController.SetParticleRenderQueue(ParticleRenderQueue);
    }

    protected override void AfterFrame()
    {
        if (!TargetController.Exists() || !Me.Exists()) return;
        // An enemy in another form is another object under the same id.
        var shown = StageObjects.Find<ObjectController>(TargetController.objectBaseData!.uniqueId);
        if (shown.Exists()) TargetController = shown;
        var isHere = BattleFieldIndexOfTarget == CurrentBattleFieldIndex;
        Target = isHere ? TargetController.SceneObject : WayTo(TargetController, Me.Transform.Position);
        // Must follow WayTo, which compares the old value with the present field to see whether
        // the route is out of date.
        currentBattleFieldIndexBuffer = CurrentBattleFieldIndex;
        // In the own field the view decides, on the way to another one the distance: with the
        // default of 10, an exit 12 away gets a pointer even if it is on the screen, and one 9
        // away gets none.
        var isNeeded = Target.ActiveInHierarchy && (isHere
            ? !See(Target).IsWithin(activateRange)
            : Vector3.Distance(Me.Transform.Position, Target.Transform.Position) >= ActivateDistance);
        if (!isNeeded)
        {
            Root.SetActive(false);
            return;
        }
        UpdateTransform();
        // Comes after UpdateTransform because HidesSomebody reads the marker's new position. At 4
        // a second, the change from 1 to 0.2 takes 0.2 seconds.
        Look.Alpha = Maths.MoveTowards(Look.Alpha, HidesSomebody() ? 0.2f : 1, Clock.Delta * 4);
    }

    /// <summary>It lies on an enemy that can be seen, who matters more.</summary>
    private bool HidesSomebody()
    {
        // The marker and the enemies are seen by different cameras, so they are compared in
        // viewport coordinates.
        var place = uiCamera.WorldToViewport(Root.Transform.Position);
        foreach (var living in StageManager.Instance.LivingEnemyList)
        {
            var enemy = living.CurrentForm;
            if (!enemy.IsActiveAndEnabled) continue;
            var (feet, head) = (See(enemy.SceneObject).Viewport, ViewPoint.Of(mainCamera, enemy.HeadTransform.Position).Viewport);
            // With feet at (0.5, 0.3) and the head at a height of 0.5, a marker counts as covering
            // between 0.4 and 0.6 across and between 0.26 and 0.54 up.
            if (MathF.Abs(place.X - feet.X) < 0.1f && place.Y > feet.Y - 0.04f && place.Y < head.Y + 0.04f) return true;
        }
        return false;
    }

    /// <summary>The nearest of the exits with the fewest fields between them and the target.</summary>
    private SceneObject WayTo(ObjectController target, Vector3 from)
    {
        if (currentBattleFieldIndexBuffer != CurrentBattleFieldIndex)
        {
            StageManager.Instance.CalcTransitionsToSpecifiedBattleField(
                BattleFieldIndexOfTarget, CurrentBattleFieldIndex, reachableTransitionDataList);
            if (reachableTransitionDataList.Count == 0) Debug.Log("ターゲットに到達できるルートが検索できませんでした");
        }
        // The target itself is the answer when no route has a usable exit.
        var (way, best) = (target.SceneObject, (Depth: int.MaxValue, Distance: float.MaxValue));
        foreach (var route in reachableTransitionDataList)
        {
            if (route.transitionData.ColliderObject is not SceneObject exit || !exit.Exists()) continue;
            var cost = (route.depth, Vector3.Distance(from, exit.Transform.Position));
            // Tuples compare by depth first and by distance only when depths are equal: (1, 40)
            // beats (2, 5), and (1, 12) beats (1, 40).
            if (cost.CompareTo(best) < 0) (way, best) = (exit, cost);
        }
        return way;
    }
}
