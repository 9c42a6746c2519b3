/*
 * Builds a scene object from a decoded node tree, tells the problems that came up, and returns the
 * object or one of its components.
 */
namespace ONYR.Engine;

/// <summary>Templates: a whole object, or one component of its topmost one.</summary>
internal sealed class TemplateAssets : AssetReader
{
    public override string Kind => "template";
    public override Type Type => typeof(SceneObject);

    protected override bool Holds(Type type) => type.IsAssignableFrom(Type) || typeof(Component).IsAssignableFrom(type) || type.IsInterface;

    protected internal override object Decode(byte[] file) => NodeBinary.Read(file);

    protected internal override EngineObject? Make(object data, PackedAsset asset)
    {
        var problems = new ContentProblems();
        var made = new TemplateBuilder(asset.Package.Refer, problems).Build((Node)data);
        problems.Tell();
        // The whole object is returned only where the asset's type can hold a SceneObject; a
        // component class leads to GetComponent.
        return asset.Type.IsAssignableFrom(Type) ? made : made.GetComponent(asset.Type);
    }
}
