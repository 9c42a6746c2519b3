namespace ONYR.UI.Utility.Battle;

/// <summary>Makes a large enemy translucent while the user's unit stands behind it, so that unit and warnings stay in sight.</summary>
public sealed class SeeThrough : Component
{
    private const float Opacity = 0.28f, FadeTime = 0.15f;

    /// <summary>How far a figure reaches sideways, in radii of its body, and the share of its height that hides things.</summary>
    private const float Breadth = 1.6f, Bulk = 0.8f;

    private BattleEnemyController enemy = null!;
    private float opacity = 1;

    protected override void Created() => enemy = GetComponent<BattleEnemyController>()!;

    protected override void AfterFrame()
    {
        var wanted = HidesUser() ? Opacity : 1;
        if (wanted == 1 && opacity == 1) return;
        var step = Clock.Delta * (1 - Opacity) / FadeTime;
        opacity = Math.Clamp(wanted, opacity - step, opacity + step);
        // Attacks and status effects set the whole tint whenever they like.
        var figure = enemy.SkeletalController.SkeletonAnimation;
        figure.Tint = figure.Tint.WithAlpha(enemy.BodyColor.A * opacity);
    }

    private bool HidesUser()
    {
        if (enemy.IsDead || !StageManager.Validation() || !StageManager.Instance.UserPlayerChara.Exists()) return false;
        if (!BattleMainCameraController.Validation()) return false;
        var (view, feet) = (BattleMainCameraController.Instance.MainCamera.Transform, Transform.Position);
        var way = StageManager.Instance.UserPlayerChara.Transform.Position - feet;
        return Vector3.Dot(way, view.Forward) > 0
            && Math.Abs(Vector3.Dot(way, view.Right)) < enemy.AppearanceSize * Breadth
            && Vector3.Dot(way, view.Up) < Vector3.Dot(enemy.HeadTransform.Position - feet, view.Up) * Bulk;
    }
}
