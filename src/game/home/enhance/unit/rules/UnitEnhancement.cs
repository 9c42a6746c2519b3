namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>An operation that changes one unit.</summary>
public abstract class UnitEnhancement(UserUnitData unit) : IEnhancement
{
    /// <summary>The player's own cached record.</summary>
    public UserUnitData Unit { get; } = unit;

    public abstract Cost Cost { get; }
    public abstract bool IsAllowed { get; }

    /// <summary>False for a unit that has had all of it.</summary>
    public abstract bool HasNextStep { get; }

    /// <summary>The stories that its success has opened, as the server named them.</summary>
    public IReadOnlyList<long> ReleasedStories { get; private set; } = [];

    /// <summary>Copies of the unit as it is and as it will be. Neither is among the player's units.</summary>
    public UserUnitData Before => UserUnitData.Create(UnitConst.DUMMY_USER_UNIT_ID, Unit.unit_id, Unit.level, Unit.limit_break_level);

    public UserUnitData After
    {
        get
        {
            var copy = Before;
            if (HasNextStep) Apply(copy);
            return copy;
        }
    }

    /// <summary>The smallest step of what a list is opened for; none for the plain list.</summary>
    public static UnitEnhancement? NextStep(ScreenType mode, UserUnitData unit) => mode switch
    {
        ScreenType.UNIT_BUILDUP_BASE_SELECT => new UnitLevelUp(unit),
        ScreenType.UNIT_AROUSAL_BASE_SELECT => new UnitArousal(unit),
        ScreenType.UNIT_LIMIT_BREAK_BASE_SELECT => new UnitLimitBreak(unit),
        _ => null,
    };

    public abstract ApiCall CreateRequest();

    protected abstract void Apply(UserUnitData record);

    /// <summary>Writes a success into the player's cached data.</summary>
    protected void Commit(int soul, IEnumerable<long>? stories = null)
    {
        var player = UserData.Player;
        Apply(Unit);
        player.Status!.soul = soul;
        ReleasedStories = [.. stories ?? []];
        foreach (var story in ReleasedStories.Order()) UserData.AddUnitStoryData(MasterData.Unit[Unit.unit_id].base_unit_id, story);
        player.GetClientUnitData(Unit.user_unit_id).CalculateParameter(isSafe: false);
        player.CacheClientDeckData(isSafe: false);
        UserData.isUpdateUserUnit = true;
    }
}
