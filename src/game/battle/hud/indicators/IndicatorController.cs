namespace ONYR.UI.Utility.Battle.Indicator;

/// <summary>An edge of the screen.</summary>
public enum Direction { NONE, NORTH, EAST, SOUTH, WEST }

/// <summary>A marker at the edge of the screen that points from the own character to something that can't be seen.</summary>
public partial class IndicatorController : ComponentBase
{
    protected Vector2 targetViewPosition, myViewPosition;
    protected Camera mainCamera = null!, uiCamera = null!;

    /// <summary>The marker hides while its target is within this.</summary>
    protected ViewportRangeDefine activateRange = new();

    /// <summary>The marker sits on the border of this.</summary>
    protected ViewportRangeDefine viewRange = new();

    public virtual SceneObject? Target { get; set; }
    public virtual SceneObject? Me { get; set; }

    [Authored] protected SceneObject Root { get; set; } = null!;

    /// <summary>The arrow, drawn pointing to the right.</summary>
    [Authored] protected SceneObject DirectorIcon { get; set; } = null!;

    /// <summary>In world units of the HUD.</summary>
    [Authored] protected float DirectorOffset { get; set; } = 0.1f;

    [Authored] protected float AdjustSpeed { get; set; } = 10;

    public virtual void Setup(
        SceneObject me, SceneObject target, Camera mainCamera, Camera uiCamera,
        ViewportRangeDefine activateRange, ViewportRangeDefine viewRange)
    {
        (Me, Target) = (me, target);
        (this.mainCamera, this.uiCamera, this.activateRange, this.viewRange) = (mainCamera, uiCamera, activateRange, viewRange);
    }

    protected override void AfterFrame()
    {
        if (!Target.Exists() || !Me.Exists()) return;
        if (See(Target).IsWithin(activateRange)) Root.SetActive(false);
        else UpdateTransform();
    }

    protected override void OnDisabled() => Root.SetActive(false);

    protected ViewPoint See(SceneObject thing) => ViewPoint.Of(mainCamera, thing.Transform.Position);

    public virtual void UpdateTransform()
    {
        var seen = See(Target!);
        targetViewPosition = seen.IsBehind ? Vector2.One - seen.Viewport : seen.Viewport;
        PlaceAtEdge(new(DirectorOffset));
    }

    /// <summary>A marker that was hidden appears in its place; one that shows glides there.</summary>
    protected void PlaceAtEdge(Vector2 arrowOffset)
    {
        myViewPosition = See(Me!).Viewport;
        var isSmooth = Root.ActiveSelf;
        Root.SetActive(true);
        var position = CalcIndicatorPosition(targetViewPosition, myViewPosition);
        SetIndicatorTransform(position, targetViewPosition - myViewPosition, arrowOffset, isSmooth);
    }

    /// <summary>The edge through which the line from the origin to the target leaves.</summary>
    public Direction CalcDirectionToTarget(Vector2 target, Vector2 origin)
    {
        var angle = Bearing(target - origin);
        var (topLeft, topRight) = (Corner(viewRange.xMin, viewRange.yMax), Corner(viewRange.xMax, viewRange.yMax));
        return angle > Corner(viewRange.xMin, viewRange.yMin) && angle < topLeft ? Direction.WEST
            : angle > topLeft && angle < topRight ? Direction.NORTH
            : angle > topRight && angle < Corner(viewRange.xMax, viewRange.yMin) ? Direction.EAST
            : Direction.SOUTH;

        float Corner(float x, float y) => Bearing(new Vector2(x, y) - origin);
    }

    public Vector2 CalcIndicatorPosition(Vector2 target, Vector2 origin)
    {
        var way = target - origin;
        return viewRange.Clamp(CalcDirectionToTarget(target, origin) switch
        {
            Direction.NORTH => AtHeight(viewRange.yMax),
            Direction.EAST => AtSide(viewRange.xMax),
            Direction.WEST => AtSide(viewRange.xMin),
            _ => AtHeight(viewRange.yMin),
        });

        // A line that never gets there must not give "not a number", which gliding would keep for ever.
        Vector2 AtHeight(float y) => new(way.Y == 0 ? origin.X : origin.X + (y - origin.Y) * way.X / way.Y, y);
        Vector2 AtSide(float x) => new(x, way.X == 0 ? origin.Y : origin.Y + (x - origin.X) * way.Y / way.X);
    }

    public virtual void SetIndicatorTransform(Vector2 position, Vector2 direction, Vector2 offset, bool isSmooth)
    {
        var share = isSmooth ? Clock.Delta * AdjustSpeed : 1;
        var (body, arrow) = (Root.Transform, DirectorIcon.Transform);
        body.Position = Maths.Lerp(body.Position, uiCamera.ViewportToWorld(new(position, 0)) with { Z = 0 }, share);
        arrow.Position = Maths.Lerp(arrow.Position, body.Position + new Vector3(Maths.Normalized(direction) * offset, 0), share);
        arrow.Euler = new(0, 0, 90 - Bearing(direction));
    }

    /// <summary>Degrees clockwise from straight up.</summary>
    private static float Bearing(Vector2 way) => Maths.Degrees(MathF.Atan2(way.X, way.Y));
}
