namespace ONYR.Battle.Stage;

/// <summary>Ties a wave's mission to the objects of its field.</summary>
public sealed class MissionData
{
    public sealed class CompleteCondition
    {
        /// <summary>The groups that the condition targets.</summary>
        public int[] groupIds = [];

        /// <summary>The groups that are shown while it holds.</summary>
        public int[] displayGroupIds = [];
    }

    public int missionId;

    /// <summary>The mission's own, then those of its branches, which count instead when the party has done well before.</summary>
    public CompleteCondition[] completeConditions = [];

    /// <summary>The unique id of the event that runs when the mission is complete.</summary>
    public int completeEventId;
}
