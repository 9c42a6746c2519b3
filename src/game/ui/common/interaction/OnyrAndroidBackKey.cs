namespace ONYR.UI.Common.Interaction;

/// <summary>Makes the back key click the button on its object, while nothing lies over it.</summary>
public sealed class OnyrAndroidBackKey : ComponentBase
{
    /// <summary>What the components of the object are told.</summary>
    [Authored] public string Method { get; set; } = nameof(OnClick);

    public static bool IsPressed() => AndroidBackKey.IsPressed();

    protected override void Frame()
    {
        if (!IsPressed() || !CommonUI.CanCollidedObject(SceneObject)) return;
        if (Method != nameof(OnClick)) Send(Method);
        else foreach (var component in SceneObject.GetComponents<Component>()) if (component.IsActiveAndEnabled) component.OnClick();
    }
}
