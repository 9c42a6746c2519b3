namespace ONYR.Server.Storage;

/// <summary>The name under which records of this class lie in the store. It never changes, whatever the class is called later.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class StoredAttribute(string kind) : Attribute
{
    public string Kind => kind;
}
