/*
 * Opens packages on demand and puts their contents into the lists of the LevelEditor on the same
 * object. Created loads the materials and crests once, while Fetch adds the body of one record.
 * Fetch has to come before LevelEditor.AddObject for field objects, gimmicks and terrains, because
 * that finds their bodies by name in these lists. Opened packages are shared by all loads until
 * Destroyed closes them.
 */
using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Tool.LevelEditor;

/// <summary>Fills the editor's lists of bodies, materials and crests from the packages of the last content build.</summary>
public sealed class StageArt : ComponentBase
{
    private readonly Dictionary<string, Package?> packages = [];
    private readonly HashSet<string> fetched = [];

    private LevelEditor Editor => GetComponent<LevelEditor>()!;

    protected override void Created()
    {
        TerrainPieces.AddUnbuilt();
        foreach (var name in DirectPackages.Names.Where(name => name.StartsWith("m_") || name.StartsWith("kamon_")))
        {
            if (Load<Material>(name) is Material material) Editor.gimmickMaterialList.Add(material);
            else if (Load<Texture>(name) is Texture crest) Editor.kamonTextureList.Add(crest);
        }
    }

    protected override void Destroyed()
    {
        foreach (var package in packages.Values) package?.Close();
    }

    /// <summary>Lists the record's body. A missing one gets a stand-in, so that a save doesn't lose the element.</summary>
    public void Fetch(BattleFieldElementDataBase record)
    {
        var list = record switch
        {
            BattleFieldObjectData => Editor.battleFieldObjectBodyList,
            GimmickDataBase => Editor.gimmickBodyList,
            TerrainObjectData => Editor.terrainBodyList,
            _ => null,
        };
        var name = ResourceLoadInformation.ResourceNameOf(record);
        // The key holds the type too, so one name used by a gimmick and a terrain is listed for
        // both, while a second gimmick of that name stops here.
        if (list is null || !fetched.Add($"{record.type} {name}")) return;
        var body = Body(name) is SceneObject found ? found : StandIn(record);
        body.Name = name;
        list.Add(body);
        var materials = body.GetComponentsInChildren<MeshRenderer>(includeInactive: true).SelectMany(mesh => mesh.Materials).ToList();
        if (record is BattleFieldObjectData) Editor.battleFieldObjectMaterialList.AddRange(materials);
        if (record is TerrainObjectData)
            Editor.terrainTextureList.AddRange(materials.Select(material => material.Texture).OfType<Texture>());
    }

    /// <summary>A template whose gimmick rests, since there is no raid for it to act in.</summary>
    public SceneObject? Body(string name)
    {
        var body = Load<SceneObject>(name);
        if (body.Exists() && body.GetComponent<GimmickControllerBase>() is GimmickControllerBase gimmick) gimmick.Enabled = false;
        return body;
    }

    private SceneObject StandIn(BattleFieldElementDataBase record)
    {
        // A copy, because Fetch renames it and the template must keep its own name.
        var body = Copying.Copy(record is TerrainObjectData ? Editor.terrainTemplate : Editor.occurSetPositionTemplate);
        if (record is TerrainObjectData) body.GetComponent<MeshRenderer>()!.Material = Editor.terrainMaterial;
        return body;
    }

    private T? Load<T>(string name) where T : class
    {
        // Needed packages open before the one that uses them. A name without a file is stored as
        // null, so it isn't looked up again and the index below finds its key.
        foreach (var needed in DirectPackages.NeedsOf(name).Append(name).Where(needed => !packages.ContainsKey(needed)))
            packages[needed] = DirectPackages.FileOf(needed) is { } file ? Package.Open(file) : null;
        return packages[name]?.Load<T>(name);
    }
}
