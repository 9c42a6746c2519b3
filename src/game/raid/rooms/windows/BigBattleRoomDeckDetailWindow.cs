namespace ONYR.UI.Scenes.Matching;

/// <summary>Shows the deck that a member brings.</summary>
public sealed class BigBattleRoomDeckDetailWindow : DeckDetailWindow;
