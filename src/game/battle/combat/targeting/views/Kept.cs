/*
 * Gives read access to the ring object and the manager's own ring list, and switches the listed
 * rings together.
 */
namespace ONYR.UI.Utility.Battle;

public partial class TargetRingController
{
    public SceneObject? Ring => ringObject;
}

public partial class TargetRingManager
{
    public IReadOnlyList<TargetRingController> CreatedTargetRingList => createdTargetRingList;

    public void SetActiveAllRing(bool isActive)
    {
        foreach (var ring in createdTargetRingList) ring.SceneObject.SetActive(isActive);
    }
}
