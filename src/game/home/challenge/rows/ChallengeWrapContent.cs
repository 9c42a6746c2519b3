namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>Moves the rows of a list of challenges while it scrolls.</summary>
public sealed class ChallengeWrapContent : RecyclingList
{
    /// <summary>Forgets the rows that are gone, and how long the list was.</summary>
    public void Reset()
    {
        (MinIndex, MaxIndex) = (0, 0);
        SortByMovement();
    }
}
