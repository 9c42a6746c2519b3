namespace ONYR.Engine;

/// <summary>A component that consumes drags on its object. Without one, drags go to the scroll views above.</summary>
public interface IDragTarget;
