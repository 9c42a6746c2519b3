/*
 * Lets callers build the enemy item's cells through a public method.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

public partial class DictionaryEnemyItem
{
    public void EnemyIconListSetup() => MakeCells();
}
