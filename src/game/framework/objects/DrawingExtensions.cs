namespace Engine.Extensions;

public static class UITextureExtensions
{
    /// <summary>Shows that much of the middle of the texture, in layout units.</summary>
    public static void SetUVRect(this TextureWidget self, Vector2 drawSize)
    {
        if (self.Texture is Texture texture) self.Part = Rect.Around(new(0.5f), drawSize / texture.LayoutSize);
    }
}

/// <summary>Changes a particle system and all that are below it.</summary>
public static partial class ParticleSystemExtensions
{
    public static void ResetParticleShader(this ParticleSystem self) => self.SceneObject.ResetParticleShaders();

    /// <summary>Places the particles among the panels, by the materials that they share where they have some.</summary>
    public static void SetRenderQueue(this ParticleSystem self, int offset)
    {
        foreach (var system in self.GetComponentsInChildren<ParticleSystem>(includeInactive: true))
        {
            if (system.Material is Material material) material.Queue = Material.DefaultQueue + offset;
            else system.QueueBetweenPanels = Material.DefaultQueue + offset;
        }
    }

    public static void SetSortingOrder(this ParticleSystem self, int sortingOrder)
    {
        foreach (var system in self.GetComponentsInChildren<ParticleSystem>(includeInactive: true)) system.SortingOrder = sortingOrder;
    }
}
