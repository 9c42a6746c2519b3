using ONYR.UI.Title;

namespace ONYR.UI.Scenes.Myroom.MenuTop;

/// <summary>The settings' way to fetch everything anew that was downloaded.</summary>
public sealed class CacheClearSetting : ComponentBase
{
    [Callable] public void OnClickCacheClearButton() => NavigationHelper.GoToWindow<CacheClearWindow>(new CacheClearWindowParameter { disableBackKey = false });
}
