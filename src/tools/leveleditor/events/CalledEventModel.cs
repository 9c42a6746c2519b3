namespace ONYR.Tool.LevelEditor;

/// <summary>The model of an event that an area can set off. That area becomes a trigger.</summary>
public abstract class CalledEventModel<TRecord> : EventModel<TRecord>, IDependent where TRecord : EventDataBase, new()
{
    /// <summary>Mostly an area to enter. An enemy or a gimmick sets the event off when it is gone.</summary>
    [Inspected(Spelling.Caller)] public ObjectModelBase? caller;

    protected abstract ref int CallerId { get; }

    /// <summary>Whether the record says that an area sets it off.</summary>
    protected abstract bool HasArea { get; }

    public void FindObject(ObjectModelBase[]? objects)
    {
        if (objects is not null && HasArea) caller = objects.Named<ObjectModelBase>(CallerId);
    }

    public virtual void UpdateDependentData()
    {
        if (!caller.Exists()) return;
        CallerId = caller.UniqueId;
        if (caller is ColliderModel area) area.data.isTrigger = true;
        if (caller.GetComponent<Collider>() is BoxCollider box) box.IsTrigger = true;
    }

    public override bool Offers(string member) => HasArea;

    public override void Edited(string member)
    {
        if (member == nameof(caller) && !caller.Exists() || !HasArea && caller.Exists()) (caller, CallerId) = (null, 0);
    }
}
