namespace ONYR.Server.Raids;

/// <summary>An invitation into a waiting room. It lies with the player who is invited, under the id of the one who invites.</summary>
/// <param name="Through">The name of the chat group; empty between friends.</param>
[Stored("CallForHelp")]
public sealed record CallForHelp(int Number, int Count, long From, string Through, DateTime At);
