namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A lock that breaks over one of the workshop's buttons.</summary>
public sealed class WeaponTopMenuProduction : ProductionDataBase
{
    public const string LOCK_MASSAGE_FORMAT = "RANK{0}で解放";

    /// <summary>Seconds until the lock has broken and the button takes its place.</summary>
    public const float PRODUCTION_WAIT_TIME = 1.2f;

    [Authored] private Animator Animator { get; set; } = null!;
    [Authored] private SceneObject Effect { get; set; } = null!;
    [Authored] private Label UnLockRankLabel { get; set; } = null!;

    public void Setup(int unLockRank)
    {
        Animator.Enabled = false;
        Effect.SetActive(false);
        UnLockRankLabel.Text = string.Format(LOCK_MASSAGE_FORMAT, unLockRank);
    }

    public IEnumerator UnLockAnimationPlay(SceneObject buttonObject)
    {
        Animator.Enabled = true;
        Effect.SetActive(true);
        yield return Wait.Seconds(PRODUCTION_WAIT_TIME);
        if (this.Exists()) IsActive = false;
        buttonObject.SetActive(true);
    }

    /// <summary>The menu starts it by <see cref="UnLockAnimationPlay"/>.</summary>
    protected override void ExecutePlay() { }
}
