/*
 * Keeps the shapes of small signs as path strings under short names. They hold no colour, place or
 * size, so whoever draws one supplies these: Sparks moves "flake" and "heart" to the middle of a
 * sprite and enlarges them there. Most are written out by hand, and a few come from the helpers in
 * Outlines.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Atlas;

/// <summary>Small signs without an outline, drawn around the origin and about 32 high.</summary>
public static class Symbols
{
    /// <summary>
    /// Looking up a name that is not here throws. A name entered twice would not: the later line
    /// silently replaces the earlier one. In "skull" and "eye" the round parts run against the
    /// direction of the outer edge, which leaves them open as holes. Their arcs stop .1 short of a
    /// full circle, as an arc that ends exactly where it starts draws nothing. "down" is "up" with
    /// every sign reversed, so the two change together.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, string> All = new Dictionary<string, string>
    {
        ["fire"] = "M-3 -16Q12 -8 11 4Q10 15 0 15Q-12 15 -11 3Q-10 -3 -6 -6Q-6 0 -2 1Q3 -5 -3 -16Z",
        ["water"] = "M0 -16Q12 -1 11 6Q9 15 0 15Q-9 15 -11 6Q-12 -1 0 -16Z",
        ["wind"] =
            "M-15 -4H5Q10 -4 10 -8Q9 -12 4 -10L2 -14Q14 -16 15 -7Q14 0 6 1H-15ZM-11 5H8Q15 6 13 12Q9 17 2 14L4 10Q9 12 9 10Q8 9 5 9H-11Z",
        ["light"] = Star(0, 0, 16, 8, .58f),
        ["dark"] = "M6 -15Q-12 -13 -12 1Q-11 15 6 15Q-2 8 -2 0Q-2 -8 6 -15ZM10 -6L12 -1L16 0L12 2L10 6L8 2L4 0L8 -1Z",
        ["none"] = Circle(0, 0, 11),
        ["sword"] = "M13 -15L15 -13L13 -6L-3 8L1 12L-2 15L-7 10L-12 15L-15 12L-10 7L-15 2L-12 -1L-8 3L6 -13Z",
        ["lance"] = "M15 -15L11 -2L7 -5L-12 14L-14 12L5 -7L2 -11ZM-3 -4L4 3L1 6L-6 -1Z",
        ["bow"] = "M-10 -16Q14 -14 16 10L12 10Q8 -8 -10 -12ZM-13 -14L13 12L11 14L-15 -12ZM-14 15L-12 4L-9 7L5 -7L7 -5L-7 9L-4 12Z",
        ["up"] = "M0 -12L10 0H4V11H-4V0H-10Z",
        ["down"] = "M0 12L-10 0H-4V-11H4V0H10Z",
        ["shield"] = "M0 -15L13 -10Q13 8 0 15Q-13 8 -13 -10Z",
        ["spirit"] = "M2 -15Q15 -8 12 4Q8 15 -2 14Q-13 12 -12 2Q-10 -6 -4 -8Q-4 -2 0 -2Q4 -6 2 -15Z",
        ["boot"] = "M-8 -15H4L5 2Q14 4 15 13H-9Z",
        ["bolt"] = "M5 -16L-10 3H-1L-5 16L11 -4H2Z",
        ["skull"] =
            "M0 -14Q13 -13 13 -1Q13 6 8 8V14H-8V8Q-13 6 -13 -1Q-13 -13 0 -14ZM-6 -4A3.4 3.4 0 1 0 -5.9 -4ZM6 -4A3.4 3.4 0 1 0 6.1 -4Z",
        ["flake"] = "M-2 -16H2V-3L13 -10L15 -6L4 0L15 6L13 10L2 3V16H-2V3L-13 10L-15 6L-4 0L-15 -6L-13 -10L-2 -3Z",
        ["eye"] = "M-16 0Q0 -15 16 0Q0 15 -16 0ZM0 -5A5 5 0 1 0 .1 -5Z",
        ["spiral"] = "M15 2A15 15 0 1 1 0 -15L1 -10A10 10 0 1 0 10 1A7 7 0 1 0 2 6L1 2Q4 3 5 0Q3 -4 -1 -3Q-5 0 -3 5Q2 12 10 8Q14 6 15 2Z",
        ["heart"] = "M0 14Q-17 2 -14 -7Q-9 -15 0 -7Q9 -15 14 -7Q17 2 0 14Z",
        ["fist"] = "M-12 -6Q-11 -12 -6 -10Q-4 -15 0 -11Q4 -14 6 -10Q12 -11 12 -4V6Q10 14 0 14Q-12 13 -12 2Z",
        ["target"] = "M-16 -16H-5V-11H-11V-5H-16ZM16 -16V-5H11V-11H5V-16ZM16 16H5V11H11V5H16ZM-16 16V5H-11V11H-5V16ZM0 -5L5 0L0 5L-5 0Z",
        ["flag"] = "M-10 -16H-6V16H-10ZM-4 -14H13L8 -7L13 0H-4Z",
        ["crown"] = "M-15 -8L-7 0L0 -13L7 0L15 -8L12 12H-12Z",
        ["cross"] = "M-5 -14H5V-5H14V5H5V14H-5V5H-14V-5H-5Z",
        ["arrow"] = "M0 -16L14 12L0 5L-14 12Z",
    };
}
