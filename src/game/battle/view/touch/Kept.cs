/*
 * Turns a flick into a dodge of the player's character, and adds a gesture's direction and a
 * mark's readiness and scale.
 */
namespace ONYR.UI.Utility.Battle;

public partial class BattleUserGestureInput
{
    public void OnFlick(GestureController gesture)
    {
        if (CanAct && userChara is BattlePlayerController { IsDown: false, PlayerParameter: var parameter })
            userChara.Dodge(MathHelper.RotateAngle(gesture.PanDirection, -Azimuth), parameter.DodgeSpeed, parameter.DodgeFriction);
    }
}

public partial class GestureController
{
    /// <summary>
    /// Measured from where the touch began or last restarted, not from the end of the leash as a
    /// pan is.
    /// </summary>
    public Vector2 PanDirection => Maths.Normalized(TouchScreenPosition - startScreenPos);
}

public partial class TomoeEffectData
{
    public bool IsResourceReady => EffectRootObject.Exists() && Texture.Exists();
    public void SetDefaultEffectScale() => Root.LocalScale = Vector3.One;
    public void SetEffectParentObjectSize(Vector3 size) => SetTomoeEffectScale(size);
}
