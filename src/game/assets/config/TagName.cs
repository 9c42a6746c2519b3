namespace ONYR.Config;

/// <summary>Marks on scene objects, by which others know what they are. 5 is the player; the others below 7 have no meaning here.</summary>
public enum TagName
{
    Player = 5,
    Background = 7,
    Enemy,
    Boss,
    Static,
    Movable,
    Gadget,
    Item,
    Shadow,
    Map,
    PlayerAttack,
    EnemyAttack,
    Gate,
}
