/*
 * Puts a balloon with the sent stamp over the sender's character. Setup starts loading the balloon
 * template and subscribes ShowBalloon to StampManager's push event, which fires for sent and
 * received stamps alike. Each character gets one balloon, made at its first stamp and kept in the
 * dictionary for later ones. Destroyed ends the subscription.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Shows each stamp that is sent in a balloon over its sender.</summary>
public sealed class BalloonManager : SingletonComponentBase<BalloonManager>
{
    public const int MAX_BALLOON_DEPTH = 10_000_000;
    private const int DepthsOfBalloon = 3;

    private readonly Dictionary<BattlePlayerController, BalloonIndicator> balloonIndicatorDictionary = [];
    private readonly Subscriptions events = new();
    private BalloonIndicator? balloon;
    private int balloonsDepth;

    [Authored] public ViewportRangeDefine ActivateRange { get; set; } = ViewportRangeDefine.OnScreen;
    [Authored] public ViewportRangeDefine ViewRange { get; set; } = ViewportRangeDefine.BetweenPanels;
    [Authored] public float BalloonDispSeconds { get; set; }

    protected override void Started()
    {
        if (BigBattleManager.Validation()) Setup();
    }

    public void Setup()
    {
        var name = ResourceSetting.Template.Ingame.GetBalloonABName();
        StartRoutine(AssetLoader.Instance.LoadAsync<BalloonIndicator>(name, template => balloon = template));
        if (!StampManager.Validation()) return;
        var stamps = StampManager.Instance;
        events.Add(() => stamps.OnPushStampDataEvent += ShowBalloon, () => stamps.OnPushStampDataEvent -= ShowBalloon);
    }

    public void ShowBalloon(BattlePlayerController? player, int stampId)
    {
        // Stamps that arrive before the template has loaded, or whose sender has no character
        // here, are dropped and not shown later.
        if (!balloon.Exists() || !player.Exists() || Hud.User is not BattlePlayerController user) return;
        if (!balloonIndicatorDictionary.TryGetValue(player, out var shown))
        {
            shown = balloonIndicatorDictionary[player] = Util.Instantiate(balloon, SceneObject);
            shown.Name = "Player" + player.Name;
            if (StageManager.IsMulti && player.RealtimeView.Exists()) shown.TargetUserId = player.RealtimeView.OwnerId;
            shown.BalloonTarget = player.HeadTransform;
        }
        // Runs for a reused balloon too, so it takes the present user, cameras and ranges with
        // each stamp.
        shown.Setup(user.SceneObject, player.SceneObject, HudView.Instance.MainCamera, HudView.Instance.UiCamera, ActivateRange, ViewRange);
        shown.SetBalloonTexture(ImageResourceSetting.Battle.GetStampTextureName(stampId));
        shown.SetDepth(balloonsDepth);
        // The depth rises by 3 with each stamp, so a later balloon gets a higher one. The last
        // depth below the limit is 9,999,999; the next stamp starts again at 0.
        balloonsDepth = balloonsDepth + DepthsOfBalloon < MAX_BALLOON_DEPTH ? balloonsDepth + DepthsOfBalloon : 0;
    }

    protected override void Destroyed() => events.Clear();
}
