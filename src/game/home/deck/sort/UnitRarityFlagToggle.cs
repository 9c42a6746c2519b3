namespace ONYR.UI.Scenes.Myroom.Sort;

public sealed class UnitRarityFlagToggle : FlagToggle<RarityFlag>
{
    public void OnCandidateUnitRarityFilter(RarityFlag flag) => Show(flag, RarityFlag.ALL);
}
