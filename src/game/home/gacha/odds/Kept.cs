/*
 * Empties both tables, so that the next setup starts without old lines.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

public partial class GachaProvideInformationPanel
{
    public void Release()
    {
        RarityItemRoot.SceneObject.DestroyChildren();
        DetailItemRoot.SceneObject.DestroyChildren();
    }
}
