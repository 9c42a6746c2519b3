namespace ONYR.UI.Common.Interaction;

public enum PinchType { PINCH_IN = 0, PINCH_OUT = 1, STANDBY = 2, NONE = -1 }

/// <summary>What two fingers, or the wheel, do in this frame.</summary>
public readonly record struct PinchStatus(PinchType type, float length);

/// <summary>Scales an object while two fingers move apart up and down, or the wheel turns. At present only a gallery shows it.</summary>
public sealed class PinchObjectCtrl : ComponentBase
{
    private bool isScrollWheel;

    [Authored] public SceneObject? CtrlObj { get; set; }
    [Authored] public float ScalingSpeed { get; set; } = 1;
    [Authored] public float ScrollWheelFactor { get; set; } = 10;
    [Authored] public float ScaleMax { get; set; } = 2;
    [Authored("scaleMin")] public float PinchMinimumScale { get; set; } = 0.1f;

    public PinchStatus GetPinchAction()
    {
        var turn = Input.Wheel * PinchGesture.WheelStep;
        isScrollWheel = turn != 0;
        // For the wheel the names are the other way round. What counts is the sign of the length.
        if (isScrollWheel) return new(turn > 0 ? PinchType.PINCH_IN : PinchType.PINCH_OUT, turn);
        if (Input.Touches.Count != 2) return new(PinchType.NONE, 0);
        var (upper, lower) = (Input.Touches[0], Input.Touches[1]);
        if (upper.Movement.Y == 0 || lower.Movement.Y == 0) return new(PinchType.STANDBY, 0);
        if (lower.Position.Y > upper.Position.Y) (upper, lower) = (lower, upper);
        var apart = upper.Movement.Y - lower.Movement.Y;
        return new(apart > 0 ? PinchType.PINCH_OUT : apart < 0 ? PinchType.PINCH_IN : PinchType.STANDBY, apart);
    }

    protected override void Frame()
    {
        var action = GetPinchAction();
        if (action.type is PinchType.STANDBY or PinchType.NONE || !CtrlObj.Exists()) return;
        var step = ScalingSpeed * action.length * Clock.Delta * (isScrollWheel ? ScrollWheelFactor : 1);
        CtrlObj.Transform.LocalScale = new(Math.Clamp(CtrlObj.Transform.LocalScale.X + step, PinchMinimumScale, ScaleMax));
    }
}
