namespace ONYR.Battle.Stage;

/// <summary>The constants of the stage format.</summary>
public static partial class StageDataDefine
{
    public const string EVENT_DATA_NAME_SUFFIX = "EventData";
    public const string GIMMICK_DATA_NAME_SUFFIX = "GimmickData";
    public const string GIMMICK_CONTROLLER_NAME_SUFFIX = "GimmickController";

    /// <summary>The field's index of what belongs to the whole stage.</summary>
    public const int NOT_BELONGS_TO_BATTLE_FIELD_INDEX = -1;
}
