/*
 * Turns one beat of speech into mouth positions, each with a length in milliseconds. Moments looks
 * up the consonant's positions, fills in the resonances of the coming vowel where they are zero,
 * and then adds the glide and the vowel. The tables hold values for a head of size 1; Speech
 * scales them by the speaker's size and smooths the jumps between them. Static fields are set in
 * the order in which they are written, so the vowels, Silent and Closed have to stay above the
 * consonants that use them.
 */
using System.Collections.Frozen;

namespace ONYR.Content.Sound;

/// <summary>What the mouth does at one moment: where it resonates, and how much voice, breath and hiss there is.</summary>
internal readonly record struct Mouth(float F1, float F2, float F3, float Voice, float Breath = 0, float Hiss = 0, float HissPitch = 3000)
{
    private static readonly FrozenDictionary<char, Mouth> vowels = new Dictionary<char, Mouth>
    {
        ['a'] = new(760, 1220, 2550, 1),
        ['i'] = new(300, 2250, 3000, 0.85f),
        ['u'] = new(350, 1250, 2300, 0.8f),
        ['e'] = new(480, 1900, 2600, 0.95f),
        ['o'] = new(480, 860, 2500, 0.95f),
    }.ToFrozenDictionary();

    /// <summary>
    /// F1 = 0 is the mark by which Moments knows that a position has no resonances of its own.
    /// </summary>
    private static readonly Mouth Silent = new(0, 0, 0, 0);
    /// <summary>
    /// Its F1 isn't zero, so it keeps its own resonances, and some voice goes on behind the closed
    /// lips or tongue.
    /// </summary>
    private static readonly Mouth Closed = new(220, 900, 2200, 0.22f);

    /// <summary>Each consonant's moments and their lengths in milliseconds. Zeros take the resonances of the vowel that follows.</summary>
    private static readonly FrozenDictionary<string, (Mouth Mouth, float Length)[]> consonants = new Dictionary<string, (Mouth, float)[]>
    {
        // A beat that is only a vowel still needs an entry, since a missing key throws.
        [""] = [],
        ["k"] = [(Silent, 42), (Silent with { Hiss = 0.6f, HissPitch = 1900 }, 14), (Silent with { Breath = 0.5f }, 16)],
        ["t"] = [(Silent, 42), (Silent with { Hiss = 0.5f, HissPitch = 4300 }, 12), (Silent with { Breath = 0.4f }, 10)],
        ["p"] = [(Silent, 46), (Silent with { Hiss = 0.4f, HissPitch = 900 }, 9), (Silent with { Breath = 0.4f }, 10)],
        ["g"] = [(Closed, 34), (Closed with { Hiss = 0.3f, HissPitch = 1700 }, 10)],
        ["d"] = [(Closed, 32), (Closed with { Hiss = 0.25f, HissPitch = 3800 }, 9)],
        ["b"] = [(Closed, 36), (Closed with { Hiss = 0.2f, HissPitch = 800 }, 7)],
        ["s"] = [(Silent with { Hiss = 0.42f, HissPitch = 6800 }, 85)],
        ["sh"] = [(Silent with { Hiss = 0.5f, HissPitch = 3700 }, 82)],
        ["ch"] = [(Silent, 36), (Silent with { Hiss = 0.55f, HissPitch = 3700 }, 52)],
        ["ts"] = [(Silent, 36), (Silent with { Hiss = 0.48f, HissPitch = 6400 }, 48)],
        ["z"] = [(Closed, 18), (Closed with { Voice = 0.3f, Hiss = 0.3f, HissPitch = 6200 }, 48)],
        ["j"] = [(Closed, 18), (Closed with { Voice = 0.3f, Hiss = 0.32f, HissPitch = 3500 }, 46)],
        ["h"] = [(Silent with { Breath = 0.9f }, 58)],
        ["f"] = [(Silent with { Breath = 0.5f, Hiss = 0.15f, HissPitch = 1500 }, 54)],
        ["n"] = [(new(280, 1650, 2600, 0.42f), 54)],
        ["m"] = [(new(280, 1050, 2300, 0.42f), 58)],
        ["N"] = [(new(270, 1250, 2400, 0.5f), 115)],
        ["q"] = [(Silent, 95)],
        ["r"] = [(new(390, 1550, 2100, 0.35f), 22)],
        ["y"] = [(vowels['i'], 42)],
        ["w"] = [(new(310, 720, 2200, 0.75f), 44)],
    }.ToFrozenDictionary();

    /// <summary>How it is held before the first sound.</summary>
    public static Mouth AtRest => vowels['u'];

    /// <summary>The moments of a beat, in order.</summary>
    public static IEnumerable<(Mouth Mouth, float Milliseconds)> Moments(Mora beat, float vowelLength)
    {
        // A space stands for a beat without a vowel. Its consonant then borrows the resonances of
        // 'u', but no vowel is sounded.
        var vowel = beat.Vowel == ' ' ? vowels['u'] : vowels[beat.Vowel];
        // Consonants keep their lengths at any speed of speech, only vowels stretch. "k" with 'a'
        // and a vowelLength of 100 gives 42 + 14 + 16 + 100 = 172 ms if the beat's Length is 1.
        foreach (var (mouth, length) in consonants[beat.Consonant])
            yield return (mouth.F1 == 0 ? mouth with { F1 = vowel.F1, F2 = vowel.F2, F3 = vowel.F3 } : mouth, length);
        if (beat.Glides) yield return (vowels['i'], 36);
        if (beat.Vowel != ' ') yield return (vowel, vowelLength * beat.Length);
    }
}
