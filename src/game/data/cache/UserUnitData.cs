namespace ONYR.Data.DataCache;

/// <summary>A unit that a player owns.</summary>
public sealed partial class UserUnitData
{
    /// <summary>Negative for units that only this client knows.</summary>
    public int user_unit_id;
    public int unit_id;

    /// <summary>1 for a new unit.</summary>
    public int limit_break_level;
    public int level;
    public bool favorite_flag;
    public string get_time = "";

    public static UserUnitData Create(int userUnitId, int masterUnitId, int level, int limitBreakLevel) => new()
    {
        user_unit_id = userUnitId,
        unit_id = masterUnitId,
        level = level,
        limit_break_level = limitBreakLevel,
        get_time = DateTimeHelper.NowToStringFull(),
    };

    public static UserUnitData CreateTemporary(int masterUnitId, int level, int limitBreakLevel) =>
        Create(UserData.IssueTemporaryUserId(), masterUnitId, level, limitBreakLevel);
}
