/*
 * Starts the entrance with touches kept away; PlayIdleAnimation lets them in again.
 */
namespace ONYR.Presentation;

public partial class SpectacleController
{
    public void PlayEnterAnimation()
    {
        ChangeActiveTapArea(false);
        Animator.SetTrigger(Phases.enter.parameterName);
    }
}
