namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>A shop belongs to a raid area or to an event.</summary>
public enum ExchangeType { BATTLE = 1, EVENT, TYPE_NUM }
