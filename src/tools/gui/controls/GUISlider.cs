/*
 * Places a knob along a rail by the slider's value and notes changes through Use, with Part giving
 * that value back.
 */
namespace Engine.Extensions;

/// <summary>A horizontal slider.</summary>
internal sealed class GUISlider : GUIControl
{
    private Slider slider = null!;
    private Box knob = null!;
    private TouchArea area = null!;

    public float Part => slider.Value;

    public override void SetDepth(int depth) => (Ground.Depth, knob.Depth) = (depth, depth + 1);

    public void Show(Rect rect, float part, in GUIStyle rail, in GUIStyle thumb)
    {
        // Shorter by one thumb, so that the knob stays inside: 160 wide with a thumb of 20 gives
        // 140, and a part of 1 puts its centre at 70, its edge at 80.
        var size = new Vector2(rect.Width - thumb.FixedWidth, Padding);
        Place(Rect.Around(rect.Centre, size));
        (Ground.Colour, knob.Colour, area.Size) = (rail.Background, thumb.Background, rect.Size);
        knob.SetSize(new(thumb.FixedWidth, thumb.FixedHeight));
        slider.SetSilently(part);
        Move(knob.SceneObject, new((slider.Value - 0.5f) * size.X, 0));
    }

    protected override void Build()
    {
        area = Object.AddComponent<TouchArea>();
        knob = Child(Object, "Thumb").AddComponent<Box>();
        slider = Object.AddComponent<Slider>();
        slider.Changed.Add((float _) => Use());
    }
}
