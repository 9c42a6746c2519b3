namespace ONYR.UI.Utility.Battle;

/// <summary>
/// The building block of the HUD's moving widgets: a fill that runs to a ratio, a scale, an icon's colour, a text or a row of frames.
/// </summary>
public sealed partial class PartsCommonUI : ComponentBase
{
    public enum UIControlType { TweenScale, UpdateText, FrameAdvanceAnimation, FillAmountAnimation, TweenColor, ChangeSprite }

    public enum State { Animating, Ideling }

    /// <summary>A fill that has arrived counts to three decimals.</summary>
    private const float digitsForCeiling = 1000;

    private float goalRatio, velocity;

    /// <summary>The fill has come to the end's ratio; it goes on, in each frame; it has stopped on its way.</summary>
    public event Action? OnFillAmountEnd, OnFillAmountUpdateStart, OnFillAmountUpdateEnd;

    // To these nobody listens at present.
    public event Action? OnAnimationEnd, OnFillAmountStart;
    public event Action<float>? OnFillAmountUpdated;

    /// <summary>What the part is for in its template; it can do everything all the same.</summary>
    [Authored] public UIControlType UiType { get; set; }

    [Authored] public SceneObject? TweenTargetObj { get; set; }
    [Authored] public Sprite? UiSprite { get; set; }

    /// <summary>The fills that stand for the ratios 0 and 1. A gauge that drains ends below its start.</summary>
    [Authored] public float StartRatio { get; set; }

    [Authored] public float EndRatio { get; set; } = 1;
    [Authored] public float AnimationDuration { get; set; } = 0.4f;
    [Authored] public Sprite? IconSprite { get; set; }
    [Authored] public TextureWidget? IconTexture { get; set; }
    [Authored] public TweenColour? IconTweenColor { get; set; }
    [Authored] public Colour FromColor { get; set; } = Colour.White;
    [Authored] public Colour ToColor { get; set; } = Colour.White;

    /// <summary>Seconds from one colour to the other.</summary>
    [Authored] public float Duration { get; set; }

    [Authored] public Label? UiLabel { get; set; }
    [Authored] public SceneObject[] FrameArray { get; set; } = [];

    public State state { get; private set; } = State.Ideling;

    private float Fill
    {
        get => UiSprite.Exists() ? UiSprite.FillAmount : 0;
        set
        {
            if (UiSprite.Exists()) UiSprite.FillAmount = value;
        }
    }

    public void DirectSetStartRatio() => Fill = StartRatio;

    public void DirectSetFillAmount(float ratio) => Fill = goalRatio = StartRatio + (EndRatio - StartRatio) * ratio;

    /// <summary>Runs the fill to the ratio as a routine of the caller. One that is running only takes the new goal.</summary>
    public void UpdateFillAmountAsync(float ratio, Component myBase)
    {
        goalRatio = StartRatio + (EndRatio - StartRatio) * ratio;
        SetInitialVelocity();
        if (SceneObject.ActiveInHierarchy && UiSprite.Exists() && state == State.Ideling) myBase.StartRoutine(AnimateFill());
    }

    public void SetAnimationDuration(float seconds) => AnimationDuration = seconds;

    public float GetInitialVelocity() => AnimationDuration > 0 ? Math.Abs(Fill - goalRatio) / AnimationDuration : float.MaxValue;

    public void SetInitialVelocity() => velocity = GetInitialVelocity();

    private IEnumerator AnimateFill()
    {
        state = State.Animating;
        try
        {
            while (true)
            {
                OnFillAmountUpdateStart?.Invoke();
                if (Hud.GaugesRun)
                {
                    Fill = Maths.MoveTowards(Fill, goalRatio, velocity * Clock.Delta);
                    OnFillAmountUpdated?.Invoke(Fill);
                }
                if (Fill == goalRatio) break;
                yield return null;
            }
            goalRatio = MathF.Floor(Fill * digitsForCeiling) / digitsForCeiling;
            (IsAt(EndRatio) ? OnFillAmountEnd : IsAt(StartRatio) ? OnFillAmountStart : OnFillAmountUpdateEnd)?.Invoke();
        }
        finally
        {
            state = State.Ideling;
        }

        bool IsAt(float ratio) => Math.Abs(goalRatio - ratio) < 0.5f / digitsForCeiling;
    }

    public void DirectSetFromColor() => Paint(FromColor, 1);

    public void DirectSetToColor() => Paint(ToColor, 1);

    private void Paint(Colour colour, float share)
    {
        if (IconSprite.Exists()) IconSprite.Colour = Colour.Lerp(IconSprite.Colour, colour, share);
        if (IconTexture.Exists()) IconTexture.Colour = Colour.Lerp(IconTexture.Colour, colour, share);
    }

    public void UpdateLabel(string text) => UiLabel.Write(text);

    public void SetUISpriteOfAtlas(string spriteName)
    {
        if (UiSprite.Exists()) UiSprite.SpriteName = spriteName;
    }
}
