/*
 * Stages a top menu, from loading its place and keeper to clearing both away. Setup empties the
 * stage through Release, then loads background, particles and a keeper who stays hidden until
 * OnScreenFrameInEnd. PlayTransitionProduction runs the entrance, after which the keeper speaks
 * and OnEntered tells the subclass. The loaded figure and the fallback in PlayVoiceLocal both take
 * their lines from NextLine, which notes the name that StopVoice later needs.
 */
using ONYR.Presentation;

namespace ONYR.UI.Scenes.Myroom;

/// <summary>What the two top menus share: a place, a keeper who comes in and speaks, and buttons that fade in.</summary>
public abstract class EnhanceTopController : ComponentBase
{
    private Func<string>? onGetVoiceName;
    private OnyrCueSource? voiceSource;
    /// <summary>
    /// Empty while there is no line to stop.
    /// </summary>
    private string voiceDataName = "";

    [Authored] private ProductionParticle BgParticle { get; set; } = null!;
    [Authored] private SpectacleLoader NaviCharaSkeletalLoader { get; set; } = null!;
    [Authored] private Panel Buttons { get; set; } = null!;
    [Authored] private TweenValue ButtonTweenValue { get; set; } = null!;
    [Authored] private TweenPosition NaviCharaTweenPosition { get; set; } = null!;
    [Authored] private TweenAlpha NaviCharaTweenAlpha { get; set; } = null!;

    private SpectacleController? Keeper => NaviCharaSkeletalLoader.SpectacleController;
    private Tween[] Entrance => [ButtonTweenValue, NaviCharaTweenPosition, NaviCharaTweenAlpha];

    public Task OnScreenFrameInEnd()
    {
        // Inactive systems are searched for too, as they are the ones that need switching on.
        foreach (var system in BgParticle.GetComponentsInChildren<ParticleSystem>(includeInactive: true))
            system.SceneObject.SetActive(true);
        if (Keeper.Exists()) Keeper.IsShow = true;
        return Task.Empty();
    }

    public void SetupTransitionProduction()
    {
        foreach (var tween in Entrance) tween.Stop();
        Buttons.Alpha = 0;
    }

    public void PlayTransitionProduction() => StartRoutine(PlayTransitionProductionAsync());

    public IEnumerator PlayTransitionProductionAsync()
    {
        // Touches are blocked only while the tweens run. The block ends before the wait below,
        // since the player must be able to close the guide.
        using (CommonUI.BlockInput())
        {
            var tweens = Entrance;
            foreach (var tween in tweens) tween.PlayForward();
            // Goes on until the slowest of the three has ended, not just the one that drives the
            // buttons.
            while (Array.Exists(tweens, tween => tween.IsActiveAndEnabled))
            {
                Buttons.Alpha = ButtonTweenValue.Now;
                yield return null;
            }
            // The last value copied in the loop may fall short of the end, so full opacity is set
            // outright.
            Buttons.Alpha = 1;
        }
        // The keeper stays silent and OnEntered is held back until the guide has closed.
        yield return MyroomUI.TutorialGuideWindow.WaitCloseAsync();
        PlayVoice();
        OnEntered();
    }

    [Callable] public void OnClickUnitTexture() => PlayVoice();

    public void PlayVoice()
    {
        // A loaded keeper who is still speaking is not interrupted, so repeated taps do not
        // restart the line.
        if (!Keeper.Exists()) PlayVoiceLocal();
        else if (!Keeper.IsPlayingVoice) Keeper.PlayActionVoiceEvent();
    }

    /// <summary>Plays a line of a keeper whose figure could not be loaded, one line at a time.</summary>
    public void PlayVoiceLocal()
    {
        if (!voiceSource.Exists() || !OnyrSound.IsPlayingByCueSource(voiceSource)) StartRoutine(Speak());

        IEnumerator Speak()
        {
            // Other voices are stopped before the line is asked for, so that two do not sound
            // together.
            yield return OnyrSound.Instance.StopAllVoiceAsync();
            yield return OnyrSound.Instance.PlayVoiceAsync(NextLine(), source => voiceSource = source);
        }
    }

    public void StopVoice()
    {
        // Both fields are cleared afterwards, so a second call finds an empty name and stops
        // nothing.
        if (voiceDataName.Length > 0) OnyrSound.Instance.StopVoice(voiceDataName);
        (voiceDataName, voiceSource) = ("", null);
    }

    /// <summary>The buttons go too: a menu that comes back is on the screen before its setup begins.</summary>
    public virtual void Release()
    {
        SetupTransitionProduction();
        BgParticle.Release();
        if (Keeper.Exists()) Keeper.SceneObject.DestroyNow();
        StopVoice();
    }

    /// <summary>The menu stands, and no guide covers it.</summary>
    protected virtual void OnEntered() { }

    protected Task Setup(string background, string particle, int keeperId, Func<string> onGetVoiceName)
    {
        // Must come before the load, because it destroys whatever keeper the loader holds.
        Release();
        // Stored before the load begins, since the figure is given NextLine, which calls this.
        this.onGetVoiceName = onGetVoiceName;
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.BUILDUP);
        var keeper = NaviCharaSkeletalLoader.LoadAsync(keeperId, figure => (figure.IsShow, figure.onGetVoiceName) = (false, NextLine),
            viewType: SpectacleViewType.BUILDUP_TOP);
        return WhenAllTask(MyroomUI.CreateLoadBgTextureTask(background), BgParticle.SetupAsync(particle, null), new Task(keeper));
    }

    /// <summary>The screens behind the buttons slide in, and have neither footer nor chat.</summary>
    protected static void Enter<TScreen>(ScreenParameterBase parameter) where TScreen : NavigationScreen
    {
        (parameter.isEnableFade, parameter.isEnableTips) = (false, false);
        // Whatever the caller chose for fade, tips and transition is overwritten; the rest of the
        // parameter passes through.
        parameter.transitionType = ScreenParameterBase.ScreenTransitionType.FORWARD;
        MyroomUI.Footer.IsActive = false;
        MyroomUI.Chat.SetActive(false, isAnimation: true);
        NavigationHelper.GoToScreen<TScreen>(parameter);
    }

    /// <summary>
    /// Asks for a name at each call, so lines may differ. Needs Setup to have run, as there is
    /// nothing to ask before that.
    /// </summary>
    private string NextLine() => voiceDataName = onGetVoiceName!();
}
