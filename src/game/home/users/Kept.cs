/*
 * Empties the page view by hiding its panels, then releasing and destroying the rows, so Setup can
 * build new ones.
 */
namespace ONYR.UI.Scenes.Myroom;

public partial class UserListPageView
{
    public void Release()
    {
        ArrowPanel.SetActive(false);
        PageInfoPanel.SetActive(false);
        foreach (var row in rows)
        {
            row.Release();
            row.SceneObject.DestroyNow();
        }
        rows.Clear();
    }
}
