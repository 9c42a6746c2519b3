namespace ONYR.UI.Utility.Battle;

/// <summary>Something that the events of a stage can act on.</summary>
public interface IEventExecuter
{
    void Execute(EventDataBase eventData, EventTable? data);
}
