/*
 * Adds to three partial classes of the deck pages: releases of what a page shows, and the clicks
 * that mark a unit or weapon as chosen.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

public partial class DeckPagerItem
{
    public void Release() => UnitTextureMask.Release();
}

public partial class DeckStrengthNotSelected
{
    /// <summary>
    /// Setup stops asking for a unit from here on, until the component is disabled.
    /// </summary>
    public void OnClickUnitIcon(int userUnitId) => isUnitChosen = true;
    public void OnClickWeaponIconButton(int userWeaponId) => isWeaponChosen = true;
}

public partial class DeckUnitPagerItem
{
    public void Release()
    {
        DeckNumber = 0;
        UnitStatusDisplay.Release();
    }
}
