using ONYR.Content.Art.Figures;

namespace ONYR.Content.Art.Textures;

/// <summary>
/// Which places and people the composed pictures show: banners, stamps, tutorial pages, tips. Each is listed by the number in its
/// picture's name.
/// </summary>
public sealed class Staging
{
    /// <summary>The place of each raid area, by area id.</summary>
    public Dictionary<int, string> Areas { get; set; } = [];
    public Dictionary<int, StageSet> Gacha { get; set; } = [];
    public Dictionary<int, StageSet> Home { get; set; } = [];
    public Dictionary<int, StageSet> Events { get; set; } = [];
    public Dictionary<int, StageSet> CoinShop { get; set; } = [];
    public Dictionary<int, StageSet> LoginBonus { get; set; } = [];
    public Dictionary<int, StageSet> Tutorial { get; set; } = [];
    public Dictionary<int, StageSet> Tips { get; set; } = [];
    public Dictionary<int, StageSet> Prologue { get; set; } = [];
    public Dictionary<int, StageSet> Tales { get; set; } = [];
    public Dictionary<int, StageSet> Pages { get; set; } = [];
    public Dictionary<int, StampSet> Stamps { get; set; } = [];
}

/// <summary>A place with people in it, and perhaps words.</summary>
public sealed record StageSet
{
    public string Place { get; set; } = "paper";
    public List<int> Cast { get; set; } = [];

    /// <summary>The gacha that it advertises. Those whom that one features stand before the cast.</summary>
    public int Draw { get; set; }
    public string Title { get; set; } = "";

    /// <summary>Of a tutorial's page or an offer of the coin shop. Other pictures have the size of their kind.</summary>
    public int Height { get; set; } = 390;

    /// <summary>Where people stand in tall pictures, from the top.</summary>
    public float Ground { get; set; } = .9f;
}

/// <summary>Who says a stamp, and with which face.</summary>
public sealed class StampSet
{
    public int Who { get; set; }
    public Mood Mood { get; set; } = Mood.Normal;

    /// <summary>Draws the figure smaller and only inside the ring, for hair or a weapon that reaches far to the sides.</summary>
    public bool IsWide { get; set; }

    /// <summary>Draws the figure smaller, for a headdress that would be cut off at the top.</summary>
    public bool IsTall { get; set; }
}
