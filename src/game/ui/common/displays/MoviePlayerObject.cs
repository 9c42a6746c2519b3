namespace ONYR.UI.Common;

/// <summary>Shows a film as high as the screen, before everything else, and tells its owner when it is over.</summary>
public sealed partial class MoviePlayerObject : ComponentBase
{
    private const float PER_HEIGHT_RATE = 16, WIDTH_RATE = 9, FADE_IN_TIME = 1;

    /// <summary>From a length to the scale of the surface, which is a plane of ten units.</summary>
    private const float SCALE_CALCULATE_VALUE = 0.1f;

    private FilmPlayer? movieController;
    private Action? playEndCallback;

    [Authored] public bool IsFade { get; set; } = true;

    /// <summary>The surface; the film's player is on its object.</summary>
    [Authored] public MeshRenderer MeshRenderer { get; set; } = null!;

    /// <summary>None stands for the one above.</summary>
    [Authored] public UIRootAdjuster? UiRoot { get; set; }

    /// <summary>Shown while the film plays.</summary>
    [Authored] public SceneObject? SkipButton { get; set; }

    /// <summary>Covers the end of the film with fades.</summary>
    public bool IsPlayFade { get; set; }

    protected override void Created()
    {
        if (!UiRoot.Exists()) UiRoot = GetComponentInParent<UIRootAdjuster>();
    }

    /// <param name="movieFileName">One film or several, parted by commas.</param>
    /// <param name="playEndCallback">Called when film and fades are over.</param>
    public IEnumerator SetupAsync(string movieFileName, Action? playEndCallback)
    {
        (IsPlayFade, this.playEndCallback) = (IsFade, playEndCallback);
        if (!UiRoot.Exists()) yield break;
        var surface = MeshRenderer.SceneObject;
        surface.SetActive(true);
        float height = UiRoot.ScreenHeight, width = height / PER_HEIGHT_RATE * WIDTH_RATE;
        surface.Transform.LocalScale = new(width * SCALE_CALCULATE_VALUE, surface.Transform.LocalScale.Y, height * SCALE_CALCULATE_VALUE);
        yield return OnyrSound.Instance.CreateMoviePlayer(surface, movieFileName, player => movieController = player);
    }

    public void PlayMovie() => StartRoutine(PlayMovieAsync());

    /// <summary>Ends the film where it is.</summary>
    [Callable]
    public void SkipMovie()
    {
        if (movieController.Exists()) movieController.Stop();
    }

    public IEnumerator WaitPlayMovie()
    {
        while (movieController.Exists() && movieController.Status is FilmStatus.Preparing or FilmStatus.Playing) yield return null;
    }

    private IEnumerator PlayMovieAsync()
    {
        // Without a film its owner learns of the end all the same.
        if (movieController.Exists())
        {
            movieController.Play();
            CommonUI.SetActiveTapEffect(false);
            SkipButton.SetShown(true);
            yield return WaitPlayMovie();
            SkipButton.SetShown(false);
            if (movieController.GetComponent<MoviePlayerBindCtrl>() is MoviePlayerBindCtrl archives) yield return archives.UnbindAsync();
            movieController = null;
        }
        if (IsPlayFade) yield return CommonUI.PlayFadeOutAsync(CommonUIConst.FADE_DEFAULT_VALUE);
        MeshRenderer.SceneObject.SetActive(false);
        CommonUI.SetActiveTapEffect(true);
        if (IsPlayFade) yield return CommonUI.PlayFadeInAsync(FADE_IN_TIME);
        playEndCallback?.Invoke();
    }
}
