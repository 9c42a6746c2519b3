namespace ONYR.Engine;

/// <summary>An authored scene: its objects are made anew each time it is entered.</summary>
public sealed class SceneAsset(Node tree, Package package) : Asset
{
    /// <summary>Creates the scene's objects in the active scene, in their authored order.</summary>
    public void Enter()
    {
        foreach (var root in Make()) root.EnterScene();
    }

    /// <summary>Begins to unpack its pictures.</summary>
    public PicturesAhead UnpackAhead() => package.UnpackAhead(tree);

    /// <summary>Its objects outside of every scene, where none of their hooks runs.</summary>
    public List<SceneObject> Make()
    {
        using var ahead = UnpackAhead();
        var problems = new ContentProblems();
        var roots = new TemplateBuilder(package.Refer, problems).BuildScene(tree);
        problems.Tell();
        return roots;
    }
}

internal sealed class SceneAssets : AssetReader
{
    public override string Kind => "scene";
    public override Type Type => typeof(SceneAsset);

    protected internal override object Decode(byte[] file) => NodeBinary.Read(file);
    protected internal override EngineObject Make(object data, PackedAsset asset) => new SceneAsset((Node)data, asset.Package);
}
