/*
 * Aims at what scores best across three fields: a central cone, a peripheral cone and a circle
 * that ignores facing. The base routine asks KeepTarget about a target it is keeping, and
 * otherwise calls UpdateCandidates and then FindTarget. A search drops blocked candidates, sorts
 * the rest by priority and takes the first. The field it was found in is stored in
 * CurrentTargetVisualFieldType, which KeepTarget compares later.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>A unit's target finder: it takes the nearest enemy or gimmick in its fields of view, and prefers what lies ahead.</summary>
public sealed class PlayerTargeting(BattleCharacterController finder, PlayerTargetingSetting setting) : TargetingBase(finder)
{
    public PlayerTargetingSetting PlayerTargetingSetting { get; set; } = setting;

    public override void UpdateCandidates() => SearchCandidates(Finder, PlayerTargetingSetting, candidateList);

    /// <summary>
    /// With a target already set it returns false and leaves that target alone, so Search gives
    /// back the present one.
    /// </summary>
    public override bool FindTarget(Action<ITargetable?> callback) =>
        Enabled && Target is null && IsFindTargetFromCandidateList(candidateList, callback);

    public bool IsFindTargetFromCandidateList(List<ITargetable> list, Action<ITargetable?> callback)
    {
        EvaluateCandidates(Finder, PlayerTargetingSetting, list, MaskedLayer);
        if (list is not [var best, ..]) return false;
        var seenIn = CalcTargetVisualType(Finder, best.ObjectController.SceneObject, PlayerTargetingSetting);
        // The scan finds shapes that touch its sphere, but the fields measure to the object's
        // position, so even the best candidate can lie outside them all.
        if (seenIn == VisualFieldType.NONE) return false;
        // With the base's callback this sets Target, so TargetChanged handlers run before the
        // field type is updated.
        callback(best);
        CurrentTargetVisualFieldType = seenIn;
        return true;
    }

    /// <summary>A target is kept while it stays in plain sight, and in the field in which it was found.</summary>
    public override bool KeepTarget() =>
        Enabled && Target is { } kept && kept.ObjectController.Exists() && kept.IsTargetable
        && CalcTargetVisualType(Finder, kept.ObjectController.SceneObject, PlayerTargetingSetting) == CurrentTargetVisualFieldType
        && !ExistsInterception(kept.ObjectController.SceneObject, MaskedLayer);

    public static void SearchCandidates(BattleCharacterController finder, PlayerTargetingSetting setting, List<ITargetable> list)
    {
        // One scan with the widest radius covers all three fields: radii of 10, 6 and 3 need a
        // scan of 10.
        BattleTargetingUtility.ScanCandidates(finder,
            Math.Max(setting.centralRadius, Math.Max(setting.peripheralRadius, setting.doggyRadius)), list);
        list.RemoveAll(static candidate => candidate is BattlePlayerController || !candidate.IsTargetable);
    }

    public static void RemoveInterceptionCandidates(BattleCharacterController finder, List<ITargetable> list, int layerMask)
    {
        for (var i = list.Count - 1; i >= 0; i--)
            if (BattleTargetingUtility.ExistsInterception(finder, list[i].ObjectController.SceneObject, layerMask)) list.RemoveAt(i);
    }

    public static void SortCandidatesByPriority(BattleCharacterController finder, PlayerTargetingSetting setting, List<ITargetable> list) =>
        BattleTargetingUtility.SortDescending(
            list, (finder, setting), static (by, candidate) =>
                CalcObjectPriority(by.finder, candidate.ObjectController.SceneObject, by.setting));

    public static void EvaluateCandidates(BattleCharacterController finder, PlayerTargetingSetting setting, List<ITargetable> list,
        int layerMask)
    {
        // Blocked candidates go before the sort, so the head of the list is the best one in plain
        // sight.
        RemoveInterceptionCandidates(finder, list, layerMask);
        SortCandidatesByPriority(finder, setting, list);
    }

    /// <summary>
    /// Coefficient over distance: 2 at distance 4 scores 0.5, while 1 at distance 1 scores 1 and
    /// wins. The floor of 1e-6 prevents a division by zero, and outside the fields the score is 0.
    /// </summary>
    public static float CalcObjectPriority(BattleCharacterController finder, SceneObject obj, PlayerTargetingSetting setting) =>
        CalcTargetVisualType(finder, obj, setting) switch
        {
            VisualFieldType.CENTRAL => setting.centralCoefficient,
            VisualFieldType.PERIPHERAL => setting.peripheralCoefficient,
            VisualFieldType.DOGGY => setting.doggyCoefficient,
            _ => 0,
        } / Math.Max(BattleTargetingUtility.Distance(finder, obj), 1e-6f);

    /// <summary>
    /// The order settles overlaps: what lies in both cones counts as central. A kept target that
    /// crosses into another field fails KeepTarget, and the base routine drops it and searches
    /// again in the same frame.
    /// </summary>
    public static VisualFieldType CalcTargetVisualType(BattleCharacterController finder, SceneObject obj, PlayerTargetingSetting setting) =>
        IsObjectInCentral(finder, obj, setting) ? VisualFieldType.CENTRAL
        : IsObjectInPeripheral(finder, obj, setting) ? VisualFieldType.PERIPHERAL
        : BattleTargetingUtility.IsObjectInCircle(finder, obj, setting.doggyRadius) ? VisualFieldType.DOGGY
        : VisualFieldType.NONE;

    public static bool IsObjectInCentral(BattleCharacterController finder, SceneObject obj, PlayerTargetingSetting setting) =>
        IsInCone(finder, obj, setting.centralAngle, setting.centralRadius);

    public static bool IsObjectInPeripheral(BattleCharacterController finder, SceneObject obj, PlayerTargetingSetting setting) =>
        IsInCone(finder, obj, setting.peripheralAngle, setting.peripheralRadius);

    /// <summary>
    /// The angle is the full opening, so 60 admits up to 30 degrees on either side.
    /// </summary>
    private static bool IsInCone(BattleCharacterController finder, SceneObject obj, float angle, float radius) =>
        BattleTargetingUtility.IsObjectInCircle(finder, obj, radius) && BattleTargetingUtility.IsObjectInViewAngle(finder, obj, angle);
}
