namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>What a view of challenges shows.</summary>
public abstract class ChallengeClientDataBase
{
    /// <summary>Fetches it anew.</summary>
    public abstract IEnumerator UpdateData();
}
