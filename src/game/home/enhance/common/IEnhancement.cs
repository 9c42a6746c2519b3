namespace ONYR.UI.Scenes.Myroom;

/// <summary>One operation on a unit or on weapons, as the player has set it up.</summary>
public interface IEnhancement
{
    Cost Cost { get; }

    /// <summary>Whether the rules let it happen, whatever the player has to pay with.</summary>
    bool IsAllowed { get; }

    /// <summary>The call that does it. Its success, and nothing else, changes the player's cached data.</summary>
    ApiCall CreateRequest();
}
