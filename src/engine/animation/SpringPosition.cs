namespace ONYR.Engine;

/// <summary>Moves an object to a target position, slowing down, and stops exactly there.</summary>
public sealed class SpringPosition : Component
{
    /// <summary>The part of the whole way at which it counts as there.</summary>
    private const float Near = 0.001f;

    /// <summary>The same in the parent's units; below 0 until the way is known.</summary>
    private float restDistance = -1;

    [Authored] public Vector3 Target { get; set; }
    /// <summary>How hard it draws: it covers about two thirds of the way in 1 / strength seconds.</summary>
    [Authored] public float Strength { get; set; } = 10;
    [Authored] public bool IgnoresTimeScale { get; set; }
    [Authored("onFinish")] public Signal Finished { get; set; } = new();

    /// <summary>Starts the movement or changes its target; finish handlers are kept.</summary>
    public static SpringPosition Begin(SceneObject target, Vector3 position, float strength)
    {
        var spring = target.GetComponent<SpringPosition>() ?? target.AddComponent<SpringPosition>();
        spring.Target = position;
        spring.Strength = strength;
        spring.restDistance = -1;
        spring.Enabled = true;
        return spring;
    }

    /// <summary>If it is moving, jumps to the target and raises the finish handlers.</summary>
    public void Finish()
    {
        if (!Enabled) return;
        Transform.LocalPosition = Target;
        Enabled = false;
        Finished.Raise();
    }

    protected internal override void Animate()
    {
        var way = Target - Transform.LocalPosition;
        if (restDistance < 0) restDistance = Math.Max(way.Length() * Near, 1e-5f);
        var left = MathF.Exp(-Strength * (IgnoresTimeScale ? Clock.UnscaledDelta : Clock.Delta));
        if (way.Length() * left <= restDistance) Finish();
        else Transform.LocalPosition = Target - way * left;
    }
}
