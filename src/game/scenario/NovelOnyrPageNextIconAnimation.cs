namespace ONYR.UI.Scenes.Novel;

/// <summary>Bobs the mark that asks for a tap: up in half a second, and down again.</summary>
public sealed class NovelOnyrPageNextIconAnimation : ComponentBase
{
    private const float MOVE_DISTANCE = 16, MOVE_TIME = 1;

    private Vector3? defaultPosition;
    private float time;

    [Authored] public SceneObject TargetRectTransform { get; set; } = null!;

    protected override void OnEnabled()
    {
        defaultPosition ??= TargetRectTransform.Transform.LocalPosition;
        MovePageNextIcon(time = 0);
    }

    protected override void Frame()
    {
        time = (time + Clock.Delta) % MOVE_TIME;
        MovePageNextIcon(time / MOVE_TIME * MOVE_DISTANCE);
    }

    /// <param name="way">How far the mark has travelled since it was last at rest.</param>
    public void MovePageNextIcon(float way) => TargetRectTransform.Transform.LocalPosition =
        defaultPosition.GetValueOrDefault() + new Vector3(0, MathF.Min(way, MOVE_DISTANCE - way), 0);
}
