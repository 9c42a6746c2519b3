namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Plays fights for tests and for the tour. It may look at anything, but acts only as a player can: with one finger.
/// It reads guides, goes for the mission's targets and then for the exit, and never pays for a continue.
/// </summary>
public sealed class ScriptedPlayer : Component
{
    private const float StrikeReach = 2.2f, BowReach = 8, SkillReach = 1.5f;

    /// <summary>Below this share of its hit points the unit breaks a box open, in hope of a heart.</summary>
    private const float HurtShare = 0.6f;

    /// <summary>What it presses in windows, by the method that a button calls; the first that can be reached.</summary>
    private static readonly string[] answers =
    [
        nameof(BigBattleRetireWindow.OnClickRetireEnter), nameof(BigBattleContinueWindow.OnClickRetireButton),
        nameof(MemberSelectController.OnSelectMember),
    ];

    private readonly ScriptedFinger finger = new();
    private readonly FieldSense sense = new();

    public PlayStyle Style { get; set; }

    private bool IsAttentive => Style == PlayStyle.Attentive;

    private static StageManager Stage => StageManager.Instance;

    private static bool IsFighting =>
        BigBattleManager.Validation() && BigBattleManager.Instance.bigBattleStatus == BigBattleManager.BigBattleStatus.BATTLE;

    /// <summary>From now on it plays every fight of this game, until it is sent away.</summary>
    public static ScriptedPlayer Start(PlayStyle style = PlayStyle.Attentive)
    {
        Stop();
        var player = new SceneObject(nameof(ScriptedPlayer)).AddComponent<ScriptedPlayer>();
        player.SceneObject.Keep();
        player.Style = style;
        player.StartRoutine(player.Play());
        return player;
    }

    public static void Stop()
    {
        if (World.Current.Scenes.FindFirst<ScriptedPlayer>() is ScriptedPlayer player) player.SceneObject.DestroyNow();
    }

    protected override void Frame()
    {
        if (IsFighting && IsAttentive) sense.Look();
    }

    protected override void OnDisabled() => finger.LetGo();

    private IEnumerator Play()
    {
        while (true)
        {
            var frame = Clock.Frame;
            yield return NextMove();
            if (Clock.Frame == frame) yield return null;
        }
    }

    private IEnumerator NextMove()
    {
        if (!BigBattleManager.Validation()) return finger.Lift();
        if (FindAnswer() is { } button) return finger.Tap(button);
        if (Style == PlayStyle.Idle || !IsFighting) return finger.Lift();
        if (Stage.UserPlayerChara is not BattlePlayerController { IsDead: false } unit) return finger.Lift();
        // A finger that comes down on a block steers nothing until it is lifted.
        if (Stage.UserGestureInput is not BattleUserGestureInput { Blocked: false } || Stage.GestureController.IsFreeze
            || CommonUI.IsInputBlocked) return finger.Lift();

        var here = unit.Transform.Position;
        if (sense.IsDangerous(here) && sense.NextStep(here, place => !sense.IsDangerous(place, 0.3f), null) is { } refuge)
            return RunTo(unit, refuge);
        if (IsAttentive && unit.Parameter.Hp < unit.Parameter.MaxHp * HurtShare && FindBox() is GrantGimmickController box)
            return Fight(unit, box);
        if (IsAttentive && FindFallenFriend(unit) is BattleCharacterController friend)
            return Vector3.Distance(here, friend.Transform.Position) < 1 ? finger.Lift() : Approach(unit, friend.Transform.Position, 0.5f);
        if (FindTarget(here) is ObjectController target) return Fight(unit, target);
        return FindExit() is { } exit ? Approach(unit, exit, 0.8f) : finger.Lift();
    }

    private IEnumerator Fight(BattlePlayerController unit, ObjectController target)
    {
        var (here, there) = (unit.Transform.Position, target.Transform.Position);
        var reach = target.AppearanceSize + (unit.PlayerParameter.WeaponKind == (int)WeaponKind.BOW ? BowReach : StrikeReach);
        var distance = Vector3.Distance(here, there);
        var aimsAtSomebody = unit.TargetChara is ObjectController aim && (aim == target || aim is BattleEnemyController)
            && Vector3.Distance(here, aim.Transform.Position) <= reach + SkillReach;
        // Only a blow makes the unit look away from the cannon that it has aimed at last.
        if (distance > reach || !aimsAtSomebody && target is not GrantGimmickController) return Approach(unit, there, reach - 0.5f);
        if (!IsAttentive) return finger.Tap(ScriptedFinger.Field);
        if (target is BattleCharacterController { IsCounter: true } or BattleCharacterController { IsPerfectCounter: true })
            return finger.Lift();
        return finger.Tap(FindCharged(unit) ?? ScriptedFinger.Field);
    }

