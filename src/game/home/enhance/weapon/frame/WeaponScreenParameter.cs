namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Where a screen of the workshop begins.</summary>
public class WeaponScreenParameter : ScreenParameterBase
{
    /// <summary>The weapon to begin with; 0 for none.</summary>
    public int userWeaponId { get; set; }

    /// <summary>The player chooses the weapon from a list, to which the way back leads.</summary>
    public bool isBaseSelect { get; set; } = true;

    /// <summary>The screen follows a production. Nobody reads it at present.</summary>
    public bool isPrevProduction { get; set; }

    /// <summary>The window to begin with, by its place in the screen's list.</summary>
    public int windowType { get; set; }

    /// <summary>Load the workshop's picture, for a player who comes from elsewhere.</summary>
    public bool isLoadingBG { get; set; }

    public WeaponScreenParameter() => isEnableFade = true;

    /// <summary>Giving a weapon this way also does without the list.</summary>
    public int UserWeaponId
    {
        get => userWeaponId;
        set => (userWeaponId, isBaseSelect) = (value, value == 0);
    }
}
