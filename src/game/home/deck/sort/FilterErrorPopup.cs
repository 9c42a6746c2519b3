namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>Refuses a filter that nothing could pass, and tells the player why. At present only a gallery shows it.</summary>
public sealed class FilterErrorPopup : ComponentBase
{
    public bool CanUpdateSortSetting(SortAttributeFlag attributeFlag, SortWeaponTypeFlag weaponTypeFlag)
    {
        var text = (attributeFlag, weaponTypeFlag) switch
        {
            (0, 0) => "１つ以上の属性、武器タイプを\n選択する必要があります。",
            (0, _) => "１つ以上の属性を\n選択する必要があります。",
            (_, 0) => "１つ以上の武器タイプを\n選択する必要があります。",
            _ => null,
        };
        if (text is not null) StartRoutine(Dialogs.TellAsync(text));
        return text is null;
    }
}