    /// <summary>It waits at the edge of a warning that lies in its way.</summary>
    private IEnumerator Approach(BattlePlayerController unit, Vector3 goal, float nearness)
    {
        var here = unit.Transform.Position;
        var step = Vector3.Distance(here, goal) <= nearness || sense.IsClear(here, Maths.MoveTowards(goal, here, nearness))
            ? goal
            : sense.NextStep(here, place => Vector3.Distance(place, goal) <= Math.Max(nearness, 1), goal) ?? goal;
        return sense.IsDangerous(Maths.MoveTowards(here, step, 1)) ? finger.Lift() : RunTo(unit, step);
    }

    private IEnumerator RunTo(BattlePlayerController unit, Vector3 place)
    {
        var way = place - unit.Transform.Position;
        return finger.Steer(MathHelper.RotateAngle(new(way.X, way.Z), BattleMainCameraController.Instance.cameraSettings.AzimuthAngle));
    }

    /// <summary>
    /// The nearest of what the mission asks for; when none of that is about, the nearest enemy while the mission is open.
    /// </summary>
    private static ObjectController? FindTarget(Vector3 here)
    {
        var mission = MissionManager.Instance.BattleMissionDataDic.GetValueOrDefault(Stage.CurrWaveNumber);
        if (mission is { IsComplete: true } && FindExit() is not null) return null;
        return Nearest(mission?.TargetObjInfoList.Select(target => target.ObjectController) ?? []) is ObjectController wanted
            ? wanted
            : Nearest(Stage.LivingCurrentFieldEnemyList);

        ObjectController? Nearest(IEnumerable<ObjectController?> candidates) => candidates.OfType<ObjectController>().SelectMany(WithForms)
            .Where(one => one.Exists() && one.SceneObject.ActiveInHierarchy && one is ITargetable { IsTargetable: true })
            .MinBy(one => Vector3.Distance(one.Transform.Position, here));

        static IEnumerable<ObjectController> WithForms(ObjectController one) =>
            one is BattleEnemyController enemy ? [enemy, .. enemy.EnemyParameter.GetTransformationControllerList()] : [one];
    }

    /// <summary>Somebody whom this unit can help up, and to whom it is the nearest.</summary>
    private static BattleCharacterController? FindFallenFriend(BattlePlayerController unit) => Stage.ExistPlayerList.Find(friend =>
        friend is BattlePlayerController { IsDead: true, RescueZone.IsOpen: true } && Standing
            .MinBy(one => Vector3.Distance(one.Transform.Position, friend.Transform.Position)) == unit);

    private static IEnumerable<BattleCharacterController> Standing => Stage.ExistPlayerList.Where(one => one.Exists() && !one.IsDead);

    private static GrantGimmickController? FindBox() => Stage.stageInformation.objectInformationDictionary.Values
        .Where(placed => placed.battleFieldIndex == Stage.currentBattleFieldIndex).Select(placed => placed.ObjectController)
        .OfType<GrantGimmickController>().FirstOrDefault(box => box.IsTargetable);

    private static Vector3? FindExit()
    {
        var moves = BigBattleEventManager.Instance.BattleEventDataDic.GetValueOrDefault(Stage.currentBattleFieldIndex) ?? [];
        return moves.Select(entry => entry.originalData).OfType<MoveBattleFieldEventData>().FirstOrDefault() is { } move
            && Stage.stageInformation.objectInformationDictionary[move.uniqueIdOfCaller].sceneObject is SceneObject exit
            ? exit.Transform.Position with { Y = 0 }
            : null;
    }

    /// <summary>Where to tap for the special move or a skill that is ready.</summary>
    private static Vector2? FindCharged(BattlePlayerController unit)
    {
        if (unit.IsAttack && !unit.IsStandardAttack || unit.IsHelpless || unit.IsMysteryAttack) return null;
        if (unit.IsMysteryGaugeMax() && ButtonPlaces.Calling(nameof(MyPlayerStatusUI.OnMysteryButtonPressUI)) is { } gauge)
            return gauge;
        return BattleStatusUIManager.Instance.BadgeStatusUIList.Where(badge => badge.CanSkillAction).Select(ButtonPlaces.Of)
            .FirstOrDefault(place => place is not null);
    }

    private static bool IsAwaitingHelp => Stage.UserPlayerChara is BattlePlayerController { IsDead: true } && Standing.Any();

    private static Vector2? FindAnswer()
    {
        if (TouchTest.At(ScriptedFinger.Field) is null && Stage.UserPlayerChara is not BattlePlayerController { IsDead: true }) return null;
        var guide = World.Current.Scenes.FindFirst<GuidePopUpWindowController>();
        return (guide.Exists() ? guide.GetComponentsInChildren<Button>() : []).Select(ButtonPlaces.Of)
            .Concat(IsAwaitingHelp ? [] : answers.Select(ButtonPlaces.Calling)).FirstOrDefault(place => place is not null);
    }
}
