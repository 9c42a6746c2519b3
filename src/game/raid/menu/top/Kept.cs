namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

public partial class BigBattleMenuAreaSelectItem
{
    public int RemainingTime => countdown.Left;
}
