namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Maps points of the battle's world to the HUD. What follows such a point asks after the frame, when the camera has moved.
/// </summary>
public sealed class HudView : SingletonComponentBase<HudView>
{
    private const float FadePerSecond = 4;

    private Camera? mainCamera;

    [Authored] public Camera UiCamera { get; set; } = null!;

    /// <summary>The navigator finds the raid's windows below it.</summary>
    [Authored] public SceneObject WindowRoot { get; set; } = null!;

    /// <summary>The panels and buttons, which show only while there is a fight to steer.</summary>
    [Authored] private Panel Controls { get; set; } = null!;

    /// <summary>The camera that shows the fight; the HUD's own stands in while there is none.</summary>
    public Camera MainCamera
    {
        get
        {
            if (!mainCamera.Exists()) mainCamera = Camera.Main;
            return mainCamera.Exists() ? mainCamera : UiCamera;
        }
    }

    /// <summary>Where a point of the world shows on the HUD. Everything lies at the origin while the raid is loading.</summary>
    public Vector3 ToHud(Vector3 world) => Hud.IsLoading ? Vector3.Zero : FromViewport(Project(world).Viewport);

    public ViewPoint Project(Vector3 world) => ViewPoint.Of(MainCamera, world);

    public Vector3 FromViewport(Vector2 viewport) => UiCamera.ViewportToWorld(new(viewport, 0)) with { Z = 0 };

    protected override void Frame()
    {
        var isWanted = !BigBattleManager.Validation() || BigBattleManager.Instance.IsStartBattle && !Hud.IsDecided;
        Controls.Alpha = Maths.MoveTowards(Controls.Alpha, isWanted ? 1 : 0, Clock.UnscaledDelta * FadePerSecond);
    }

    protected override void Created() => NavigationHelper.AddSearchSource(WindowRoot);

    protected override void Destroyed() => NavigationHelper.RemoveSearchSource(WindowRoot);
}
