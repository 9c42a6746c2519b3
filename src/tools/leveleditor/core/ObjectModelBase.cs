namespace ONYR.Tool.LevelEditor;

/// <summary>Converts between a scene object and the one record of a stage that describes it.</summary>
public abstract class ObjectModelBase : ComponentBase, IInspected
{
    /// <summary>Places are saved to this many decimals. What has moved by less keeps the numbers that it was loaded with.</summary>
    private const int Decimals = 3;
    private const float LeastMove = 0.0005f, LeastTurn = 0.00001f;

    public abstract ObjectDataBase ObjectDataBase { get; set; }

    public int UniqueId => ObjectDataBase.uniqueId;

    /// <summary>Writes the object into the record.</summary>
    public virtual void UpdateData()
    {
        var record = ObjectDataBase;
        record.position = Settled(record.position, Transform.Position);
        record.scale = Settled(record.scale, Transform.LocalScale);
        if ((record.rotation - Transform.Rotation).Length() > LeastTurn) record.rotation = Maths.Euler(Rounded(Transform.Euler));
    }

    /// <summary>Takes the record, and puts the object where that says.</summary>
    public virtual void SetData(ObjectDataBase record)
    {
        ObjectDataBase = record;
        StageGenerator.SetupTransform(Transform, record);
    }

    public void UpdateUniqueId(int id) => ObjectDataBase.uniqueId = id;

    /// <summary>0 for a missing model, with the message if there is one.</summary>
    public int GetUniqueIdOfModel(ObjectModelBase? model, string? message = null)
    {
        if (model.Exists()) return model.UniqueId;
        if (message is not null) PassLog.Error(message, this);
        return 0;
    }

    public int[] GetUniqueIdsOfDependentData<T>(T?[]? models, string message) where T : ObjectModelBase =>
        Array.ConvertAll(models ?? [], model => GetUniqueIdOfModel(model, message));

    public virtual bool Offers(string member) => true;

    public virtual void Edited(string member) { }

    /// <summary>The stored vector while the new one differs only by the rounding of transforms.</summary>
    protected static Vector3 Settled(Vector3 stored, Vector3 now) => Vector3.Distance(stored, now) < LeastMove ? stored : Rounded(now);

    /// <summary>Runs a step of the save, which goes on when the step fails.</summary>
    protected void Guard(Action step, string message) => LevelEditorUtility.ExceptionCheck(step, message, about: this);

    private static Vector3 Rounded(Vector3 vector) => new(Rounded(vector.X), Rounded(vector.Y), Rounded(vector.Z));

    // Adding 0 turns -0 into 0.
    private static float Rounded(float value) => (float)Math.Round((double)value, Decimals) + 0f;
}
