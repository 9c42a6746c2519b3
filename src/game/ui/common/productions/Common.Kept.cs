/*
 * Small additions to the productions: placing an animation, keeping a phase, changing a count's
 * range and rewinding a list of tweens.
 */
namespace ONYR.UI.Common;

public partial class ProductionAnimator
{
    public void SetPosition(float x, float y, float z) =>
        (ProductRoot.Exists() ? ProductRoot : SceneObject).Transform.LocalPosition = new(x, y, z);
}

public partial class ProductionBase
{
    [Authored] public ProductType ProductState { get; set; }
}

public partial class ProductionCountup
{
    public void SetFromTo(float fromValue, float toValue)
    {
        (this.fromValue, this.toValue) = (fromValue, toValue);
        // The tween gets the range now; the fields keep it too, since ExecutePlay sets the tween
        // from them.
        CountupTween.FromTo(fromValue, toValue);
    }
}

public partial class ProductionTweenList
{
    public void ResetAllPlay()
    {
        foreach (var production in ProductTweenList) production.Rewind();
    }
}
