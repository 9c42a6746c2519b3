namespace ONYR.Battle.Field;

/// <summary>Stands beside an animator of a gimmick and does what its clips call for.</summary>
public sealed partial class GimmickAnimationEvent : Component
{
    [Authored] public ParticleSystem[] Particles { get; set; } = [];

    /// <summary>Else the one beside it.</summary>
    [Authored, AllowNull] public Animator Animator { get => field.Exists() ? field : field = GetComponent<Animator>()!; set; }
    public Action? OnDropItem { get; set; }
    public Action<Animator>? OnAnimationEnd { get; set; }

    [Callable] public void DropItem() => OnDropItem?.Invoke();
    [Callable] public void AnimationEnd() => OnAnimationEnd?.Invoke(Animator);
    [Callable] public void PlaySound(string name) => FightSounds.Play(name);

    [Callable]
    public void PlayParticle(int index)
    {
        Particles[index].SceneObject.SetActive(true);
        Particles[index].Play();
    }

    /// <summary>Plays those of a list such as "0, 2", up to the first entry that names none.</summary>
    [Callable]
    public void PlayParticles(string command)
    {
        foreach (var entry in command.Split(','))
        {
            if (!int.TryParse(entry, out var index) || index < 0 || index >= Particles.Length) return;
            Particles[index].Play();
        }
    }

    /// <summary>The particles vanish at once.</summary>
    [Callable] public void StopParticle(int index) => Particles[index].SceneObject.SetActive(false);

    /// <summary>Silences the particles that would start by themselves; those that the gimmick has started already play on.</summary>
    protected override void Created()
    {
        foreach (var particle in Particles.Where(particle => particle.PlaysWhenEnabled))
        {
            particle.PlaysWhenEnabled = false;
            if (particle.SceneObject.ActiveInHierarchy) particle.Stop();
        }
    }
}
