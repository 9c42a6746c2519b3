namespace ONYR.Battle.Stage;

/// <summary>Finds ways along the exits between battle fields.</summary>
public readonly struct FieldGraph(List<TransitionDataGroup> groups)
{
    private TransitionData[] ExitsOf(int field)
    {
        foreach (var group in groups)
            if (group.BattleFieldIndex == field) return group.TransitionDataArray;
        return [];
    }

    /// <summary>The start and all that can be reached from it, by the number of exits on the way.</summary>
    public List<int> NearestFirst(int start)
    {
        var found = new List<int> { start };
        for (var i = 0; i < found.Count; i++) AddNeighbours(found[i], found);
        return found;
    }

    /// <summary>The start, its neighbours, then all that lies behind each of them in turn.</summary>
    public List<int> ReachableFrom(int start)
    {
        var found = new List<int> { start };
        Collect(start, found);
        return found;
    }

    private void Collect(int field, List<int> found)
    {
        var first = found.Count;
        AddNeighbours(field, found);
        foreach (var neighbour in found[first..]) Collect(neighbour, found);
    }

    private void AddNeighbours(int field, List<int> found)
    {
        foreach (var exit in ExitsOf(field))
            if (!found.Contains(exit.ToBattleFieldIndex)) found.Add(exit.ToBattleFieldIndex);
    }

    /// <summary>The exits of a field from which the target can be reached without coming back.</summary>
    public void ExitsTowards(int target, int field, List<ReachableTransitionData> output)
    {
        output.Clear();
        foreach (var exit in ExitsOf(field))
            if (CanReachTargetBattleField(target, exit, [field], 0) is { } depth) output.Add(new(exit, depth));
    }

    /// <summary>The length of the first way that is found, which need not be the shortest.</summary>
    private int? CanReachTargetBattleField(int target, TransitionData exit, List<int> visited, int depth)
    {
        if (visited.Contains(exit.ToBattleFieldIndex)) return null;
        if (exit.ToBattleFieldIndex == target) return depth + 1;
        visited.Add(exit.ToBattleFieldIndex);
        foreach (var next in ExitsOf(exit.ToBattleFieldIndex))
            if (CanReachTargetBattleField(target, next, visited, depth + 1) is { } found) return found;
        return null;
    }
}
