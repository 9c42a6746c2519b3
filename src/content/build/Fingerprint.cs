/*
 * Chains Add calls into one running XxHash128 and reads it as 32 small hex digits, which name
 * cached results.
 */
using System.IO.Hashing;
using System.Runtime.InteropServices;
using System.Text;

namespace ONYR.Content.Build;

/// <summary>Sums up everything that decides a result: equal fingerprints mean equal results.</summary>
public sealed class Fingerprint
{
    private readonly XxHash128 hash = new();

    public Fingerprint Add(ReadOnlySpan<byte> bytes)
    {
        // Without the length, "ab" then "c" would give the same sum as "a" then "bc".
        hash.Append(BitConverter.GetBytes(bytes.Length));
        hash.Append(bytes);
        return this;
    }

    public Fingerprint Add(string text) => Add(Encoding.UTF8.GetBytes(text));

    public Fingerprint Add(params ReadOnlySpan<int> numbers) => Add(MemoryMarshal.AsBytes(numbers));

    public override string ToString() => Convert.ToHexStringLower(hash.GetCurrentHash());
}
