namespace ONYR.Battle.Events;

/// <summary>Watches the battle, from the moment it is made, for what sets one event off.</summary>
public abstract class EventObserver(BattleEventData entry, Action<BattleEventData, EventTable?> onExcecuteEvent)
{
    protected void Fire() => onExcecuteEvent(entry, null);
}
