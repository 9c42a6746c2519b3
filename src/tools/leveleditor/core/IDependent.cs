namespace ONYR.Tool.LevelEditor;

/// <summary>A model that refers to others, which its record names by their unique ids.</summary>
public interface IDependent
{
    /// <summary>After a load: turns the record's ids into references.</summary>
    void FindObject(ObjectModelBase[]? objects);

    /// <summary>Before a save: turns the references into ids, and sets the flags of the records that they lead to.</summary>
    void UpdateDependentData();
}
