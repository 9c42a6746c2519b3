namespace ONYR.UI.Common.Base;

/// <summary>
/// The say of an open view in what the back key does: true lets it, false forbids it. A view that is hidden,
/// or whose target lies behind something else, leaves the answer to the others.
/// </summary>
public sealed class BackKeyInterrupt(Component owner, Func<bool> answer, Func<SceneObject?>? target = null)
{
    /// <summary>Asks the view from now on, once however often it is added.</summary>
    public void Add()
    {
        Remove();
        NavigationHelper.OnBackKeyInterrupt += Answer;
    }

    public void Remove() => NavigationHelper.OnBackKeyInterrupt -= Answer;

    private bool? Answer()
    {
        if (!owner.Exists() || !owner.SceneObject.ActiveInHierarchy) return null;
        return target?.Invoke() is SceneObject touched && !CommonUI.CanCollidedObject(touched) ? null : answer();
    }
}
