namespace ONYR.Tool.LevelEditor;

/// <summary>Lies beside a model, and carries a record that is no object of its own.</summary>
public abstract class LevelComponentModelBase : ComponentBase, IDependent
{
    public abstract ILevelDataBase? baseData { get; set; }

    public abstract void UpdateDependentData();

    public virtual void FindObject(ObjectModelBase[]? objects) { }
}
