using AreaType = ONYR.Data.Const.BigBattleMenuConst.AreaType;

namespace ONYR.UI.Utility.StampChat;

/// <summary>The window that holds the stamp palette. It slides in and out, and stays hidden where nobody else could see a stamp.</summary>
public sealed partial class StampWindowManager : SingletonComponentBase<StampWindowManager>
{
    private readonly Subscriptions events = new();
    private AreaType areaType;
    private SlidingPanel window = null!;
    private BackKeyInterrupt backKey = null!;

    [Authored] private SceneObject? OpenButton { get; set; }
    [Authored] private SceneObject CloseButton { get; set; } = null!;

    /// <summary>On the window's own object.</summary>
    [Authored] private TweenPosition TweenPos { get; set; } = null!;

    /// <summary>Takes the button aside while the window is open. At present it stays.</summary>
    [Authored] private TweenPosition? OpenButtonTweenPos { get; set; }

    /// <summary>The back key counts only while a touch would reach it. No template has one at present.</summary>
    [Authored] private SceneObject? BackKeyCollisionTargetObj { get; set; }

    public bool ShouldDisplay { get; private set; }

    protected override void Created() => (window, backKey) = (new(this, TweenPos), new(this, OnBackKey, () => BackKeyCollisionTargetObj));

    protected override void Started()
    {
        BattleUIObjectPlacementManager.Listen(events, _ =>
        {
            if (ShouldDisplay) CloseStampWindow();
        });
        if (!BigBattleManager.Validation()) return;
        var raid = BigBattleManager.Instance;
        events.Add(() => raid.BattleFieldGenerateEndEvent += Setup, () => raid.BattleFieldGenerateEndEvent -= Setup);
        events.Add(() => raid.OnUIAutoCloseAction += CloseIfOpen, () => raid.OnUIAutoCloseAction -= CloseIfOpen);
        events.Add(() => raid.OnBattleEffectAction += CloseIfOpen, () => raid.OnBattleEffectAction -= CloseIfOpen);
    }

    protected override void Destroyed()
    {
        events.Clear();
        backKey.Remove();
    }

    public void Setup()
    {
        areaType = Hud.AreaType;
        ChangeDisplay(true);
        if (ShouldDisplay && BattleStampUIManager.Validation()) BattleStampUIManager.Instance.Setup();
    }

    public void ChangeDisplay(bool isDisplay)
    {
        ShouldDisplay = isDisplay && areaType is not (AreaType.TRAINING or AreaType.TUTORIAL);
        TweenPos.SetShown(ShouldDisplay);
        OpenButton.SetShown(ShouldDisplay);
        if (!ShouldDisplay && CloseButton.ActiveSelf) CloseStampWindow();
    }

    [Callable]
    public void OnOpenButton()
    {
        Hud.CloseOpenPanels();
        OpenStampWindow();
    }

    [Callable]
    public void OnCloseButton()
    {
        // A raid closes it together with its other panels that give way to any input.
        if (BigBattleManager.Validation()) Hud.CloseOpenPanels();
        else CloseStampWindow();
    }

    public void OpenStampWindow()
    {
        if (OpenButtonTweenPos.Exists()) OpenButtonTweenPos.PlayForward();
        CloseButton.SetActive(true);
        window.Move(true, backKey.Add);
    }

    public void CloseStampWindow(Action? onComplete = null)
    {
        if (OpenButtonTweenPos.Exists()) OpenButtonTweenPos.PlayReverse();
        window.Move(false, () =>
        {
            CloseButton.SetActive(false);
            backKey.Remove();
            onComplete?.Invoke();
        });
    }

    private void CloseIfOpen()
    {
        if (window.IsIn) CloseStampWindow();
    }

    private bool OnBackKey()
    {
        OnCloseButton();
        return false;
    }
}
