namespace ONYR.UI.Scenes.Myroom;

public enum FooterBrushMenuButtonType { INVALID = 0, UNIT_BUILDUP = 1, WEAPON_BUILDUP = 2, BIG_BATTLE = 3, PASSWORD = 4 }

/// <summary>A small menu that pops up above the footer as a stroke of a brush, over the dimmed screen.</summary>
public abstract class FooterBrushMenuBase : ComponentBase
{
    private readonly BackKeyInterrupt backKey;
    private FooterBrushMenuAnimationData? brushMenuAnimationData;
    private Action<FooterBrushMenuButtonType>? onClickButton;

    protected FooterBrushMenuBase() => backKey = new(this, OnBackKey, () => BackKeyCollisionTargetObj) { CoversScreens = true };

    [Authored] private SceneObject AnimationRoot { get; set; } = null!;
    [Authored] private ProductionTween BackGroundTween { get; set; } = null!;

    /// <summary>A touch beside the menu closes it.</summary>
    [Authored] private TouchArea BackGroundCollider { get; set; } = null!;

    /// <summary>The back key counts only while a touch would reach it.</summary>
    [Authored] private SceneObject? BackKeyCollisionTargetObj { get; set; }

    /// <summary>The menu stands below it.</summary>
    protected Footer Footer => GetComponentInParent<Footer>()!;

    public bool IsOpen { get; private set; }
    public bool IsPlaying => IsReady && (brushMenuAnimationData!.IsPlaying || BackGroundTween.IsPlaying);

    /// <summary>False also when the footer went before the set-up was over.</summary>
    public bool IsReady { get; private set; }

    public IEnumerator SetupAsync(FooterBrushMenuType menuType, Action<FooterBrushMenuButtonType>? onClickButton)
    {
        IsOpen = BackGroundCollider.Enabled = false;
        this.onClickButton = onClickButton;
        if (!brushMenuAnimationData.Exists())
        {
            var load = BuiltIn.LoadAsync<SceneObject>(
                "Home/" + ResourceSetting.Animation.Outgame.GetFooterBrushMenuAnimationName(menuType));
            yield return load;
            brushMenuAnimationData = Util.Instantiate<FooterBrushMenuAnimationData>(load.Asset!, AnimationRoot);
        }
        BackGroundTween.Setup(ProductType.START_PRODUCT, null);
        yield return brushMenuAnimationData.SetupAsync(OnClickButton, OnFinishAnimation);
        IsReady = true;
    }

    public void PlayFrameIn()
    {
        if (IsOpen) return;
        BackGroundCollider.Enabled = true;
        backKey.Add();
        Play(FooterBrushMenuAnimationData.AnimationType.FRAME_IN);
    }

    public void PlayFrameOut()
    {
        if (IsOpen) Play(FooterBrushMenuAnimationData.AnimationType.FRAME_OUT);
    }

    private void Play(FooterBrushMenuAnimationData.AnimationType type)
    {
        brushMenuAnimationData!.PlayAnimation(type);
        BackGroundTween.IsActive = true;
        BackGroundTween.IsForward = type == FooterBrushMenuAnimationData.AnimationType.FRAME_IN;
        BackGroundTween.Play();
    }

    /// <summary>Takes the menu away at once.</summary>
    public void Hide()
    {
        if (!IsReady) return;
        brushMenuAnimationData!.Hide();
        BackGroundTween.Stop();
        BackGroundTween.PlayTween!.PlayReverse();
        BackGroundTween.PlayTween.Finish();
        OnFinishAnimation(FooterBrushMenuAnimationData.AnimationType.FRAME_OUT);
    }

    /// <summary>It goes with the footer, and is closed when that comes back.</summary>
    protected override void OnDisabled() => Hide();

    private void OnFinishAnimation(FooterBrushMenuAnimationData.AnimationType type)
    {
        IsOpen = type == FooterBrushMenuAnimationData.AnimationType.FRAME_IN;
        if (IsOpen) return;
        BackGroundCollider.Enabled = false;
        backKey.Remove();
    }

    /// <summary>Ends when the menu has opened or closed.</summary>
    public IEnumerator WaitPlaying()
    {
        while (IsPlaying) yield return null;
    }

    public IEnumerator WaitPlayingInputBlock()
    {
        using var block = CommonUI.BlockInput();
        yield return WaitPlaying();
    }

    [Callable]
    public void OnClickBackGround()
    {
        Footer.PrevButtonActive();
        PlayFrameOut();
        StartRoutine(WaitPlayingInputBlock());
    }

    /// <summary>The footer closes the menu then.</summary>
    public virtual void OnClickButton(FooterBrushMenuButtonType buttonType) => onClickButton?.Invoke(buttonType);

    public void Release()
    {
        backKey.Remove();
        if (brushMenuAnimationData.Exists()) brushMenuAnimationData.SceneObject.Destroy();
        (brushMenuAnimationData, IsReady) = (null, false);
    }

    /// <summary>The footer stays up, so that the stroke can be seen to go. False when that menu is on show already.</summary>
    protected bool TransitScreen<T>(ScreenParameter? screenParam) where T : NavigationScreen =>
        Footer.Leave<T>(screenParam, staysUp: true);

    protected override void Destroyed() => Release();

    /// <summary>The screen behind it never hears of the key, also while the menu is on its way.</summary>
    private bool OnBackKey()
    {
        if (IsOpen && !IsPlaying) OnClickBackGround();
        return false;
    }
}

/// <summary>Unit enhancement and the weapon workshop.</summary>
public sealed class FooterBuildupBrushMenu : FooterBrushMenuBase
{
    public override void OnClickButton(FooterBrushMenuButtonType buttonType)
    {
        base.OnClickButton(buttonType);
        Footer.UpdateActiveButtonHistory();
        if (buttonType == FooterBrushMenuButtonType.UNIT_BUILDUP)
            Enter<UnitTopMenuScreen>(TutorialConst.ScreenTutorialCategory.UNIT, new UnitTopMenuScreenParameter());
        else if (buttonType == FooterBrushMenuButtonType.WEAPON_BUILDUP)
            Enter<WeaponTopScreen>(TutorialConst.ScreenTutorialCategory.WEAPON, new MyroomScreenParameter());
    }

    private void Enter<T>(TutorialConst.ScreenTutorialCategory tutorial, ScreenParameterBase parameter) where T : NavigationScreen
    {
        (parameter.isEnableFade, parameter.isEnableTips) = (true, false);
        if (!EnhanceDoors.PlaysStory<T>(tutorial)) TransitScreen<T>(parameter);
    }
}

/// <summary>The raid menu, and the way into a room by its number.</summary>
public sealed class FooterBigBattleBrushMenu : FooterBrushMenuBase
{
    public override void OnClickButton(FooterBrushMenuButtonType buttonType)
    {
        base.OnClickButton(buttonType);
        if (buttonType == FooterBrushMenuButtonType.PASSWORD) Footer.OnClickPassword("");
        if (buttonType != FooterBrushMenuButtonType.BIG_BATTLE) return;
        Footer.UpdateActiveButtonHistory();
        TransitScreen<BigBattleMenuTopScreen>(BigBattleMenuTopScreenParameter.Enter());
    }
}
