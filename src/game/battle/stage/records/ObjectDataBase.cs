namespace ONYR.Battle.Stage;

/// <summary>Marks the records that the level editor can hold.</summary>
public interface ILevelDataBase;

/// <summary>Something that a stage places. Position and rotation are in world space.</summary>
public class ObjectDataBase : ILevelDataBase
{
    /// <summary>Unique in the whole stage, its base included.</summary>
    public int uniqueId;
    public Vector3 position;
    public Quaternion rotation;
    public Vector3 scale;

    /// <summary>Labels objects that are shown, watched or counted together.</summary>
    public int groupId;
}
