/*
 * Loads, plays and releases the moving parts of a login bonus window. The setup methods hand their
 * work to Load, which counts it in loads, and the play routines go through WhenLoaded, which holds
 * them until that count is back at zero. A setup therefore has to be called before its play
 * method, or there is nothing to wait for and nothing starts. The guide has a single tween, which
 * Move fills from a preset for each movement. The icon's pulse works on ThumTweenScale, which must
 * be set before ThumPlayAsync is called.
 */
using static ONYR.UI.Scenes.Myroom.LoginBonus.Const.LoginBonusConst;
using Names = ONYR.Config.ResourceSetting.Animation.Outgame;

namespace ONYR.UI.Scenes.Myroom.LoginBonus;

/// <summary>All that moves in a login bonus's window: five loaded productions, the guide with her balloon, and the framed icon.</summary>
public sealed partial class LoginBonusAnimation : ProductionDataBase
{
    /// <summary>
    /// Empty until the scenery's template has come and PlaceBackground has run.
    /// </summary>
    private readonly List<ProductionAnimator> backgroundAnimatorList = [];
    private LoginBonusBackground? loginBonusBackground;
    private ProductionAnimator? glowFrameProductionAnimator;
    /// <summary>
    /// Handles of the icon's pulse and of the guide's double hop, kept so that ThumEmpty and
    /// NavigateCharacterReturnPosition can break them off.
    /// </summary>
    private Routine? pulse, hop;
    /// <summary>
    /// Loads still under way. The count is common to all pieces, so one slow load holds back every
    /// piece that goes through WhenLoaded.
    /// </summary>
    private int loads;

    [Authored] public SceneObject AvatarParent { get; set; } = null!;
    [Authored] public SceneObject BalloonParent { get; set; } = null!;
    [Authored] public SceneObject CutInBg { get; set; } = null!;

    /// <summary>
    /// Not played themselves: the guide's tween takes their values. In the order of <see cref="AvatarPositionListIndex"/>.
    /// </summary>
    [Authored] private TweenPosition[] TweenPositionList { get; set; } = [];
    [Authored] private SceneObject ArrowDownParent { get; set; } = null!;
    [Authored] private SceneObject GlitterParent { get; set; } = null!;
    [Authored] private ProductionAnimator CutInParent { get; set; } = null!;
    [Authored] private ProductionAnimator HeaderParent { get; set; } = null!;
    [Authored] private ProductionAnimator HeaderAvatarParent { get; set; } = null!;

    /// <summary>
    /// Set by CutInPlay once the wait for the loads is over. It stays false when the cut-in didn't
    /// load, and CutInRelease clears it.
    /// </summary>
    public bool IsCutIn { get; private set; }

    /// <summary>The tween of the framed icon, and of the one that was framed before.</summary>
    public TweenScale? ThumTweenScale { get; set; }
    public TweenScale? BeforeThumTweenScale { get; set; }

    public TweenPosition AvatarTweenPosition => AvatarParent.GetComponent<TweenPosition>()!;
    public SpringPosition AvatarSpringPosition => AvatarParent.GetComponent<SpringPosition>()!;
    public TweenScale BalloonTweenScale => BalloonParent.GetComponent<TweenScale>()!;
    public TweenAlpha ArrowDownTweenAlpha => ArrowDownParent.GetComponent<TweenAlpha>()!;

    /// <summary>The pieces are started one by one.</summary>
    protected override void ExecutePlay() { }

    // Loading

    public void BackgroundSetup(string backgroundAssetName) => Load(new(
        AssetLoader.Instance.LoadAsync<SceneObject>(Names.LoginBonusBackgroundAnimationName(backgroundAssetName), PlaceBackground)));

    private void PlaceBackground(SceneObject? template)
    {
        // Without a template the list stays empty, and BackgroundPlay then starts nothing.
        if (!template.Exists()) return;
        loginBonusBackground = Util.Instantiate<LoginBonusBackground>(template, GlitterParent, Vector3.Zero, Vector3.One);
        foreach (var animator in loginBonusBackground.BackgroundAnimators)
        {
            // Every animator gets a production of its own, but all of these sit on the scenery's
            // root.
            var production = loginBonusBackground.SceneObject.AddComponent<ProductionAnimator>();
            (production.Animator, production.IsInitInactive, production.IsPlayEndInactive) = (animator, false, false);
            backgroundAnimatorList.Add(production);
            // The setup of each animator is counted as a load too, so playing also waits for
            // these.
            Load(production.SetupAsync(animator.Name, null));
        }
    }

    public void CutInSetup(string assetName) => Load(CutInParent, assetName);

    public void HeaderSetup(int headerTitleImageId) =>
        Load(HeaderParent, Names.LoginBonusHeaderAnimationName(),
            ImageResourceSetting.Home.LoginBonusHeaderTextureABName(headerTitleImageId));

