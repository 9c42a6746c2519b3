namespace ONYR.UI.Common.Interaction;

/// <summary>
/// Makes the back key click the button on its object whenever a touch would. A window's only button has one, unless the key closes
/// the window anyway.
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
