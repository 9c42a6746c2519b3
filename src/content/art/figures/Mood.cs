namespace ONYR.Content.Art.Figures;

/// <summary>Expressions, numbered as the picture names number them.</summary>
public enum Mood
{
    None = 0,
    Normal = 1,
    Delight = 2,
    Anger = 3,
    Sorrow = 4,
}
