/*
 * Turns the clip's shot events into calls of OccurObjectGenerator. Each event gets the current
 * setting and its option from TryGetShot, settles origin, direction and target, and ends in Fire.
 * Targeted events go through FireAtCandidates, which fills the shared candidateList, puts the
 * character's own target first and calls ShotToTarget for those chosen. Aim set earlier in the
 * clip matters here: customAttackAngle stays until it is reset, while a TargetPosition is used up
 * by the shot that aims at it.
 */
using TargetingType = ONYR.UI.Utility.Battle.OccurObjectOption.TargetingType;

namespace ONYR.UI.Utility.Battle;

// The events that shoot: where a shot starts, where it points and whom it is for.
public partial class BattleAttackController
{
    /// <summary>
    /// Filled and read within one FireAtCandidates call; don't rely on its content between shots.
    /// </summary>
    private readonly List<ITargetable> candidateList = [];
    /// <summary>
    /// Made at the first targeted shot of a player and then reused; each search overwrites only the
    /// three radii.
    /// </summary>
    private PlayerTargetingSetting? playerTargetingSettingCache;
    private EnemyTargetingSetting? enemyTargetingSettingCache;

    /// <summary>Fires from the character.</summary>
    [Callable]
    public void PlayShot()
    {
        // The target is passed only as the one the shot is given, not as the one aimed at. An
        // option that places shots on their target therefore starts this one ahead of the
        // character.
        if (TryGetShot(out var setting, out var option)) FireFromCharacter(setting, option, null, CharaController.TargetChara);
    }

    /// <summary>Fires at the targets that the shot's option asks for.</summary>
    [Callable]
    public void PlayShotTarget()
    {
        if (!TryGetShot(out var setting, out var option) || !IsTargeted(option)) return;
        // With nobody found the shot still leaves the character, so the attack does not look
        // empty.
        if (!FireAtCandidates(setting, option)) FireFromCharacter(setting, option, aimedAt: null, followed: null);
    }

    /// <summary>
    /// Starts at the friend's place without any turn and hands no target to the shot. The friend is
    /// tested before the option, so having none logs nothing.
    /// </summary>
    [Callable]
    public void PlayShotTargetFriend()
    {
        if (HasCharacter && CharaController.TargetFriend is ObjectController friend && friend.Exists()
            && TryGetShot(out var setting, out var option))
            Fire(setting, option, friend.Transform.Position, Quaternion.Identity, null);
    }

    /// <summary>Fires from the stage's spawn points, each the way it points.</summary>
    [Callable]
    public void PlayShotFieldCustom()
    {
        if (!TryGetShot(out var setting, out var option)) return;
        // The point's own rotation is used, so neither customAttackAngle nor TargetPosition has a
        // say, and TargetPosition is not used up.
        foreach (var point in SpawnPoints(option) ?? []) Fire(setting, option, point.position, point.rotation, CharaController.TargetChara);
    }

    /// <summary>Fires from the stage's spawn points at the targets that the shot's option asks for.</summary>
    [Callable]
    public void PlayShotTargetFieldCustom()
    {
        // The test for null points must stay: with a group id of 0 ShotToTarget would fire from
        // the character instead of the stage.
        if (!TryGetShot(out var setting, out var option) || !IsTargeted(option) || SpawnPoints(option) is null) return;
        if (!FireAtCandidates(setting, option)) ShotToTarget(null, setting, option);
    }

    /// <summary>One volley at a target: from the character, or from each spawn point when the option names a group of them.</summary>
    public void ShotToTarget(ObjectController? target, AttackSetting setting, OccurObjectOption option)
    {
        // Group id 0 means no group. The method runs once per target, so two targets and three
        // spawn points make six shots.
        if (option.AdditionSetting.occurGroupId == 0) FireFromCharacter(setting, option, target, target);
        else
            foreach (var point in SpawnPoints(option) ?? [])
                Fire(setting, option, point.position, GetPlayShotCreateQuaternion(point.position, setting, option, target), target);
    }

    /// <summary>
    /// Made anew for each shot. AttackData comes from Setup, which therefore has to run before the
    /// first shot.
    /// </summary>
    public OccurAttackStatus CreateOccurAttackStatus(AttackSetting setting) =>
        new() { attackData = AttackData, attackParameter = setting.attackParameter, stateObject = setting.stateObject };

