/*
 * Picks an enemy's target from the players around it by hate, in two modes that IsDiscovery
 * switches: a cone ahead before discovery, a full circle after it. A search fills candidateList,
 * sorts it and hands one entry to Take. Take sets the target and enters discovery, or on null
 * clears both. Searches have to be asked for, since Activate ends after one frame.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>
/// An enemy's target finder: it notices units in front of it, and from then on goes for the one it hates. It searches only when told.
/// </summary>
public sealed class EnemyTargeting(BattleEnemyController finder, EnemyTargetingSetting setting) : TargetingBase(finder)
{
    /// <summary>It has noticed somebody, and sees all round.</summary>
    public bool IsDiscovery { get; set; }
    public EnemyTargetingSetting Setting { get; set; } = setting;
    public BattleEnemyController Self => (BattleEnemyController)Finder;

    /// <summary>
    /// Unlike the base routine, it neither loops nor sets MaskedLayer, so nothing here may rely on
    /// that mask.
    /// </summary>
    public override IEnumerator Activate(Component processor)
    {
        yield return null;
    }

    public override void UpdateCandidates()
    {
        // While disabled, the old candidates stay in the list, so the searches test Enabled again
        // before using it.
        if (!Enabled) return;
        if (IsDiscovery) SearchCandidatesAsDiscovery(Finder, Setting, candidateList);
        else SearchCandidatesAsUndiscovery(Finder, Setting, candidateList);
    }

    public override bool FindTarget(Action<ITargetable?> callback)
    {
        // The choice goes through Take and not the callback, because discovery has to change along
        // with the target.
        if (Enabled) FindTargetWithHate(HateSortType.HIGHEST);
        return Target is not null;
    }

    public override bool KeepTarget() => true;

    public void SearchTargetLowestHate()
    {
        UpdateCandidates();
        if (Enabled) FindTargetWithHate(HateSortType.LOWEST);
    }

    public void SearchTargetWeapon(int[] weapons)
    {
        UpdateCandidates();
        if (Enabled) FindTargetWithWeapon(weapons);
    }

    public void FindTargetWithHate(HateSortType hateSortType)
    {
        // Before discovery the nearest candidate is given the starting hate, so that the sort by
        // hate has something to rank. The cast relies on ScanUnits leaving only players in the
        // list.
        if (!IsDiscovery && candidateList.Count > 0)
        {
            SortCandidatesByDistance(Self, candidateList);
            Self.EnemyParameter.SetHate((BattleCharacterController)candidateList[0], BattleParameterCalculate.INITIAL_HATE);
        }
        SortCandidatesByHate(Self, candidateList);
        // The list runs from most to least hated, so the lowest is the last; a single candidate is
        // both.
        Take(candidateList.Count == 0 ? null : candidateList[hateSortType == HateSortType.LOWEST ? ^1 : 0]);
    }

    /// <summary>The most hated unit that carries one of the kinds of weapon, else the most hated of all.</summary>
    public void FindTargetWithWeapon(int[] weapons)
    {
        SortCandidatesByHate(Self, candidateList);
        Take(candidateList.Find(found => found is BattlePlayerController unit && weapons.Contains((int)unit.PlayerParameter.WeaponKind))
            ?? candidateList.FirstOrDefault());
    }

    public void SetDiscovery(ITargetable? target)
    {
        // Handlers of TargetChanged run inside this assignment, before IsDiscovery is set below.
        Target = target;
        if (Finder.ObjectInfoBoardController.Exists()) Finder.ObjectInfoBoardController.DisplayExclamationMark();
        IsDiscovery = true;
    }

    public void SetUndiscovery() => (Target, IsDiscovery) = (null, false);

    public static void SearchCandidatesAsDiscovery(BattleCharacterController finder, EnemyTargetingSetting setting,
        List<ITargetable> list) =>
        ScanUnits(finder, setting.discoveryRadius, list);

    public static void SearchCandidatesAsUndiscovery(BattleCharacterController finder, EnemyTargetingSetting setting,
        List<ITargetable> list)
    {
        ScanUnits(finder, setting.undiscoveryRadius, list);
        // Going backwards, RemoveAt shifts no entry that is still to be checked. An
        // undiscoveryAngle of 90 admits 45 degrees to each side.
        for (var i = list.Count - 1; i >= 0; i--)
            if (!BattleTargetingUtility.IsObjectInViewAngle(finder, list[i].ObjectController.SceneObject, setting.undiscoveryAngle))
                list.RemoveAt(i);
    }

    /// <summary>
    /// The distance is negated because the largest key comes first: 3 and 8 become -3 and -8, so
    /// the nearer one leads.
    /// </summary>
    public static void SortCandidatesByDistance(BattleEnemyController enemy, List<ITargetable> list) =>
        BattleTargetingUtility.SortDescending(list, enemy, static (from, found) =>
            -BattleTargetingUtility.Distance(from, found.ObjectController.SceneObject));

    public static void SortCandidatesByHate(BattleEnemyController enemy, List<ITargetable> list) =>
        BattleTargetingUtility.SortDescending(
            list, enemy.EnemyParameter, static (hater, found) => found is BattleCharacterController unit ? hater.GetHate(unit) : 0);

    private static void ScanUnits(BattleCharacterController finder, float radius, List<ITargetable> list)
    {
        BattleTargetingUtility.ScanCandidates(finder, radius, list);
        list.RemoveAll(static candidate => candidate is not BattlePlayerController || !candidate.IsTargetable);
    }

    private void Take(ITargetable? found)
    {
        if (found is null) SetUndiscovery();
        else if (IsDiscovery) Target = found;
        else SetDiscovery(found);
    }
}
