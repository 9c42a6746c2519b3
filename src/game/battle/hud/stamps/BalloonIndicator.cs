using ONYR.UI.Utility.Battle.Indicator;

namespace ONYR.UI.Utility.Battle;

/// <summary>
/// A player's speech balloon with a stamp in it: over the head, or at the edge of the screen while the sender can't be seen.
/// </summary>
public sealed partial class BalloonIndicator : IndicatorController
{
    private const string ClosingState = "NonDisplay";

    private float balloonDispUpdateTime;
    private bool isBalloonDisp;
    private Routine? closeTask;

    [Authored] private Vector2 DirectorOffsetVector2 { get; set; } = new(0.15f, 0.1f);
    [Authored] private TextureWidget BalloonDispTexture { get; set; } = null!;
    [Authored] private Sprite UiBalloonBoxSprite { get; set; } = null!;
    [Authored] private Sprite UiBalloonSharpnessSprite { get; set; } = null!;
    [Authored] private Animator Animator { get; set; } = null!;

    public int TargetUserId { get; set; }
    public Transform? BalloonTarget { get; set; }

    /// <summary>Whether the balloon's time runs. Nobody stops it at present.</summary>
    public bool IsBalloonDispUpdate { get; set; } = true;

    public int BattleFieldIndexOfTarget =>
        StageSynchroManager.Validation() ? StageSynchroManager.Instance.GetPlayerBattleField(TargetUserId) : CurrentBattleFieldIndex;

    public int CurrentBattleFieldIndex => Hud.CurrentField;

    /// <summary>Showing it again gives it its whole time. A sender on another field has no balloon.</summary>
    public bool IsBalloonDisp
    {
        get => isBalloonDisp;
        set
        {
            var isHere = BattleFieldIndexOfTarget == CurrentBattleFieldIndex;
            if (value || !isHere) Close();
            isBalloonDisp = value && isHere;
            if (isBalloonDisp)
            {
                balloonDispUpdateTime = BalloonManager.Instance.BalloonDispSeconds;
                BalloonDispPosition();
                Root.SetActive(true);
            }
            else if (Root.ActiveInHierarchy && closeTask is not { IsRunning: true }) closeTask = StartRoutine(FadeAway());
        }
    }

    public void SetBalloonTexture(string textureName)
    {
        var stamp = BattleStampDataManager.Validation() ? BattleStampDataManager.Instance.StampTextureDict[textureName] : null;
        if (stamp.Exists()) BalloonDispTexture.Texture = stamp;
        IsBalloonDisp = stamp.Exists();
    }

    /// <summary>Takes this depth and the two above it.</summary>
    public void SetDepth(int depth) =>
        (UiBalloonBoxSprite.Depth, UiBalloonSharpnessSprite.Depth, BalloonDispTexture.Depth) = (depth, depth + 1, depth + 2);

    public void Close()
    {
        StopRoutine(closeTask);
        isBalloonDisp = false;
        Root.SetActive(false);
    }

    private IEnumerator FadeAway()
    {
        yield return PlayAnimatorStateAsync(ClosingState, Animator);
        Close();
    }

    protected override void AfterFrame()
    {
        UpdateBalloonDisp();
        BalloonDispPosition();
    }

    public void UpdateBalloonDisp()
    {
        if (IsBalloonDispUpdate && balloonDispUpdateTime > 0 && (balloonDispUpdateTime -= Clock.Delta) <= 0) IsBalloonDisp = false;
    }

    public void BalloonDispPosition()
    {
        if (!isBalloonDisp || !Target.Exists() || !Me.Exists()) return;
        if (BattleFieldIndexOfTarget != CurrentBattleFieldIndex)
        {
            Close();
            return;
        }
        var isSeen = See(Target).IsWithin(activateRange);
        DirectorIcon.SetActive(!isSeen);
        UiBalloonSharpnessSprite.SetShown(isSeen);
        if (isSeen && BalloonTarget is { } head) Root.Transform.Position = HudView.Instance.ToHud(head.Position + Vector3.UnitY);
        else UpdateTransform();
    }

    /// <summary>A sender who has passed the camera is pointed at where he was last seen.</summary>
    public override void UpdateTransform()
    {
        if (Target!.Transform.Position.Z > mainCamera.Transform.Position.Z) targetViewPosition = See(Target).Viewport;
        PlaceAtEdge(DirectorOffsetVector2);
    }
}
