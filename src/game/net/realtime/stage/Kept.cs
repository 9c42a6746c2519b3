namespace ONYR.Battle.Stage;

public partial class StageSynchroManager
{
    /// <summary>Whether this player was the first on the field.</summary>
    public bool IsSubHost(int battleFieldIndex) =>
        battleFieldPlayerDictionary.GetValueOrDefault(battleFieldIndex) is [var first, ..] && first == LocalId;
}
