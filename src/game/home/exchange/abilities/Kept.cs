/*
 * Undoes Setup: destroys the ability rows and hides the headings, whichever of them was shown.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

public partial class ExchangeAbilityContent
{
    public void Release()
    {
        foreach (var row in GetComponentsInChildren<ExchangeAbilityItem>(includeInactive: true)) row.SceneObject.Destroy();
        foreach (var heading in WeaponTypeObjArray) heading.SetActive(false);
    }
}
