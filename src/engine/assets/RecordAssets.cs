/*
 * Decodes a file into a node tree and builds from it an asset of the class that its "record" entry
 * names. The problems met while building are gathered and told together at the end.
 */
namespace ONYR.Engine;

/// <summary>Assets that people write: settings, clips, controllers, materials. The file names the class.</summary>
internal sealed class RecordAssets : AssetReader
{
    public override string Kind => "record";
    public override Type Type => typeof(Asset);

    protected override bool Holds(Type type) => type.IsAssignableTo(Type) || base.Holds(type);

    protected internal override object Decode(byte[] file) => NodeBinary.Read(file);

    protected internal override EngineObject? Make(object data, PackedAsset asset)
    {
        var node = (Node)data;
        if (TypeNames.Find(node["record"]?.Text ?? "", typeof(Asset), out var problem) is not { } type)
        {
            Log.Error($"{node.File}: {problem}");
            return null;
        }
        // A class that doesn't fit the asset's type gives null before anything is built, and
        // unlike an unknown name it logs nothing.
        if (!asset.Type.IsAssignableFrom(type)) return null;
        var problems = new ContentProblems();
        var made = new TemplateBuilder(asset.Package.Refer, problems).BuildRecord(node, type);
        problems.Tell();
        return made;
    }
}
