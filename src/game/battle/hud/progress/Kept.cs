/*
 * Destroys the strip and drops the reference, so that Setup can build another.
 */
namespace ONYR.UI.Utility.Battle;

public partial class BattleInformationUIController
{
    public void Release()
    {
        if (WaveUIController.Exists()) WaveUIController.SceneObject.Destroy();
        WaveUIController = null!;
    }
}
