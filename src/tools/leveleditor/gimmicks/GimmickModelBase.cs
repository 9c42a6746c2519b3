using ONYR.Data.Csv;

namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a gimmick. Some kinds take their strengths from a table of patterns, by a name and a rank.</summary>
public abstract class GimmickModelBase : BattleFieldElementModelBase
{
    protected const string HaltTimeFault = "待機時間が正しくセットされていません．", ActivationTimeFault = "起動時間が正しくセットされていません．";
    protected const string StartStateFault = "初期状態が正しくセットされていません．";

    private readonly OrderedDictionary<int, GimmickParameterPatternData> selectGimmickStatusDictionary = [];
    private List<GimmickParameterPatternData> gimmickParameterPatternDataList = [];
    private List<string> gimmickNameList = [], gimmickRankNameList = [];
    private int selectedGimmickNameIndex, selectedGimmickRankNameIndex;

    public int selectStatusId;

    public GimmickDataBase GimmickData => (GimmickDataBase)ObjectDataBase;

    /// <summary>False while the record has values of its own, which no pattern has. They stay until the designer picks a pattern.</summary>
    [Inspected] public bool FollowsPattern { get; set; }

    [Inspected(Choices = nameof(GetGimmickNameArray))]
    public int SelectedGimmickNameIndex
    {
        get => selectedGimmickNameIndex;
        set => (selectedGimmickNameIndex, FollowsPattern) = (value, true);
    }

    [Inspected(Choices = nameof(GetGimmickRankNameArray))]
    public int SelectedGimmickRankNameIndex
    {
        get => selectedGimmickRankNameIndex;
        set => (selectedGimmickRankNameIndex, FollowsPattern) = (value, true);
    }

    /// <summary>Whether this gimmick's strengths come from the table.</summary>
    protected virtual bool UsesPatterns => false;

    private string? SelectedName => gimmickNameList.ElementAtOrDefault(selectedGimmickNameIndex);

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        SetGOName();
        if (UsesPatterns) SetStatusData();
    }

    public override void UpdateData()
    {
        base.UpdateData();
        SetGOName();
    }

    public void SetGOName() => Name = LevelEditorDefine.GetGimmickModelObjectName(GimmickData.resourceName, GimmickData.groupId);

    public string[] GetGimmickNameArray() => [.. gimmickNameList];
    public string[] GetGimmickRankNameArray() => [.. gimmickRankNameList];

    /// <summary>Nobody calls it at present: each save gathers the patterns by itself.</summary>
    public void Setup() => SearchGimmickName();

    /// <summary>Finds the models that the record names by their ids.</summary>
    public virtual void FindObject(ObjectModelBase[] objects) { }

    /// <summary>Writes the ids of those models into the record.</summary>
    public virtual void SetupFindObject() { }

    /// <summary>Reads the table anew, and selects the pattern that has the record's values.</summary>
    public void SetStatusData()
    {
        var table = new GimmickParameterPatternCSV();
        table.Load(LevelEditorDefine.GIMMICK_PARAMETER_PATTERN_DATA_PATH_FORMAT);
        gimmickParameterPatternDataList = table.GetDataList();
        SetupGimmickNameList();
        SetupGimmickRankNameList();
        var same = gimmickParameterPatternDataList.Find(row => StatusOf(row).Equals(GimmickData.gimmickStatus));
        (selectStatusId, FollowsPattern) = (same?.gimmickParameterPatternId ?? 0, same is not null);
        GetGimmickData();
    }

    public void SetupGimmickNameList() => gimmickNameList = [.. gimmickParameterPatternDataList.Select(row => row.gimmickName).Distinct()];

    public void SetupGimmickRankNameList()
    {
        gimmickRankNameList = [.. gimmickParameterPatternDataList.Select(row => row.GimmickRankName).Distinct()];
        selectedGimmickRankNameIndex = 0;
    }

    public void GetGimmickData() => SetupName(selectStatusId);

    public void SetupName(int selectUniqueId) => (selectedGimmickNameIndex, selectedGimmickRankNameIndex) =
        gimmickParameterPatternDataList.Find(row => row.gimmickParameterPatternId == selectUniqueId) is { } found
            ? (gimmickNameList.IndexOf(found.gimmickName), gimmickRankNameList.IndexOf(found.GimmickRankName))
            : (0, 0);

    /// <summary>Gathers the patterns of the selected name.</summary>
    public void SearchGimmickName()
    {
        selectGimmickStatusDictionary.Clear();
        foreach (var row in gimmickParameterPatternDataList.Where(row => row.gimmickName == SelectedName))
            selectGimmickStatusDictionary[row.gimmickParameterPatternId] = row;
    }

    /// <summary>Copies the last pattern of the selected name and rank into the record. It fails when there is none.</summary>
    public void SetGimmickData()
    {
        var rank = gimmickRankNameList.ElementAtOrDefault(selectedGimmickRankNameIndex);
        foreach (var (id, row) in selectGimmickStatusDictionary)
            if (row.GimmickRankName == rank) selectStatusId = id;
        GimmickData.gimmickStatus = StatusOf(selectGimmickStatusDictionary[selectStatusId]);
    }

    public override bool Offers(string member) => member switch
    {
        nameof(FollowsPattern) => UsesPatterns,
        nameof(SelectedGimmickNameIndex) or nameof(SelectedGimmickRankNameIndex) => UsesPatterns && FollowsPattern,
        _ => true,
    };

    public override void Edited(string member)
    {
        if (member == nameof(GimmickDataBase.gimmickStatus) && UsesPatterns) SetStatusData();
    }

    protected override void Destroyed()
    {
        if (!LevelEditor.Validation()) return;
        LevelEditor.Instance.SetupedUniqueIDReferenceEvent -= FindObject;
        LevelEditor.Instance.SetupedUniqueIDDependentEvent -= SaveLinks;
    }

    /// <summary>For records that name others: those are complete when the whole stage is loaded.</summary>
    protected void FindLinksAfterLoading()
    {
        LevelEditor.Instance.SetupedUniqueIDReferenceEvent -= FindObject;
        LevelEditor.Instance.SetupedUniqueIDReferenceEvent += FindObject;
    }

    /// <summary>The ids are final only when all objects have been saved.</summary>
    protected void SaveLinksAfterNumbering()
    {
        LevelEditor.Instance.SetupedUniqueIDDependentEvent -= SaveLinks;
        LevelEditor.Instance.SetupedUniqueIDDependentEvent += SaveLinks;
    }

    private void SaveLinks()
    {
        SetupFindObject();
        LevelEditor.Instance.SetupedUniqueIDDependentEvent -= SaveLinks;
    }

    /// <summary>The step of a save that writes the selected pattern.</summary>
    protected void UpdateStatus()
    {
        SearchGimmickName();
        if (UsesPatterns && FollowsPattern) Guard(SetGimmickData, "ギミックステータスが正しくされませんでした．");
    }

    protected static string[] StartStateLabels => ["起動中(発生中)", "停止中"];

    private static GimmickStatus StatusOf(GimmickParameterPatternData row) => new()
    {
        gimmickHp = row.GimmickHp,
        gimmickOffense = row.GimmickAtk,
        gimmickDefense = row.GimmickDef,
        gimmickPower = row.GimmickPower,
    };
}