    /// <summary>
    /// Needs a character. An option that targets by position starts the shot on the target, or a
    /// fixed distance ahead of the character when there is none. Any other shot starts at the
    /// setting's hit object for the current facing.
    /// </summary>
    public Vector3 GetPlayShotCreatePosition(AttackSetting setting, OccurObjectOption option, ObjectController? target)
    {
        var character = CharaController!;
        if (option.targetingType != TargetingType.NONE && option.isTargetingPosition)
        {
            var ahead = GetMoveAngle(character.CurrAngle.X, character.CurrAngle.Y) * OccurObjectConst.DEFAULT_TARGETING_SHOT_DISTANCE;
            return target.Exists() ? target.Transform.Position : character.Transform.Position + ahead;
        }
        // Must come before the position is read, because turning the setting also moves whatever
        // hangs below it.
        TurnToAttack(setting, character);
        var muzzle = setting.FindDirectionObject(character.SkeletalController.CurrAngleType);
        // A setting without an object for this facing uses its own place.
        return (muzzle.Exists() ? muzzle : setting.SceneObject).Transform.Position;
    }

    /// <summary>Where a shot from there points. The hit's setting has no say in that.</summary>
    public Quaternion GetPlayShotCreateQuaternion(Vector3 position, AttackSetting setting, OccurObjectOption option,
        ObjectController? target)
    {
        // The first match wins: the given target if the option aims by angle, then
        // customAttackAngle, the stored TargetPosition, the character's current target and last
        // its facing.
        var character = CharaController!;
        if (option.targetingType != TargetingType.NONE && option.isTargetingAngle && target.Exists())
            return Towards(target.Transform.Position);
        if (customAttackAngle is { } custom) return LookAlong(custom);
        if (HasTargetPosition(character))
        {
            // One shot uses the point up.
            var point = character.TargetPosition;
            // Zero marks the point as gone, so the next shot goes on to the target or the facing.
            character.TargetPosition = Vector3.Zero;
            return Towards(point);
        }
        return character.TargetChara.Exists() ? Towards(TargetPlace(character)) : LookAlong(character.CurrAngle);

        // Height is dropped so that shots fly level even when the goal stands higher or lower.
        Quaternion Towards(Vector3 goal) => Maths.LookRotation((goal - position) with { Y = 0 });
    }

    /// <summary>The character's own target comes first, also when the search did not find it.</summary>
    public void MismatchMeasureTarget()
    {
        if (!HasCharacter || CharaController.Targeting?.Target is not { } own) return;
        // Removing first avoids a double entry: [A, own, B] becomes [own, A, B]. An option that
        // shoots at one target in order thus picks the character's own.
        candidateList.Remove(own);
        candidateList.Insert(0, own);
    }

    [MemberNotNullWhen(true, nameof(CharaController))]
    private bool TryGetShot([NotNullWhen(true)] out AttackSetting? setting, [NotNullWhen(true)] out OccurObjectOption? option)
    {
        (setting, option) = (null, null);
        // No character ends this silently, while an index outside the list is logged by
        // CurrentSetting. The setting is assigned inside the condition, so it is tested and kept
        // in one go.
        if (!HasCharacter || !(setting = CurrentSetting()).Exists()) return false;
        option = setting!.OccurObjectOption;
        if (option.Exists()) return true;
        Debug.LogError($"{Name}: 発生オブジェクトオプションが正しく設定されていません。 Attack Index: {currAttackIndex}");
        return false;
    }

    /// <summary>
    /// A targeted event with the type NONE contradicts itself, so it is logged and nothing is
    /// fired.
    /// </summary>
    private bool IsTargeted(OccurObjectOption option)
    {
        if (option.targetingType != TargetingType.NONE) return true;
        Debug.LogError($"{Name}: 発生オブジェクトオプションの Targeting Type が設定されていません。 Attack Index: {currAttackIndex}");
        return false;
    }

    /// <summary>False when there is nobody to shoot at.</summary>
    private bool FireAtCandidates(AttackSetting setting, OccurObjectOption option)
    {
        SearchCandidates(setting);
        // Must run before the count is tested: the character's own target alone is enough to shoot
        // at, even if the search found nobody.
        MismatchMeasureTarget();
        if (candidateList.Count == 0) return false;
        if (option.targetingType == TargetingType.RANDOM_ONE) FireAtRandom(setting, option);
        else
        {
            // ALL shoots at each candidate up to the limit, and the remaining types only at the
            // first. The order of the list therefore decides who is hit.
            var most = option.targetingType == TargetingType.ALL ? OccurObjectConst.ALL_TARGETING_NUM_MAX : 1;
            for (var i = 0; i < Math.Min(candidateList.Count, most); i++) ShotToTarget(candidateList[i].ObjectController, setting, option);
        }
        // Also true when FireAtRandom left the shot to another client. False would make the caller
        // fire an extra shot without a target.
        return true;
    }

