namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>At present only a gallery shows it.</summary>
public sealed class UnitRarityFlagToggle : FlagToggle<RarityFlag>
{
    public void OnCandidateUnitRarityFilter(RarityFlag flag) => Show(flag, RarityFlag.ALL);
}
