/*
 * Shows, fades and mirrors one object of an effect, mostly through the particle systems below it.
 * The systems, the parent and the root's local pose are read once, at construction, so an instance
 * must be made before anything moves the object. Play undoes what StopEmission and Fade did, so
 * the same object can be shown again.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>One of the things that an effect shows, as it was made from its template.</summary>
public sealed partial class EffectObject(SceneObject made, SceneObject root, SceneObject? reverseRoot)
{
    private readonly SceneObject? usualParent = made.Parent;
    private readonly Vector3 positionBuffer = root.Transform.LocalPosition;
    private readonly Vector3 angleBuffer = root.Transform.LocalEuler;
    private readonly Vector3 scaleBuffer = root.Transform.LocalScale;

    public SceneObject effectObj => made;
    public SceneObject? reverseRootObject => reverseRoot;
    public List<ParticleSystem> ParticleSystems { get; } = made.GetComponentsInChildren<ParticleSystem>(includeInactive: true);

    public BattleEffectController.EffectType effectType =>
        ParticleSystems.Count > 0 ? BattleEffectController.EffectType.Particle : BattleEffectController.EffectType.None;

    public void Play()
    {
        made.SetActive(true);
        foreach (var particles in ParticleSystems)
        {
            particles.IsEmitting = true;
            particles.Clear();
            // The list already holds the systems of the children, so each is started on its own.
            particles.Play(withChildren: false);
        }
    }

    public void Hide() => made.SetActive(false);

    public void StopEmission()
    {
        foreach (var particles in ParticleSystems) particles.IsEmitting = false;
    }

    /// <summary>Takes a share of 1 off the alpha of all that flies. False when nothing can be seen any more.</summary>
    public bool Fade(float share)
    {
        var isSeen = false;
        foreach (var particles in ParticleSystems)
            foreach (ref var particle in particles.Particles)
            {
                if (particle.Alpha == 0) continue;
                // A share of 0.25 turns an alpha of 200 into 136; the floor at 0 keeps the cast
                // from wrapping round.
                particle.Alpha = (byte)(Math.Max(particle.Alpha / 255f - share, 0) * 255);
                // Set even when this call takes the last alpha away, so false comes one call
                // later.
                isSeen = true;
            }
        return isSeen;
    }

    public void Mirror(bool isMirrored, bool flipX, bool flipY)
    {
        if (reverseRoot.Exists()) made.SetParent(isMirrored ? reverseRoot : usualParent, keepWorld: false);
        else if (effectType == BattleEffectController.EffectType.Particle)
        {
            var (aboutX, aboutY) = (isMirrored && flipX ? -1 : 1, isMirrored && flipY ? -1 : 1);
            // Starts from the stored pose, so repeated calls don't add up: with flipX alone, (2,
            // 1, 3) becomes (2, 1, -3).
            root.Transform.LocalPosition = positionBuffer * new Vector3(aboutY, 1, aboutX);
            root.Transform.LocalEuler = angleBuffer * new Vector3(aboutX, aboutY, 1);
            root.Transform.LocalScale = scaleBuffer;
        }
    }
}