    /// <summary>
    /// In a room the client that runs the enemies draws the target and tells the others, so that all shoot at the same one.
    /// </summary>
    private void FireAtRandom(AttackSetting setting, OccurObjectOption option)
    {
        var target = candidateList[RandomRange.Int(0, candidateList.Count)].ObjectController;
        // Only an enemy's draw is shared; a player's random shot goes straight on to ShotToTarget.
        if (StageManager.IsMulti && CharaController is BattleEnemyController enemy)
        {
            // The other clients stop here and must not fire their own draw, which may have picked
            // somebody else.
            if (!StageManager.IsAIManageOwner) return;
            // Only a real player has an id to send; an NPC or any other target is sent as
            // NoMember.
            var member = target is BattlePlayerController { IsNpc: false } player ? player.TypeUniqueId
                : BattlePlayerController.NoMember;
            // The attack id and the index go along to tell which attack and which of its settings
            // the shot belongs to.
            BattleEnemySynchroManager.Instance.SendEnemyRandomTargetAttack(enemy.TypeUniqueId, member, AttackData!.AttackId,
                currAttackIndex);
        }
        ShotToTarget(target, setting, option);
    }

    private void SearchCandidates(AttackSetting setting)
    {
        // Has to come first, since the targeting settings read below are taken as not null.
        setting.SetupAttackTargetingSetting(CharaController);
        if (CharaController is BattlePlayerController player)
        {
            var (fields, reach) = (playerTargetingSettingCache ??= new(player.TargetingSetting), setting.PlayerAttackTargetingSetting!);
            (fields.centralRadius, fields.peripheralRadius, fields.doggyRadius) =
                (reach.centralRadius, reach.peripheralRadius, reach.doggyRadius);
            PlayerTargeting.SearchCandidates(player, fields, candidateList);
            // Players rank candidates by priority and enemies by hate. MismatchMeasureTarget
            // changes only the front of that order.
            PlayerTargeting.SortCandidatesByPriority(player, fields, candidateList);
        }
        else if (CharaController is BattleEnemyController enemy)
        {
            var field = enemyTargetingSettingCache ??= new();
            // The reach belongs to the attack's setting, so it is written before each search
            // although the object is reused.
            field.discoveryRadius = setting.EnemyAttackTargetingSetting!.radius;
            EnemyTargeting.SearchCandidatesAsDiscovery(enemy, field, candidateList);
            EnemyTargeting.SortCandidatesByHate(enemy, candidateList);
        }
    }

    /// <summary>
    /// The position is worked out first because the rotation is measured from it. aimedAt shapes
    /// both, while followed is only handed to the shot.
    /// </summary>
    private void FireFromCharacter(AttackSetting setting, OccurObjectOption option, ObjectController? aimedAt, ObjectController? followed)
    {
        var position = GetPlayShotCreatePosition(setting, option, aimedAt);
        Fire(setting, option, position, GetPlayShotCreateQuaternion(position, setting, option, aimedAt), followed);
    }

    /// <summary>
    /// All shots end here. Without a generator the shot is dropped silently.
    /// </summary>
    private void Fire(AttackSetting setting, OccurObjectOption option, Vector3 position, Quaternion rotation, ObjectController? target)
    {
        if (OccurObjectGenerator.Validation())
            OccurObjectGenerator.Instance.ShotFromOccurOption(option, CharaController, CreateOccurAttackStatus(setting), position,
                rotation, target);
    }

    /// <summary>The points of the option's group on the current battle field; none when the stage has no such group.</summary>
    private static OccurSetPositionData[]? SpawnPoints(OccurObjectOption option)
    {
        var (stage, groupId) = (StageManager.Instance, option.AdditionSetting.occurGroupId);
        // Null means that no group is named, no stage exists or the stage lacks the group. An
        // empty array means that the group has no point on this field, and callers then fire
        // nothing.
        if (groupId == 0 || !stage.Exists()) return null;
        var points = stage.stageInformation.occurSetPositionDictionary.GetValueOrDefault(groupId)?.occurSetPositionData;
        // With points on fields 0, 0, 1 and 1 and the current field 1, only the last two remain.
        return points is null ? null : Array.FindAll(points, point => point.battleFieldIndex == stage.currentBattleFieldIndex);
    }
}
