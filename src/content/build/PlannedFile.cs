namespace ONYR.Content.Build;

/// <summary>A file that the build writes as it is, with a fingerprint of what decides it and the work that makes it.</summary>
public sealed record PlannedFile(string Path, string Fingerprint, bool IsShipped, Func<MadeFiles, byte[]> Make)
{
    /// <summary>The content, made now if nobody has made it yet. Other files may need it for theirs.</summary>
    public byte[] Get(MadeFiles made) => made.Get(Fingerprint, () => Make(made));
}
