/*
 * Keeps a pool of particle bursts for each kind of drop. Setup loads the templates one after
 * another and fills the pools; the public Play methods pick a kind and pass it to Play, which
 * takes a free burst or makes another. Whether a burst is active is the only mark of its use, so
 * Burst must hide it at the end to give it back.
 */
using Cues = ONYR.Config.SoundResourceSetting.SE.InGame;
using Names = ONYR.Config.ResourceSetting.Template.Ingame.DropItem;

namespace ONYR.UI.Utility.Battle;

/// <summary>Plays a burst of sparks and a sound where the player picks up a drop.</summary>
public sealed class DropItemUIManager : SingletonComponentBase<DropItemUIManager>
{
    /// <summary>The bursts of each kind that are made beforehand; more are made when all are in use.</summary>
    private const int PoolSize = 10;

    /// <summary>One kind of drop, with the bursts that were made for it. One that is hidden is free.</summary>
    private sealed record Kind(string AssetName, string Sound)
    {
        /// <summary>
        /// Null until Setup has loaded it; until then a pick-up of this kind is heard but not seen.
        /// </summary>
        public ParticleSystem? Template { get; set; }
        public List<ParticleSystem> Bursts { get; } = [];
    }

    /// <summary>Turns a burst's forward axis up.</summary>
    private static readonly Quaternion particleEffectQuaternion = Maths.Euler(-90, 0, 0);

    private readonly Kind money = new(Names.GetDropMoneyParticleObjectName(), Cues.DropMoney());
    private readonly Kind product = new(Names.GetDropProductNormalParticleObjectName(), Cues.DropProduct());
    /// <summary>
    /// Shares its sound with the normal product; only the particles differ.
    /// </summary>
    private readonly Kind rareProduct = new(Names.GetDropProductRareParticleObjectName(), Cues.DropProduct());
    private readonly Kind recovery = new(Names.GetDropHpRecoveryParticleObjectName(), Cues.DropHPRecoveryItem());
    private readonly Kind soul = new(Names.GetDropSoulParticleObjectName(), Cues.DropSoul());

    public IEnumerator Setup()
    {
        foreach (var kind in new[] { money, product, rareProduct, recovery, soul })
        {
            // Filling up to PoolSize counts the bursts that are there, so a second run adds none
            // to a full pool. A template that didn't load leaves its pool empty and the next kind
            // still gets its turn.
            yield return AssetLoader.Instance.LoadAsync<ParticleSystem>(kind.AssetName, template => kind.Template = template);
            while (kind.Template.Exists() && kind.Bursts.Count < PoolSize) AddBurst(kind, kind.Template);
        }
    }

    public void PlayDropMoneyUI(Vector3 position) => Play(money, position);

    public void PlayDropProductUI(Vector3 position) => Play(product, position);

    public void PlayDropRareProductUI(Vector3 position) => Play(rareProduct, position);

    public void PlayDropHPRecoveryItemUI(Vector3 position) => Play(recovery, position);

    public void PlayDropSoulItemUI(Vector3 position) => Play(soul, position);

    private ParticleSystem AddBurst(Kind kind, ParticleSystem template)
    {
        var burst = Util.Instantiate(template, SceneObject);
        // Hidden from the start, because Play takes an active burst for one in use.
        burst.SetShown(false);
        kind.Bursts.Add(burst);
        return burst;
    }

    private void Play(Kind kind, Vector3 position)
    {
        OnyrSound.Instance.PlaySE(kind.Sound);
        if (!kind.Template.Exists()) return;
        // Asks for the burst's own flag, so that a hidden parent doesn't make a playing burst look
        // free.
        var free = kind.Bursts.Find(burst => !burst.SceneObject.ActiveSelf);
        StartRoutine(Burst(free.Exists() ? free : AddBurst(kind, kind.Template), position));
    }

    private static IEnumerator Burst(ParticleSystem burst, Vector3 position)
    {
        (burst.Transform.Position, burst.Transform.LocalRotation) = (position, particleEffectQuaternion);
        burst.SetShown(true);
        // Hiding the burst frees it for the next pick-up, so this waits for the duration and
        // Life.Y together: 1 and 0.5 make 1.5 seconds.
        yield return Wait.Seconds(burst.Duration + burst.Life.Y);
        burst.SetShown(false);
    }
}
