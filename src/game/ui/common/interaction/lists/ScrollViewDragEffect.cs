/*
 * Started gives the scroll view on the object the momentum and friction set for its type, and
 * hooks OnMomentumMove to it. Frame records the touch, and the hook turns the last movement into
 * an extra push each time the momentum moves the list.
 */
using ONYR.UI.Common.Parameters;

namespace ONYR.UI.Common;

/// <summary>Lets the list on its object run on after a flick as all lists of its kind do: far, and further after a hard one.</summary>
public sealed class ScrollViewDragEffect : ComponentBase
{
    private ScrollViewDragEffectParameter.ParameterSetting setting = new();
    private ScrollView? scrollView;
    private Vector2 preTouchPosition, currentTouchPosition;

    [Authored] public ScrollViewDragEffectParameter.SCROLL_VIEW_TYPE ScrollViewType { get; set; }

    protected override void Started()
    {
        // A type without a parameter keeps the default setting.
        setting = CommonUIConst.LoadParameter<ScrollViewDragEffectParameter>().GetParameter(ScrollViewType) ?? setting;
        scrollView = GetComponent<ScrollView>();
        if (!scrollView.Exists()) return;
        scrollView.Effect = DragEffect.Momentum;
        (scrollView.MomentumAmount, scrollView.Dampening) = (setting.MomentumAmount, setting.FlickFriction);
        scrollView.MomentumMoved.Add(OnMomentumMove);
    }

    /// <summary>Keeps the last movement of the finger.</summary>
    protected override void Frame()
    {
        // The positions must outlast the touch, because OnMomentumMove still reads them once the
        // finger has left.
        if (Input.Touches.Count == 0) return;
        var touch = Input.Touches[0];
        if (touch.IsOver) currentTouchPosition = touch.Position;
        else preTouchPosition = touch.Position;
    }

    private void OnMomentumMove()
    {
        if (!Enabled || !scrollView.Exists() || scrollView.IsSpringing) return;
        var isVertical = scrollView.MovesVertically;
        var (flick, position, room) =
            (currentTouchPosition - preTouchPosition, scrollView.Position, scrollView.ContentBounds.Size - scrollView.Panel.View.Size);
        var (by, from) = isVertical ? (flick.Y, position.Y) : (flick.X, position.X);
        // Position is a share of the way through the list, so the target is held between 0 and 1.
        var target = Maths.Clamp01(from + by * ScrollViewDragEffectParameter.VECTOR_CORRECTION_VALUE);
        // Starts from zero at each call, so no smoothing speed carries over from the last one.
        var speed = 0f;
        var step = Maths.SmoothDamp(from, target, ref speed, setting.SmoothTime, setting.MaxSpeed, Clock.Delta) - from;
        // Turns the share back into a distance: a step of 0.01 with 500 of room moves by 5, with
        // the sign reversed sideways.
        scrollView.Move(isVertical ? new(0, step * room.Y) : new(-step * room.X, 0));
    }
}
