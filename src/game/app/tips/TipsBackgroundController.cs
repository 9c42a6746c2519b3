/*
 * Stretches the background parts and the optional touch area over the space between two corner
 * objects. Setup measures that space once, so it has to run again after a corner has moved.
 */
namespace ONYR.UI.Utility.Load;

/// <summary>Spans a picture in four parts between two corners.</summary>
public sealed class TipsBackgroundController : ComponentBase
{
    /// <summary>Closes the seam between the upper and the lower parts.</summary>
    private const int BG_SIZE_OFFSET = 1;

    [Authored] private UIWidget[] BackgroundTextures { get; set; } = [];
    [Authored] private SceneObject TopLeftTarget { get; set; } = null!;
    [Authored] private SceneObject BottomRightTarget { get; set; } = null!;
    [Authored] private TouchArea? BackgroundCollider { get; set; }

    /// <summary>
    /// The first part speaks for all, as SetBackgroundActive switches them together; the array must
    /// not be empty.
    /// </summary>
    public bool IsShown => BackgroundTextures[0].SceneObject.ActiveSelf;

    public void Setup()
    {
        var (from, to) = (TopLeftTarget.Transform.LocalPosition, BottomRightTarget.Transform.LocalPosition);
        var (width, height) = (to.X - from.X, from.Y - to.Y);
        if (BackgroundCollider.Exists()) BackgroundCollider.Size = new(width, height);
        // Halves are rounded up so that no gap opens: 801 by 600 gives parts of 401 by 301.
        foreach (var part in BackgroundTextures)
            (part.Width, part.Height) = ((int)MathF.Ceiling(width / 2), (int)MathF.Ceiling(height / 2) + BG_SIZE_OFFSET);
    }

    public void SetBackgroundActive(bool isActive)
    {
        foreach (var part in BackgroundTextures) part.SceneObject.SetActive(isActive);
    }
}
