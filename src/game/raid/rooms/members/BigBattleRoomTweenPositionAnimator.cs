namespace ONYR.UI.Scenes.Matching;

/// <summary>Keeps a part of the waiting room to one side until the room is shown, and then slides it home.</summary>
public sealed class BigBattleRoomTweenPositionAnimator : ComponentBase
{
    /// <summary>The side from which the part comes. What is BOTTOM comes from above, and slides down.</summary>
    public enum AnimationType { LEFT = 0, RIGHT = 1, BOTTOM = 2 }

    private TweenPosition? tween;

    [Authored] private SceneObject TweenTarget { get; set; } = null!;
    [Authored] public AnimationType SlideType { get; set; }
    [Authored] private bool IsAutoSetup { get; set; } = true;
    [Authored] private Curve AnimationCurve { get; set; } = Curve.Linear;
    [Authored] private float PlayDuration { get; set; } = 0.5f;

    public bool IsPlaying => tween.Exists() && tween.Enabled;

    protected override void OnEnabled()
    {
        if (IsAutoSetup && !tween.Exists()) Setup();
    }

    public void Setup()
    {
        TweenTarget.Transform.LocalPosition = SlideType switch
        {
            AnimationType.LEFT => new(-600, 0, 0),
            AnimationType.RIGHT => new(600, 0, 0),
            _ => new(0, 400, 0),
        };
        if (!tween.Exists()) tween = TweenTarget.AddComponent<TweenPosition>();
        (tween.Enabled, tween.Duration, tween.IgnoresTimeScale, tween.Curve) = (false, PlayDuration, true, AnimationCurve);
    }

    public void Play()
    {
        if (!tween.Exists()) return;
        (tween.From, tween.To, tween.Factor) = (TweenTarget.Transform.LocalPosition, Vector3.Zero, 0);
        tween.PlayForward();
    }
}
