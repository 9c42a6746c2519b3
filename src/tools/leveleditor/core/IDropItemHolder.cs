namespace ONYR.Tool.LevelEditor;

/// <summary>A model whose record can drop items.</summary>
public interface IDropItemHolder
{
    List<DropItemProbabilityData> DropItemProbabilityData { get; set; }
}
