/*
 * Loads the materials for both looks of a boss arena and switches the arena between them.
 * LoadResource runs on the template and gathers materials and crest for each record in the shared
 * Loaded state, keyed by unique id. Init of the placed room takes its entry out, matches it to the
 * room's own renderers by name and applies State. After that ChangeState works from looks alone,
 * so loading has to be finished before Init, or what is still on its way is missed.
 */
namespace ONYR.Battle.Field;

/// <summary>The arena of a boss that transforms. It has a look before and one after, in the boss's attribute and with its crest.</summary>
public sealed class BossRoomGimmickController : GimmickControllerBase<BossRoomGimmickData>
{
    public enum BossRoomState { BEFORE, AFTER }

    /// <summary>In which of the looks a renderer is seen.</summary>
    public enum ComponentType { COMMON, BEFORE, AFTER }

    private const string CrestSlot = "_LerpMask";

    /// <summary>The materials of the renderer with a name; none for a look in which it isn't seen.</summary>
    private sealed record RenderCorrespondence(string Renderer, Material[]? Before, Material[]? After);

    private sealed class BossRoomRuntimeData
    {
        public Texture? KamonTex { get; set; }
        public List<RenderCorrespondence> Correspondences { get; } = [];
    }

    /// <summary>What the template has loaded, by the unique id of each room's record, until the room takes it over.</summary>
    private sealed class Loaded : Dictionary<int, BossRoomRuntimeData>;

    private readonly Dictionary<MeshRenderer, RenderCorrespondence> looks = [];

    [Authored] public SceneObject[] BeforeObjArray { get; set; } = [];
    [Authored] public SceneObject[] AfterObjArray { get; set; } = [];
    [Authored] public MeshRenderer[] KamonRendererArray { get; set; } = [];
    [Authored] public BossRoomState State { get; set; }

    /// <summary>Nobody listens at present.</summary>
    public event Action<BossRoomGimmickController>? StateChanged;

    public override IEnumerator LoadResource(string resourceName)
    {
        var setting = GetComponent<FbxResourceSetting>();
        if (!setting.Exists()) setting = SetResourceSetting();
        foreach (var record in StageManager.Instance.stageInformation.GetGimmickDataArray(resourceName))
        {
            if (record is BossRoomGimmickData room) yield return Load(room, setting);
            else Debug.LogError("ボス部屋はギミックデータがないとリソースロードができません");
        }
    }

    public override void Init()
    {
        // Removing the entry hands it to this room once. Without one, looks stays empty and the
        // renderers keep the materials they have, but State is still applied to the parts.
        if (World.State<Loaded>().Remove(UniqueId, out var loaded))
        {
            var renderers = GetComponentsInChildren<MeshRenderer>(includeInactive: true);
            foreach (var look in loaded.Correspondences)
            {
                // The materials were recorded from the template's renderers, so the name is the
                // only link to this room's own; a renderer that isn't found is skipped.
                var own = renderers.Find(renderer => renderer.Name == look.Renderer);
                if (!own.Exists()) continue;
                looks[own] = KamonRendererArray.Contains(own)
                    ? look with { Before = WithCrest(look.Before, loaded.KamonTex), After = WithCrest(look.After, loaded.KamonTex) }
                    : look;
            }
        }
        ChangeState((int)State);
    }

    /// <param name="state">A <see cref="BossRoomState"/>. Any other number only brings the materials of the look after.</param>
    public void ChangeState(int state)
    {
        var before = State;
        State = (BossRoomState)state;
        // A look without materials leaves the renderer as it is; its part is hidden in that look
        // anyway.
        foreach (var (renderer, look) in looks)
            renderer.Materials = (State == BossRoomState.BEFORE ? look.Before : look.After) ?? renderer.Materials;
        if (Enum.IsDefined(State))
        {
            foreach (var part in BeforeObjArray) part.SetActive(State == BossRoomState.BEFORE);
            foreach (var part in AfterObjArray) part.SetActive(State == BossRoomState.AFTER);
        }
        foreach (var adjuster in GetComponentsInChildren<Presentation.RenderQueueAdjuster>(includeInactive: true))
            adjuster.SetAllRenderQueue();
        // Init passes the current State, so the first call raises nothing.
        if (State != before) StateChanged?.Invoke(this);
    }

    public FbxResourceSetting SetResourceSetting() => FbxResourceSetting.UpdateFbxResourceData(SceneObject, removeResource: false);

    private IEnumerator Load(BossRoomGimmickData room, FbxResourceSetting setting)
    {
        var data = World.State<Loaded>()[room.uniqueId] = new();
        var crest = ImageResourceSetting.Battle.BossRoom.GetKamonTextureName(room.kamon);
        // The looks and the crest load as separate tasks and meet only in data. The crest may come
        // last, which is why it is put on the materials in Init and not here.
        return Task.WhenAll(
        [
            .. setting.materialMatchingList.Select(matching => new Task(LoadLooks(room, matching, data))),
            new Task(LoadFromPackage<Texture>(crest, texture => data.KamonTex = texture)),
        ]);
    }

    private IEnumerator LoadLooks(BossRoomGimmickData room, MaterialMatching matching, BossRoomRuntimeData data)
    {
        var part = matching.meshRenderer.SceneObject;
        // A part listed in both arrays counts as BEFORE, and one in neither is COMMON and gets
        // materials for both looks.
        var type = BeforeObjArray.Contains(part) ? ComponentType.BEFORE
            : AfterObjArray.Contains(part) ? ComponentType.AFTER
            : ComponentType.COMMON;
        // Null, unlike an empty array, marks a look in which the part isn't seen, and LoadLook
        // then loads nothing.
        var before = type == ComponentType.AFTER ? null : new Material[matching.materialNameArray.Length];
        var after = type == ComponentType.BEFORE ? null : new Material[matching.materialNameArray.Length];
        yield return LoadLook(before, BossRoomState.BEFORE);
        yield return LoadLook(after, BossRoomState.AFTER);
        data.Correspondences.Add(new(part.Name, before, after));

        IEnumerator LoadLook(Material[]? materials, BossRoomState look)
        {
            // With null materials the comparison is false at once, so the loop doesn't run.
            for (var slot = 0; slot < materials?.Length; slot++)
            {
                var name = ResourceSetting.Material.BossRoom.GetMaterialNameWithStateAndAttribute(
                    matching.materialNameArray[slot] ?? "", (int)look, room.attribute);
                // Writing by slot keeps the renderer's material order; one that fails to load
                // leaves its slot null, which WithCrest passes through.
                yield return LoadFromPackage<Material>(name, material => materials[slot] = material!);
            }
        }
    }

    private static Material[]? WithCrest(Material[]? materials, Texture? crest)
    {
        return materials is null ? null : Array.ConvertAll(materials, material => material.Exists() ? Crested(material) : material);

        Material Crested(Material material)
        {
            // The crest goes on a copy, since other renderers may wear the loaded material too and
            // would change with it.
            var copy = material.Copy();
            copy.SetTexture(CrestSlot, crest);
            return copy;
        }
    }
}
