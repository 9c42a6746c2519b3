/*
 * Describes three tables, each by an enum of its columns, a record class and a subclass of
 * CSVBase. Read builds a record from cells fetched by column with GetDataInt or GetDataString, and
 * ExtractData goes the other way, giving the value in a record that belongs to one column. Enum,
 * record, Read and ExtractData must therefore change together.
 */
namespace ONYR.Data.Csv;

public enum GimmickParameterPatternHead
{
    GIMMICK_PARAMETER_PATTERN_ID, GIMMICK_NAME, GIMMICK_HP, GIMMICK_ATK, GIMMICK_DEF, GIMMICK_POWER, GIMMICK_RANK_NAME,
}

/// <summary>The level editor's presets for gimmicks.</summary>
public sealed class GimmickParameterPatternCSV : CSVBase<GimmickParameterPatternHead, GimmickParameterPatternData>
{
    /// <summary>
    /// Cells are asked for by enum member, so the order of these assignments doesn't matter. A
    /// column left out here leaves its field at the default of a new record.
    /// </summary>
    protected override GimmickParameterPatternData Read() => new()
    {
        gimmickParameterPatternId = GetDataInt(GimmickParameterPatternHead.GIMMICK_PARAMETER_PATTERN_ID),
        gimmickName = GetDataString(GimmickParameterPatternHead.GIMMICK_NAME),
        GimmickHp = GetDataInt(GimmickParameterPatternHead.GIMMICK_HP),
        GimmickAtk = GetDataInt(GimmickParameterPatternHead.GIMMICK_ATK),
        GimmickDef = GetDataInt(GimmickParameterPatternHead.GIMMICK_DEF),
        GimmickPower = GetDataInt(GimmickParameterPatternHead.GIMMICK_POWER),
        GimmickRankName = GetDataString(GimmickParameterPatternHead.GIMMICK_RANK_NAME),
    };

    /// <summary>
    /// The last arm also takes a column that was added to the enum but not here, so the compiler
    /// stays silent and the cell comes out empty.
    /// </summary>
    public override object ExtractData(GimmickParameterPatternData record, GimmickParameterPatternHead column) => column switch
    {
        GimmickParameterPatternHead.GIMMICK_PARAMETER_PATTERN_ID => record.gimmickParameterPatternId,
        GimmickParameterPatternHead.GIMMICK_NAME => record.gimmickName,
        GimmickParameterPatternHead.GIMMICK_HP => record.GimmickHp,
        GimmickParameterPatternHead.GIMMICK_ATK => record.GimmickAtk,
        GimmickParameterPatternHead.GIMMICK_DEF => record.GimmickDef,
        GimmickParameterPatternHead.GIMMICK_POWER => record.GimmickPower,
        GimmickParameterPatternHead.GIMMICK_RANK_NAME => record.GimmickRankName,
        _ => "",
    };
}

public enum DropItemProbability { DROP_ITEM_PROBABILITY_ID, DROP_ITEM_OBJECT_ID, PROBABILITY }

/// <summary>How probably, in percent, the objects of a stage drop something.</summary>
public sealed class DropItemProbabilityCSV : CSVBase<DropItemProbability, DropItemProbabilityData>
{
    /// <summary>
    /// The probability is fetched as an integer like the two ids, so the table states it in whole
    /// percent.
    /// </summary>
    protected override DropItemProbabilityData Read() => new()
    {
        dropItemProbabilityId = GetDataInt(DropItemProbability.DROP_ITEM_PROBABILITY_ID),
        dropItemObjectId = GetDataInt(DropItemProbability.DROP_ITEM_OBJECT_ID),
        probability = GetDataInt(DropItemProbability.PROBABILITY),
    };

    /// <summary>
    /// Must pair each column with the same field as Read, or a record that is read and extracted
    /// again would swap its values.
    /// </summary>
    public override object ExtractData(DropItemProbabilityData record, DropItemProbability column) => column switch
    {
        DropItemProbability.DROP_ITEM_PROBABILITY_ID => record.dropItemProbabilityId,
        DropItemProbability.DROP_ITEM_OBJECT_ID => record.dropItemObjectId,
        DropItemProbability.PROBABILITY => record.probability,
        _ => "",
    };
}

public enum StageDataPath { STAGE_ID, ASSET_DATA_PATH, TEMPLATE_DATA_PATH }

public sealed class StageDataPathData
{
    public int stageId;
    /// <summary>
    /// Both paths start as empty strings, so a record made by hand without them gives "" in
    /// ExtractData instead of null.
    /// </summary>
    public string assetDataPath = "";
    public string templateDataPath = "";
}

/// <summary>Where the assets of the stages lie.</summary>
public sealed class StageDataPathCSV : CSVBase<StageDataPath, StageDataPathData>
{
    protected override StageDataPathData Read() => new()
    {
        stageId = GetDataInt(StageDataPath.STAGE_ID),
        assetDataPath = GetDataString(StageDataPath.ASSET_DATA_PATH),
        templateDataPath = GetDataString(StageDataPath.TEMPLATE_DATA_PATH),
    };

    /// <summary>
    /// The id is returned as a boxed int and the paths as strings, so a caller must be ready for
    /// both.
    /// </summary>
    public override object ExtractData(StageDataPathData record, StageDataPath column) => column switch
    {
        StageDataPath.STAGE_ID => record.stageId,
        StageDataPath.ASSET_DATA_PATH => record.assetDataPath,
        StageDataPath.TEMPLATE_DATA_PATH => record.templateDataPath,
        _ => "",
    };
}
