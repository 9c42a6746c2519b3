namespace ONYR.UI.Common.Interaction;

/// <summary>
/// Makes the back key click the button on its object whenever a touch would. The only button of an error or a notice has one; guides
/// and presentations go by their buttons alone.
/// </summary>
public sealed partial class OnyrAndroidBackKey : ComponentBase
{
    /// <summary>What the components of the object are told.</summary>
    [Authored] public string Method { get; set; } = nameof(OnClick);

    protected override void Frame()
    {
        if (!InputHelper.GetKeyDown(Key.Escape) || !CommonUI.CanCollidedObject(SceneObject)
            || GetComponentInParent<IClickGate>() is { LetsClicksThrough: false }) return;
        if (Method != nameof(OnClick)) Send(Method);
        else foreach (var component in SceneObject.GetComponents<Component>()) if (component.IsActiveAndEnabled) component.OnClick();
    }
}
