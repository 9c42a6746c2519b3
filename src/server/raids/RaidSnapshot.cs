namespace ONYR.Server.Raids;

/// <summary>The host's last snapshot, unread, kept like its raid.</summary>
[Stored("RaidSnapshot")]
public sealed record RaidSnapshot(string Text);
