namespace ONYR.Battle.Stage;

/// <summary>The named sets of a sheet. A name means the set of the field in which it is used, else the only one in the stage.</summary>
internal sealed class SheetNames
{
    public sealed record Set(string Name, BattleFieldData? Field, List<BattleFieldElementDataBase> Members)
    {
        public int GroupId => Members[0].groupId;
        public List<int> Ids => Members.ConvertAll(member => member.uniqueId);
    }

    public List<Set> Sets { get; } = [];

    /// <summary>The reader will number the records anew, so that nothing may be written as the number that it has now.</summary>
    public bool IsRenumbered { get; init; }

    /// <summary>Calls the two records of a field's exit "exit1" and "move1", after the field's number.</summary>
    public void AddExit(BattleFieldData field, BattleFieldElementDataBase[] exit)
    {
        Sets.Add(new($"exit{field.index + 1}", field, [exit[0]]));
        Sets.Add(new($"move{field.index + 1}", field, [exit[1]]));
    }

    public Set? Find(string name, BattleFieldData? from)
    {
        var found = Sets.FindAll(set => set.Name == name);
        return found.Find(set => set.Field == from) ?? (found.Count == 1 ? found[0] : null);
    }

    /// <summary>All members for "imps", the second for "imps.2"; none for a wrong name.</summary>
    public List<int>? IdsOf(string text, BattleFieldData? from)
    {
        var parts = text.Split('.', 2);
        if (Find(parts[0], from)?.Ids is not { } ids) return null;
        return parts.Length == 1 ? ids : int.TryParse(parts[1], out var n) && n >= 1 && n <= ids.Count ? [ids[n - 1]] : null;
    }

    /// <summary>The shortest words for objects: whole sets by their names, and numbers for what has no name.</summary>
    public IEnumerable<string> WordsFor(int[] ids, BattleFieldData? from)
    {
        for (var i = 0; i < ids.Length; i++)
        {
            var id = ids[i];
            if (Known(from).FirstOrDefault(set => set.Ids.Contains(id)) is not { } set) yield return Nameless(id);
            else if (!ids.Skip(i).Take(set.Members.Count).SequenceEqual(set.Ids)) yield return $"{set.Name}.{set.Ids.IndexOf(id) + 1}";
            else
            {
                yield return set.Name;
                i += set.Members.Count - 1;
            }
        }
    }

    /// <summary>A group is called like the set that it is numbered after.</summary>
    public string WordForGroup(int groupId, BattleFieldData? from) =>
        Known(from).FirstOrDefault(set => set.GroupId == groupId && Leads(set))?.Name ?? Nameless(groupId);

    /// <summary>Whether the reader numbers the set's group after it.</summary>
    public bool Leads(Set set) => IsRenumbered
        ? set.GroupId != 0 && Sets.Find(other => other.GroupId == set.GroupId) == set
        : set.Members[0].uniqueId == set.GroupId;

    /// <summary>The number of something that is gone could be given to another record; a negative one never is.</summary>
    private string Nameless(int number) => (IsRenumbered && number > 0 ? -number : number).ToString();

    private IEnumerable<Set> Known(BattleFieldData? from) => Sets.Where(set => Find(set.Name, from) == set);
}
