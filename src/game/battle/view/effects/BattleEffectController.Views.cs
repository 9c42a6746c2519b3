/*
 * Builds copies of the effect's prefabs ahead of use, sorts them by facing and hands them to the
 * methods that play, stop and fade them. Init calls CreateEffectObjectsAll and then
 * SetInactiveChildren, and views can be looked up only after that. Lookups go through
 * GetDirectionViewObj or PlainView to Pick, which logs an error and gives null when nothing fits.
 * They share the lists in viewObjDic, while angleType, set by Setup, decides which list is shown
 * and whether ChangeInvert mirrors it.
 */
using static ONYR.UI.Utility.Battle.BattleObjectAngleType;

namespace ONYR.UI.Utility.Battle;

// What it shows: made once, chosen by the facing, and mirrored for the facings that have no look of their own.
public sealed partial class BattleEffectController
{
    public enum EffectType { None, Particle }

    /// <summary>One of the things that it shows.</summary>
    public sealed class EffectData
    {
        [Authored] public SceneObject? effectPrefab { get; set; }

        /// <summary>Says how the copy stands; none for the effect itself.</summary>
        [Authored] public SceneObject? rootObject { get; set; }

        /// <summary>Says how the copy stands when it is mirrored.</summary>
        [Authored] public SceneObject? reverseRootObject { get; set; }
    }

    /// <summary>One thing that it shows, as it looks for each facing.</summary>
    public sealed class DirectionEffectData
    {
        [Authored] public EffectData? backRightViewObj { get; set; }
        [Authored] public EffectData? frontLeftViewObj { get; set; }
        [Authored] public EffectData? westViewObj { get; set; }
        [Authored] public EffectData? northViewObj { get; set; }
        [Authored] public EffectData? southViewObj { get; set; }
        [Authored] public EffectData? eastNorthEastViewObj { get; set; }
        [Authored] public EffectData? northNorthEastViewObj { get; set; }
        [Authored] public EffectData? westSouthWestViewObj { get; set; }
        [Authored] public EffectData? southSouthWestViewObj { get; set; }
    }

    /// <summary>
    /// Keyed by the unmirrored facing, with None for ViewObjs. A key with an empty list still
    /// counts as present and keeps GetDirectionViewObj from falling back.
    /// </summary>
    private readonly Dictionary<BattleObjectAngleType, List<EffectObject>> viewObjDic = [];

    /// <summary>No effect looks different for each facing at present.</summary>
    [Authored] public DirectionEffectData[] DirectionViewObjs { get; set; } = [];

    /// <summary>What it shows whatever the facing.</summary>
    [Authored] public EffectData[] ViewObjs { get; set; } = [];

    /// <summary>The axes about which particles are mirrored when they have no reverse root.</summary>
    [Authored] public bool FlipX { get; set; }
    [Authored] public bool FlipY { get; set; } = true;

    /// <summary>
    /// Old copies are destroyed before the keys are dropped, so a second call leaves no doubles
    /// behind.
    /// </summary>
    public void CreateEffectObjectsAll()
    {
        foreach (var old in viewObjDic.Values.SelectMany(built => built)) old.effectObj.Destroy();
        viewObjDic.Clear();
        CreateEffectObjects(ViewObjs, None);
        // Direction12 has no diagonal looks. The other types get these two, and only Direction8
        // goes on to West, North and South: five looks that cover eight facings once BackLeft,
        // FrontRight and East are mirrored.
        if (directionType != DirectionType.Direction12)
        {
            Create(BackRight, static data => data.backRightViewObj);
            Create(FrontLeft, static data => data.frontLeftViewObj);
            if (directionType != DirectionType.Direction8) return;
        }
        Create(West, static data => data.westViewObj);
        Create(North, static data => data.northViewObj);
        Create(South, static data => data.southViewObj);
        // Direction12 ends with seven looks, and mirroring gives the other five facings.
        if (directionType != DirectionType.Direction12) return;
        Create(EastNorthEast, static data => data.eastNorthEastViewObj);
        Create(NorthNorthEast, static data => data.northNorthEastViewObj);
        Create(WestSouthWest, static data => data.westSouthWestViewObj);
        Create(SouthSouthWest, static data => data.southSouthWestViewObj);

        void Create(BattleObjectAngleType facing, Func<DirectionEffectData, EffectData?> of) =>
            CreateEffectObjects(DirectionViewObjs.Select(of), facing);
    }

    public void CreateEffectObjects(IEnumerable<EffectData?> data, BattleObjectAngleType angleType)
    {
        if (!viewObjDic.TryGetValue(angleType, out var built)) viewObjDic[angleType] = built = [];
        foreach (var old in built) old.effectObj.Destroy();
        built.Clear();
        foreach (var entry in data)
        {
            // An entry without a prefab leaves no gap, so an index counts built copies: if the
            // second of three entries is empty, the third is found at 1.
            if (entry?.effectPrefab is not SceneObject template) continue;
            var copy = template.Instantiate(entry.rootObject.Exists() ? entry.rootObject : SceneObject);
            copy.Transform.LocalRotation = Quaternion.Identity;
            built.Add(new(copy, entry.rootObject.Exists() ? entry.rootObject : copy, entry.reverseRootObject));
        }
    }

