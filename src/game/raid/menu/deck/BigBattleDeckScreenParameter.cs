namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>The stage for which a deck is chosen.</summary>
public sealed class BigBattleDeckScreenParameter : ScreenParameterBase
{
    public int areaId { get; set; }
    public int stageId { get; set; }

    /// <summary>Any stage that is open to the player will do.</summary>
    public bool isRandomMatch { get; set; }

    public BigBattleDeckScreenParameter Clone() => (BigBattleDeckScreenParameter)MemberwiseClone();
}
