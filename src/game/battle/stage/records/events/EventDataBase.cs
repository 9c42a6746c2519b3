namespace ONYR.Battle.Stage;

/// <summary>Something that happens on a stage. Its caller is the object or area that sets it off.</summary>
public abstract class EventDataBase(StageEventType kind) : BattleFieldElementDataBase(StageObjectType.EVENT)
{
    /// <summary>Its number on its battle field, by which attacks and behaviour trees call it.</summary>
    public int eventId;
    public StageEventType stageEventType = kind;
}
