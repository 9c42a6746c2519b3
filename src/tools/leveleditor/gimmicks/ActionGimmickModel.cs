/*
 * Keeps a trap's editable values apart from its record: SetData copies them out, and UpdateData
 * writes back those that Offers allows for the trap's kind. The kind comes from the controller
 * that OnEnabled finds, so without one the trap counts as NONE and UpdateData stops early. For an
 * electric pair, FindObject restores the link to the sub trap once the stage is loaded. After an
 * edit of the link or the type, Edited brings distance and strike position into line.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a trap. An electric one is a pair: the main trap names its sub trap, and strikes between the two.</summary>
public sealed class ActionGimmickModel : GimmickModel<ActionGimmickData>
{
    public enum SelectElectricType { CUSTOM, SHORT, LONG }

    public enum SelectStartState { ACTIVATION, HALT }

    /// <summary>
    /// The order must match SelectElectricType, whose values serve as indices here: LONG is 2 and
    /// so finds the row with the distance 8.
    /// </summary>
    private static readonly (string Label, string OccurObjectName, float Distance)[] electricTypes =
        [("カスタム", "", 0), ("6m", "ef_gimmick_012_01_oc", 6), ("8m", "ef_gimmick_012_02_oc", 8)];

    private int selectedStartStateIndex;

    [Inspected] public float haltTime, activationTime, occurWaitTime, attackDistance;
    [Inspected(nameof(ActionGimmickData.subGimmickUniqueID))] public ActionGimmickModel? subGimmickModel;
    public GimmickState startState;
    public SelectElectricType selectedElectricType;

    public ActionGimmickController? Controller { get; private set; }

    [Inspected(nameof(startState), Choices = nameof(GetGimmickStateArray))]
    public int SelectedStartStateIndex
    {
        get => selectedStartStateIndex;
        // Index and state change together. An index other than 0 or 1 is stored too, but leaves
        // startState as it was.
        set => (selectedStartStateIndex, startState) = (value, (SelectStartState)value switch
        {
            SelectStartState.ACTIVATION => GimmickState.Activation,
            SelectStartState.HALT => GimmickState.Halt,
            _ => startState,
        });
    }

    [Inspected(nameof(ActionGimmickData.occurObjectName), Choices = nameof(GetGimmickElectricTypeArray))]
    public int SelectedElectricTypeIndex { get; set; }

    protected override bool UsesPatterns => true;

    private ActionGimmickType Kind => Controller.Exists() ? Controller.GimmickType : ActionGimmickType.NONE;
    /// <summary>
    /// The sub trap of a pair fails this test, so Offers hides the times, the link, the type and
    /// the start state on it.
    /// </summary>
    private bool IsElectricMain => Kind == ActionGimmickType.ELECTRIC && !data.isSubGimmick;

    /// <summary>Nobody calls it at present.</summary>
    public ActionGimmickData GetActionGimmickData() => data;
    public string[] GetGimmickStateArray() => StartStateLabels;
    public string[] GetGimmickElectricTypeArray() => Array.ConvertAll(electricTypes, type => type.Label);
    public string GetElectricOccurObjectName(int typeValue) => electricTypes[typeValue].OccurObjectName;

    /// <summary>
    /// A name that is not in the table gives -1 from FindIndex, which Math.Max raises to 0, the
    /// custom type. The name in the last row gives 2.
    /// </summary>
    public int GetElectricOccurObjectType(string resourceName) =>
        Math.Max(0, Array.FindIndex(electricTypes, type => type.OccurObjectName == resourceName));

    protected override void OnEnabled()
    {
        // Kind reads Controller, so this must come before the test below.
        Controller = GetComponent<ActionGimmickController>();
        // Only a fragrance trap without a positive time takes the controller's value. A later
        // SetData replaces it by the record's.
        if (Kind == ActionGimmickType.FRAGRANCE && activationTime <= 0 && Controller!.objectBaseData is ActionGimmickData own)
            activationTime = own.activationTime;
    }

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        // The sub trap may not be loaded yet, so its id is resolved later, when the event calls
        // FindObject.
        FindLinksAfterLoading();
        (haltTime, activationTime, occurWaitTime) = (data.haltTime, data.activationTime, data.occurWaitTime);
        (attackDistance, startState) = (data.attackDistance, data.startState);
        SelectedElectricTypeIndex = GetElectricOccurObjectType(data.occurObjectName);
        ReflectElectricType();
        // The field is set, not the property, because the setter would also rewrite startState. A
        // state other than Halt shows as index 0, and the setter would turn it into Activation.
        selectedStartStateIndex = startState == GimmickState.Halt ? 1 : 0;
    }

    public override void UpdateData()
    {
        // This has to come before the save of the position: a muzzle is moved by the difference
        // between the present place and data.position, which would be zero afterwards.
        UpdateOccurController();
        base.UpdateData();
        // What the base has written stays in the record, while the strengths, times and start
        // state below keep their former values.
        if (!Controller.Exists())
        {
            PassLog.Error("ActionGimmickControllerがアタッチされていません．", this);
            return;
        }
        UpdateStatus();
        if (Offers(nameof(haltTime)))
            Guard(() => data.haltTime = haltTime, Kind == ActionGimmickType.FRAGRANCE ? "発生間隔が正しくセットされていません．" : HaltTimeFault);
        if (Offers(nameof(activationTime))) Guard(() => data.activationTime = activationTime, ActivationTimeFault);
        if (Offers(nameof(attackDistance))) Guard(() => data.attackDistance = attackDistance, "攻撃距離が正しくセットされていません．");
        if (IsElectricMain)
        {
            Guard(() => data.occurWaitTime = occurWaitTime, "発生の待ち時間が正しくセットされていません．");
            // The sub trap may get its id later in the same save, so SetupFindObject runs only
            // when the event is raised.
            SaveLinksAfterNumbering();
            data.occurObjectName = GetElectricOccurObjectName(SelectedElectricTypeIndex);
        }
        if (Offers(nameof(SelectedStartStateIndex))) Guard(() => data.startState = startState, StartStateFault);
    }

    /// <summary>Each kind saves only some of the model's values. The others are entered on the record.</summary>
    public override bool Offers(string member) => member switch
    {
        nameof(haltTime) => IsElectricMain
            || Kind is ActionGimmickType.CANNON or ActionGimmickType.PUTTING or ActionGimmickType.FRAGRANCE
                or ActionGimmickType.FALLING_ROCK,
        nameof(activationTime) => IsElectricMain || Kind is ActionGimmickType.PUTTING or ActionGimmickType.FRAGRANCE,
        nameof(attackDistance) => Kind == ActionGimmickType.CANNON,
        nameof(occurWaitTime) or nameof(subGimmickModel) or nameof(SelectedElectricTypeIndex) => IsElectricMain,
        nameof(SelectedStartStateIndex) => Kind != ActionGimmickType.ELECTRIC || IsElectricMain,
        _ => base.Offers(member),
    };

    public override void Edited(string member)
    {
        base.Edited(member);
        // Other members affect neither the pair's distance nor its link. For these two the order
        // counts: the type gives the distance, the distance moves the trap, and only then is the
        // middle of the pair computed.
        if (member is not (nameof(subGimmickModel) or nameof(SelectedElectricTypeIndex))) return;
        ReflectElectricType();
        if (selectedElectricType != SelectElectricType.CUSTOM)
            UpdatePositionFromSubPosition(electricTypes[(int)selectedElectricType].Distance);
        ReflectSubGimmickController();
    }

    public void ReflectElectricType()
    {
        // Without a sub trap the former type stays. With one, the indices 1 and 2 become SHORT and
        // LONG, and any other becomes CUSTOM, for which Edited leaves the distance alone.
        if (subGimmickModel.Exists())
            selectedElectricType =
                SelectedElectricTypeIndex is 1 or 2 ? (SelectElectricType)SelectedElectricTypeIndex : SelectElectricType.CUSTOM;
    }

    public void ReflectSubGimmickController()
    {
        // The mark is set in the other trap's record, and from then on that trap no longer counts
        // as a main one.
        if (subGimmickModel.Exists()) subGimmickModel.data.isSubGimmick = true;
        UpdateOccurController();
    }

    /// <summary>Moves this trap along the line from its sub trap until they are so far apart.</summary>
    public void UpdatePositionFromSubPosition(float distanceValue)
    {
        if (!subGimmickModel.Exists()) return;
        var way = Transform.Position - subGimmickModel.Transform.Position;
        // The direction is kept and the sub trap stays put. With the sub trap at X 0 and this one
        // at X 3, a distance of 6 moves this one to X 6.
        if (way.Length() != distanceValue) Transform.Position = subGimmickModel.Transform.Position + Maths.Normalized(way) * distanceValue;
    }

    /// <summary>Writes where the shot starts and where it goes.</summary>
    public void UpdateOccurController()
    {
        // A linked pair strikes from its middle, a gun from its muzzle, and the rest from their
        // own place with the angle 0. For a gun saved at X 2 with its muzzle at X 3, a move to X 5
        // gives 3 + 5 - 2 = 6.
        var own = Transform.Position;
        if (subGimmickModel.Exists())
        {
            // With this trap at the origin and the sub trap at X 6, the middle is X 3. The Z
            // values are equal, so the turn is measured from -X and comes to 180 degrees.
            var middle = (own + subGimmickModel.Transform.Position) / 2;
            // The turn lays the shot's X axis along the line. An arc cosine has no sign, so the other half begins at -X.
            var along = Vector3.Dot(own.Z > middle.Z ? Vector3.UnitX : -Vector3.UnitX, Maths.Normalized(middle - own));
            (data.occurPosition, data.occurAngle) = (middle, Maths.Degrees(MathF.Acos(Math.Clamp(along, -1, 1))));
        }
        // A gun's muzzle is entered on the record. It moves with the gun, whose record still has the place of the last save.
        else if (Kind != ActionGimmickType.ELECTRIC && data.occurObjectName.Length > 0)
            data.occurPosition = Settled(data.occurPosition, data.occurPosition + own - data.position);
        else (data.occurPosition, data.occurAngle) = (Settled(data.occurPosition, own), 0);
    }

    public override void FindObject(ObjectModelBase[] objects) =>
        subGimmickModel = objects.Named<ActionGimmickModel>(data.subGimmickUniqueID);

    public override void SetupFindObject() =>
        data.subGimmickUniqueID = GetUniqueIdOfModel(subGimmickModel, "サブギミックが正しく設定されていません");
}
