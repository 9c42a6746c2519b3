namespace ONYR.UI.Utility.Battle.Indicator;

/// <summary>Tints the sparks of an indicator and sorts them between the HUD's panels.</summary>
public sealed class IndicatorParticleController : ComponentBase
{
    [Authored] private ParticleSystem[] ParticleSystems { get; set; } = [];

    public void SetParticleColor(Colour color)
    {
        foreach (var system in ParticleSystems) system.StartColour = color;
    }

    public void SetParticleRenderQueue(int queue)
    {
        foreach (var system in GetComponentsInChildren<ParticleSystem>(includeInactive: true)) system.QueueBetweenPanels = queue;
    }
}
