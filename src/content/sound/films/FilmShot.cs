using ONYR.Engine;

namespace ONYR.Content.Sound;

/// <summary>One film of a series with the pictures that it shows.</summary>
internal sealed record FilmShot(string Name, Film Film, IReadOnlyList<Picture> Pictures);
