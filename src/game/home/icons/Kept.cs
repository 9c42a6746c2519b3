/*
 * Gives the icon classes short forms that pass their work on to fuller members and add no state.
 */
namespace ONYR.UI.Scenes.Myroom;

public partial class CoinIcon
{
    /// <summary>
    /// The task is dropped, so a caller who must wait for the picture needs SetupAsync.
    /// </summary>
    public void Setup(int iconSize, int depth) => SetupAsync(iconSize, depth, null);
}

public partial class GoodsIcon
{
    public bool IsLoading => IconTextureLoader.IsLoading;
}

public partial class MyroomNumberIcon
{
    public SceneObject? GetParentIcon() => parentIcon;
}

public partial class PictureIcon
{
    public void SetDepth(int baseDepth, int offsetDepth) => SetDepth(baseDepth + offsetDepth);

    public int GetSize() => IconTexture.Width;

    /// <summary>Ends when the picture has come and shows in the colour.</summary>
    public IEnumerator SetColorAsync(Colour color)
    {
        SetColor(color);
        yield return WaitForPicture();
    }
}

public partial class RosterIcon<TRecord, TSelf>
{
    public void OnReleaseIcon() => Release(isIconDestroy: true);
    /// <summary>
    /// Needs a thumbnail to be there already; without one this throws.
    /// </summary>
    public void SetDepth(int depth) => Thumbnail!.SetDepth(depth);
    public void SetDepth(int baseDepth, int offsetDepth) => SetDepth(baseDepth + offsetDepth);
}

public partial class SkillIcon
{
    public bool IsEnableLoadRetry { get => IsEnableRetryTask; set => IsEnableRetryTask = value; }
}

public partial class ThumbnailIcon
{
    public void SetDepth(int baseDepth, int offsetDepth) => SetDepth(baseDepth + offsetDepth);

    public int GetSize() => Loader.Width;
}

/// <summary>
/// INVALID is -1 and so has all bits set: INVALID &amp; CALL_BACK gives 8, not 0. Compare with
/// INVALID before testing single flags.
/// </summary>
[Flags] public enum WeaponIconClickActionType { OPEN_DETAIL = 1, OPEN_INTRODUCTION = 2, CALL_BACK = 8, INVALID = -1 }
