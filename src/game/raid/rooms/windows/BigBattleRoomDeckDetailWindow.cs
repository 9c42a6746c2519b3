namespace ONYR.UI.Scenes.Matching;

public sealed class BigBattleRoomDeckDetailWindowParameter(UserDeckData userDeck, Player ownerPlayer) : WindowParameter
{
    public UserDeckData UserDeck => userDeck;
    public Player OwnerPlayer => ownerPlayer;
}

/// <summary>Shows the deck that a member brings.</summary>
public sealed class BigBattleRoomDeckDetailWindow : RoomWindow
{
    [Authored] private Label OwnerLabel { get; set; } = null!;
    [Authored] private BigBattleRoomDeckChangeScrollItem Page { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        if (parameter is not BigBattleRoomDeckDetailWindowParameter shown) return null;
        OwnerLabel.Text = shown.OwnerPlayer.Status!.name;
        Page.Setup(shown.UserDeck, shown.OwnerPlayer);
        return null;
    }
}