    public void HeaderAvatarSetup(int characterId, int faceDifferenceId) => Load(HeaderAvatarParent,
        Names.LoginBonusHeaderAvatarAnimationName(), ImageResourceSetting.Unit.GetUnitLargeTextureName(characterId, faceDifferenceId));

    public void SetupGlowFrameAnimation(LoginBonusRewardItemController item)
    {
        // The glow stays with the icon that has it. FrameRelease must clear the field before
        // another icon can be given the glow.
        if (glowFrameProductionAnimator.Exists()) return;
        Load(glowFrameProductionAnimator = item.FrameObject.GetComponent<ProductionAnimator>()!, Names.LoginBonusGlowFrameAnimationName());
    }

    private void Load(ProductionAnimator slot, string name, string? picture = null)
    {
        // A slot that already has its animator is left as it is, so a new picture name has no
        // effect until the slot has been released.
        if (slot.Animator.Exists()) return;
        Load(slot.SetupAsync(name, null).OnComplete(_ =>
        {
            // The picture is set only after the slot's setup has completed, and loaders on
            // inactive children get it as well.
            if (picture is not null)
                slot.GetComponentsInChildren<TextureLoader>(includeInactive: true).ForEach(loader => loader.Show(picture));
        }));
    }

    private void Load(Task work)
    {
        // Raised before the routine starts, so that a play method called straight after a setup
        // already finds something to wait for.
        loads++;
        StartRoutine(work.OnEnd(() => loads--));
    }

    // Playing

    public IEnumerator BackgroundPlay() => WhenLoaded(() => backgroundAnimatorList.ForEach(production => Start(production)));
    public IEnumerator CutInPlay() => WhenLoaded(() => IsCutIn = Start(CutInParent));
    public IEnumerator HeaderAvatarPlay() => WhenLoaded(() => Start(HeaderAvatarParent));
    /// <summary>
    /// The field is read after the wait too. If the frame was released meanwhile it is null, and
    /// Start passes it over.
    /// </summary>
    public IEnumerator FramePlay() => WhenLoaded(() => Start(glowFrameProductionAnimator));

    public IEnumerator HeaderPlay() => WhenLoaded(() =>
    {
        // The sound belongs to the movement, so a header that didn't load stays silent.
        if (Start(HeaderParent)) PlaySE(SoundResourceSetting.SE.OutGame.GetResourceName(OutGameSEKind.LOGIN_BONUS_HEADER));
    });

    public void BackgroundPlayAsync() => StartRoutine(BackgroundPlay());
    public void HeaderPlayAsync() => StartRoutine(HeaderPlay());
    public void HeaderAvatarPlayAsync() => StartRoutine(HeaderAvatarPlay());

    /// <summary>
    /// Checks the count at the end of each frame and calls the action in the same step in which it
    /// finds zero.
    /// </summary>
    private IEnumerator WhenLoaded(Action play)
    {
        while (loads > 0) yield return Wait.EndOfFrame;
        play();
    }

    /// <summary>False for one that didn't load.</summary>
    private static bool Start(ProductionAnimator? production)
    {
        if (!production.Exists() || !production.Animator.Exists()) return false;
        production.Play();
        return true;
    }

    // The guide

    public void FirstAvatarPlay() => Move(AvatarPositionListIndex.ZERO, isForward: true);

    /// <summary>She is up at once, and comes down; by the spring also when the tween is broken off.</summary>
    public void AvatarOnePlay()
    {
        // Spring and tween have the same goal, the From of preset ONE: the spring is aimed at it,
        // and the tween runs backwards from To.
        SpringPosition.Begin(AvatarParent, Preset(AvatarPositionListIndex.ONE).From, AvatarSpringPosition.Strength);
        Move(AvatarPositionListIndex.ONE, isForward: false);
    }

    public IEnumerator AvatarTwoPlay()
    {
        // The second hop starts 0.3 seconds after the first, and starts the tween anew even if the
        // first is still running.
        AvatarOnePlay();
        yield return Wait.Seconds(AVATAR_POSITION_WAIT);
        AvatarOnePlay();
    }

    public void AvatarTwoPlayAsync() => hop = StartRoutine(AvatarTwoPlay());
    /// <summary>
    /// Puts her at the height where a hop ends. Only Y is set; X and Z stay as they are.
    /// </summary>
    public void AvatarDefault() => AvatarParent.Transform.SetLocalY(Preset(AvatarPositionListIndex.ONE).From.Y);

    public IEnumerator NavigateCharacterReturnPosition()
    {
        // Otherwise the second hop of AvatarTwoPlay could still start and overwrite the way out.
        hop?.Stop();
        // The spring would pull her back to where the hop ends.
        AvatarSpringPosition.Enabled = false;
        var (tween, away) = (AvatarTweenPosition, Preset(AvatarPositionListIndex.TWO));
        // She is already away, so there is nothing to play or to wait for.
        if (tween.Value.Y == away.To.Y) yield break;
        tween.Style = away.Style;
        // Starts from where she is now, not from the preset's From, so she doesn't jump when a
        // movement was broken off.
        tween.Run(tween.Value, away.To, CLOSE_WINDOW_AVATAR_DELAY, away.Duration);
        while (tween.IsActiveAndEnabled) yield return Wait.EndOfFrame;
    }

