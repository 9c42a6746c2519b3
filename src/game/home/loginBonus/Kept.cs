/*
 * Starts the cut-in and the frame's glow without waiting for either.
 */
namespace ONYR.UI.Scenes.Myroom.LoginBonus;

public partial class LoginBonusAnimation
{
    public void CutInPlayAsync() => StartRoutine(CutInPlay());
    public void FramePlayAsync() => StartRoutine(FramePlay());
}
