namespace ONYR.Tool.LevelEditor;

/// <summary>A model whose records can be written as rows of a table.</summary>
public interface ICSVDataHolder
{
    ILevelDataBase?[] GetData();
}