    /// <summary>
    /// The enum's value is the index, so the list needs an entry for each of the three movements.
    /// </summary>
    private TweenPosition Preset(AvatarPositionListIndex index) => TweenPositionList[(int)index];

    private void Move(AvatarPositionListIndex index, bool isForward)
    {
        // The preset's values are copied at each call, because the one tween on the guide serves
        // the entrance as well as the hop.
        var (tween, preset) = (AvatarTweenPosition, Preset(index));
        (tween.Style, tween.Delay, tween.Duration, tween.From, tween.To) =
            (preset.Style, preset.Delay, preset.Duration, preset.From, preset.To);
        tween.PlayAnew(isForward);
    }

    /// <summary>The balloon opens when the guide has arrived.</summary>
    public IEnumerator BalloonScalePlay()
    {
        while (AvatarTweenPosition.IsActiveAndEnabled) yield return Wait.EndOfFrame;
        // The active balloon is also the sign that the guide is ready: LoginBonusController waits
        // for it, and ignores the arrow until then.
        BalloonParent.SetActive(true);
        BalloonTweenScale.PlayAnew(isForward: false);
    }

    public void BalloonPlayAsync() => StartRoutine(BalloonScalePlay());
    public void BalloonStop() => BalloonParent.SetActive(false);
    public void ArrowDownPlay() => ArrowDownTweenAlpha.PlayAnew(isForward: false);

    // The framed icon

    /// <summary>Once the last day of a sheet is stamped, no icon is framed.</summary>
    public void ThumPlayAsync(int pageCount, int today)
    {
        // On day 7 the first line still pulses icon 7. From the second line on 7 % 7 is 0, and the
        // icon is put to rest, because day 8 isn't on this sheet.
        if (pageCount > (int)PageCount.PAGE_1 && today % CREATE_ITEM_MAX == 0) ThumEmpty();
        else if (ThumTweenScale.Exists()) pulse = StartRoutine(ThumPlay());
    }

    public IEnumerator ThumPlay()
    {
        // Kept in a local, because ThumTweenScale can be changed or emptied while the routine
        // waits.
        if (ThumTweenScale is not TweenScale tween) yield break;
        ThumScaleCheck(BeforeThumTweenScale);
        BeforeThumTweenScale = tween;
        // The glow has to be loaded and started before the icon grows.
        yield return FramePlay();
        var picture = tween.GetComponentInChildren<TextureLoader>()!;
        // Lifts the picture from depth 4 to 12, so that the enlarged icon lies over its
        // neighbours.
        picture.SetTextureDepth(ITEM_EXPANSION_DEPTH);
        tween.PlayAnew(isForward: true);
        yield return Wait.Seconds(THUM_OBJECT_SCALE_WAIT);
        tween.PlayReverse();
        while (tween.IsActiveAndEnabled) yield return Wait.EndOfFrame;
        // Not reached when ThumEmpty stops the pulse. The icon's next Setup then puts the same
        // depth back.
        picture.SetTextureDepth(ITEM_DEPTH);
    }

    /// <summary>
    /// The tween is switched off along with the reset, or it would go on writing its own scale.
    /// </summary>
    public static void ThumDefault(TweenScale target) => (target.Enabled, target.Value) = (false, new(THUM_OBJECT_SCALE_DEFAULT));

    /// <summary>Ends the pulse of an icon that is still enlarged.</summary>
    public static void ThumScaleCheck(TweenScale? target)
    {
        // A scale of exactly 1 counts too, so a tween that has only just begun is also switched
        // off. A smaller icon is left alone.
        if (target.Exists() && target.Value.X >= THUM_OBJECT_SCALE_DEFAULT) ThumDefault(target);
    }

    /// <summary>Puts the icon to rest, and forgets it.</summary>
    public void ThumEmpty()
    {
        // Stopped first, since a running pulse would start the reverse tween after the icon was
        // put to rest.
        pulse?.Stop();
        ThumScaleCheck(ThumTweenScale);
        ThumTweenScale = null;
    }

    // Releasing

    public void CutInRelease()
    {
        CutInParent.Release();
        IsCutIn = false;
    }

    public void BackgroundRelease()
    {
        // The productions are components on the scenery's root, so destroying that object takes
        // them along.
        backgroundAnimatorList.Clear();
        if (loginBonusBackground.Exists()) loginBonusBackground.SceneObject.Destroy();
    }

    public void HeaderRelease() => HeaderParent.Release();
    public void HeaderAvatarRelease() => HeaderAvatarParent.Release();

    public void FrameRelease()
    {
        // The null below lets SetupGlowFrameAnimation accept the next icon.
        if (glowFrameProductionAnimator.Exists()) glowFrameProductionAnimator.Release();
        glowFrameProductionAnimator = null;
    }
}
