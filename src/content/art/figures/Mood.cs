namespace ONYR.Content.Art.Figures;

/// <summary>Expressions, numbered as the picture names number them.</summary>
public enum Mood
{
    None = 0,
    Normal = 1,
    Delight = 2,
    Anger = 3,
    Sorrow = 4,

    /// <summary>As usual, but with an open mouth. No picture is named for it.</summary>
    Talk = 100,
}
