namespace ONYR.UI.Scenes.Novel;

/// <summary>The objects of the story scene that a book's commands act on.</summary>
public sealed class NovelOnyrObjectManager : SingletonComponentBase<NovelOnyrObjectManager>
{
    [Authored] public StoryPlayer Engine { get; set; } = null!;
    [Authored] public NovelTransitionManager Transitions { get; set; } = null!;

    /// <summary>Takes the colours out of the whole picture, or of the background alone.</summary>
    [Authored] public NovelOnyrShaderMonotone Monotone { get; set; } = null!;
    [Authored] public NovelOnyrShaderMonotone MonotoneBG { get; set; } = null!;
    [Authored] public SceneObject NextIcon { get; set; } = null!;

    /// <summary>The shade behind the window.</summary>
    [Authored] public SceneObject MessageWindowBG { get; set; } = null!;
    [Authored] public SceneObject MessageWindow { get; set; } = null!;
}
