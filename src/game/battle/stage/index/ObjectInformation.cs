namespace ONYR.Battle.Stage;

/// <summary>A record of the stage, and the object that was made of it.</summary>
public sealed class ObjectInformation(ObjectDataBase data, int fieldIndex)
{
    public ObjectDataBase objectDataBase = data;
    public int battleFieldIndex = fieldIndex;
    public SceneObject? sceneObject;

    /// <summary>Setting it hands the record to the controller.</summary>
    public ObjectController? ObjectController
    {
        get;
        set
        {
            field = value;
            if (!value.Exists()) return;
            sceneObject = value.SceneObject;
            value.objectBaseData = objectDataBase;
        }
    }
}