    /// <summary>
    /// Runs after building and again from Finish, which hides the parts before it tells the
    /// listeners.
    /// </summary>
    public void SetInactiveChildren()
    {
        foreach (var built in viewObjDic.Values)
            foreach (var view in built)
            {
                if (view.effectObj.Exists()) view.Hide();
                else Debug.LogError("エフェクト用プレハブ(viewObj)が正しく設定されていません。 エフェクト名: " + Name);
            }
    }

    public EffectObject? GetDirectionViewObj(int index, BattleObjectAngleType angleType)
    {
        // Direction2 uses FrontLeft for whichever facing. Otherwise Nearest is asked only when the
        // key is missing: with Direction4, East leads to West, which is not built, and then to
        // BackRight.
        var stored = directionType == DirectionType.Direction2 ? FrontLeft : Unmirrored(angleType);
        if (!viewObjDic.TryGetValue(stored, out var built) && !viewObjDic.TryGetValue(Nearest(angleType), out built))
        {
            Debug.LogError($"angle type: {angleType}に該当するEffectDataがありません。");
            return null;
        }
        return Pick(built, index, angleType);
    }

    /// <summary>All that it shows for its facing; none when that is nothing.</summary>
    public List<EffectObject>? GetAllViewObj(bool isChangeInvert)
    {
        var all = viewObjDic.GetValueOrDefault(None) ?? [];
        if (DirectionViewObjs.Length > 0)
        {
            // Views that could not be found are null and dropped here, so the others still play.
            var facing = Enumerable.Range(0, DirectionViewObjs.Length).Select(i => GetDirectionViewObj(i, angleType))
                .OfType<EffectObject>().ToList();
            if (isChangeInvert) facing.ForEach(ChangeInvert);
            // A new list, since adding to the old one would grow what is stored under None.
            // Without directional data the stored list itself is returned, so callers must not
            // change it.
            all = [.. facing, .. all];
        }
        if (all.Count > 0) return all;
        Debug.LogError("表示オブジェクトが正しく設定されていません。 エフェクト名: " + Name);
        return null;
    }

    public void ChangeInvert(EffectObject effect)
    {
        if (angleType == None) return;
        // Judged by the facing, not by the look that was found: on a Direction4 effect East and
        // North both show BackRight, but only East is mirrored.
        var isMirrored = Unmirrored(angleType) != angleType;
        if (!isMirrored && !effect.reverseRootObject.Exists()) Transform.LocalScale = Vector3.One;
        effect.Mirror(isMirrored, FlipX, FlipY);
    }

    private EffectObject? PlainView(int index) => Pick(viewObjDic.GetValueOrDefault(None) ?? [], index, None);

    private EffectObject? Pick(List<EffectObject> built, int index, BattleObjectAngleType facing)
    {
        // A fade text that cannot be read arrives as index -1 and ends here with null, so no fade
        // starts.
        if (index < 0 || index >= built.Count) Debug.LogError("View Objsの個数以上のインデックスは使用できません。 angle type: " + facing);
        else if (built[index].effectObj.Exists()) return built[index];
        else Debug.LogError($"View Obj の取得に失敗しました。 EffectData が正しく登録されているか確認して下さい。 game obj name: {Name} angle type: {facing}");
        return null;
    }

    /// <summary>The facing whose look is shown, mirrored or as it is.</summary>
    private static BattleObjectAngleType Unmirrored(BattleObjectAngleType facing) => facing switch
    {
        BackLeft => BackRight,
        FrontRight => FrontLeft,
        East => West,
        WestNorthWest => EastNorthEast,
        NorthNorthWest => NorthNorthEast,
        EastSouthEast => WestSouthWest,
        SouthSouthEast => SouthSouthWest,
        _ => facing,
    };

    /// <summary>The look that stands in for a facing that this effect has none for.</summary>
    private BattleObjectAngleType Nearest(BattleObjectAngleType facing)
    {
        // Needed only for facings without a key. Types not named in the switch get the facing
        // itself back, which has no key either, so GetDirectionViewObj logs its error.
        var isBack = facing is BackRight or BackLeft or North or East or EastNorthEast or NorthNorthEast or NorthNorthWest or WestNorthWest;
        return directionType switch
        {
            DirectionType.Direction4 or DirectionType.Direction8 => isBack ? BackRight : FrontLeft,
            DirectionType.Direction12 => isBack ? EastNorthEast : WestSouthWest,
            _ => facing,
        };
    }
}
