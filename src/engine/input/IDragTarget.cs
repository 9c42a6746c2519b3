namespace ONYR.Engine;

/// <summary>A component that uses up the drags on its object. What has none passes them to the scroll views above it.</summary>
public interface IDragTarget;
