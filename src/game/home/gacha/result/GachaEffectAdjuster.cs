/*
 * Finds a node by name below an effect and sets the render queue and sorting order of its
 * particles. Without the node or its ParticleSystem nothing is changed.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Places an effect's particles among the panels of the result.</summary>
public sealed class GachaEffectAdjuster : ComponentBase
{
    public void SetParticleRenderQueueParameter(
        SceneObject effectObject, string nodeName, int renderOffset, int sortingOrder = GachaConst.RESULT_PARTICLE_SORTING_ORDER)
    {
        if (effectObject.FindDeep(nodeName) is not SceneObject node || node.GetComponent<ParticleSystem>() is not ParticleSystem particles)
            return;
        particles.SetRenderQueue(renderOffset);
        particles.SetSortingOrder(sortingOrder);
    }
}
