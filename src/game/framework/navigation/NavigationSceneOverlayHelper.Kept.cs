namespace Engine.Extensions;

/// <summary>Removes the overlay that an earlier scene left behind.</summary>
public sealed class NavigationSceneOverlayHelper : ComponentBase
{
    public const string OVERLAY_ROOT = "_overlay";

    public const string CACHE_ROOT = "_cache";

    protected override void Created() => ClearOverlay();

    public static void ClearOverlay() => World.Current.Scenes.FindObject(OVERLAY_ROOT).DestroyNow();
}

/// <summary>Marks objects of an overlay scene. Nobody looks for the mark at present.</summary>
public sealed class NavigationSceneOverlayExclude : ComponentBase;
