/*
 * Reads the touches once a frame, follows one finger by its id and steps through three states:
 * RELEASE to TOUCH plays the burst, TOUCH to SWIPE starts the trail, and SWIPE moves the trail
 * along. When the followed finger lifts, the trail stops and no other finger is followed until the
 * screen is free of touches.
 */
namespace ONYR.Presentation;

/// <summary>Answers touches in menus: a burst where a finger comes down, and a trail behind it while it moves.</summary>
public sealed partial class OutgameTapEffectManager : ComponentBase
{
    public enum TapState { TOUCH, SWIPE, RELEASE }

    private const int INITIALIZE_FINGER_ID = -1;

    private TapState tapState = TapState.RELEASE;
    private int fingerId = INITIALIZE_FINGER_ID;

    /// <summary>The finger is gone while others still lie there: none of them begins anything.</summary>
    private bool isWaitAllRelease;

    [Authored] public Camera MainCamera { get; set; } = null!;
    [Authored] public ParticleSystem TapParticle { get; set; } = null!;
    [Authored] public ParticleSystem SwipeParticle { get; set; } = null!;

    protected override void Frame() => ObserveTriggerTerminal();

    private void ObserveTriggerTerminal()
    {
        var touches = Input.Touches;
        if (!isWaitAllRelease && touches.Count > 0 && fingerId == INITIALIZE_FINGER_ID) fingerId = touches[0].Id;
        var isHeld = false;
        for (var i = 0; i < touches.Count; i++) isHeld |= touches[i].Id == fingerId;
        if (!isHeld)
        {
            if (tapState != TapState.RELEASE)
            {
                StopSwipeParticle();
                isWaitAllRelease = true;
            }
            // The lifted finger's id is kept until no touch is left; only then are both fields
            // reset, and the next touch can be taken up.
            if (touches.Count == 0) (fingerId, isWaitAllRelease) = (INITIALIZE_FINGER_ID, false);
        }
        else if (!isWaitAllRelease)
        {
            var point = MainCamera.ScreenToWorld(new(touches[0].Position, 0));
            // Depth is set to 0 so that the effects lie in one plane wherever the camera stands.
            UpdateParticleState(point with { Z = 0 });
        }
    }

    private void UpdateParticleState(Vector3 point)
    {
        switch (tapState)
        {
            case TapState.RELEASE:
                tapState = TapState.TOUCH;
                Play(TapParticle, point);
                break;
            case TapState.TOUCH:
                // Reached on the second frame of a hold, even if the finger has not moved.
                tapState = TapState.SWIPE;
                Play(SwipeParticle, point);
                break;
            default: SwipeParticle.Transform.Position = point; break;
        }
    }

    private static void Play(ParticleSystem particles, Vector3 point)
    {
        particles.SceneObject.SetActive(true);
        particles.Transform.Position = point;
        particles.Play();
    }

    private void StopSwipeParticle()
    {
        tapState = TapState.RELEASE;
        SwipeParticle.SceneObject.SetActive(false);
        SwipeParticle.Stop();
    }
}
