/*
 * Gives a widget a fixed local position and ties its edges to the target with the authored
 * offsets; TextureLoader calls Setup when it has no draw size.
 */
namespace ONYR.Assets;

/// <summary>Stretches a loaded texture over another object. No template has one at present.</summary>
public sealed class TextureLoaderAnchors : ComponentBase
{
    [Authored] public SceneObject? Target { get; set; }
    [Authored] public int Left { get; set; }
    [Authored] public int Right { get; set; }
    [Authored] public int Bottom { get; set; }
    [Authored] public int Top { get; set; }
    [Authored] public Vector3 LocalPosition { get; set; }

    public void Setup(TextureWidget widget)
    {
        widget.Transform.LocalPosition = LocalPosition;
        // A widget that is used again keeps its one Anchors component.
        var anchors = widget.GetComponent<Anchors>() is Anchors own ? own : widget.SceneObject.AddComponent<Anchors>();
        anchors.Time = AnchorTime.Start;
        anchors.AnchorTo(Target, Left, Bottom, Right, Top);
    }
}
