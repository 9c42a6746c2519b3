/*
 * Tears the palette down from the window through tab and pages to the buttons, where each list is
 * released before its objects are destroyed.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

public partial class StampPageController
{
    public void ReleaseList()
    {
        // Ends the wait that polls these pages.
        StopRoutine(building);
        Pager.Release();
        foreach (var page in pages) page.Release();
        DestroyImmediateSceneObject(pages);
        pages.Clear();
    }
}

public partial class StampPageItem
{
    public void Release()
    {
        foreach (var button in buttons) button.Release();
        DestroyImmediateSceneObject(buttons);
        buttons.Clear();
    }
}

public partial class StampTabController
{
    public void Release() => PageCtrl.ReleaseList();
}

public partial class StampWindow
{
    public void Release()
    {
        TabCtrl.Release();
        // Makes the next OpenWindow build the list anew.
        isSetUp = false;
        PutBack();
    }
}
