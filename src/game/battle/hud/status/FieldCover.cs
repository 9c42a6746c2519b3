namespace ONYR.UI.Utility.Battle;

/// <summary>Lies on a solid part of the HUD along the lower edge, and spares the field's camera what nobody sees behind it.</summary>
public sealed class FieldCover : Component
{
    /// <summary>How far above its object it is solid from side to side.</summary>
    [Authored] public float Height { get; set; }

    protected override void AfterFrame()
    {
        var isWhole = GetComponentInParent<Panel>()!.WholeAlpha >= 1;
        Cover(isWhole ? HudView.Instance.UiCamera.WorldToViewport(Transform.FromLocal(new(0, Height, 0))).Y : 0);
    }

    protected override void OnDisabled() => Cover(0);

    private static void Cover(float part)
    {
        var camera = Camera.Main;
        if (camera.Exists()) camera.Covered = Maths.Clamp01(part);
    }
}
