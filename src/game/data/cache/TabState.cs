namespace ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay;

/// <summary>The tabs of the dictionary.</summary>
public enum TabState { STORY, ALLY_UNIT, ENEMY_UNIT, WEAPON }
