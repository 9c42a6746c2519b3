namespace ONYR.UI.Scenes.Myroom;

/// <summary>A window of the home that a restricted player can't get past.</summary>
public abstract class MyroomWindowBase : WindowBase
{
    protected override Task? OnWindowFrameIn(WindowParameter? parameter) =>
        RestrictionTarget.IsShutOut ? RestrictionTarget.TellAsync() : Task.Empty();
}

/// <summary>Shows everything about one thing, with an atlas of its own.</summary>
public abstract class DetailWindowBase : WindowBase
{
    private bool isLoadAtlas;

    [Authored] public AtlasLoader? AtlasLoader { get; set; }

    /// <summary>The screen behind it may have loaded the atlas already.</summary>
    private static bool IsAtlasThere => NavigationHelper.CompareScreen<DeckDetailScreen>();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        if (IsAtlasThere || !AtlasLoader.Exists()) return Task.Empty();
        isLoadAtlas = true;
        return new Task(AtlasLoader.LoadAsync());
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        if (isLoadAtlas) AtlasLoader!.Release();
        isLoadAtlas = false;
        return Task.Empty();
    }
}
