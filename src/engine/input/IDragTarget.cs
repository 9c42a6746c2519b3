namespace ONYR.Engine;

/// <summary>A component that consumes drags on its object. Without one, drags go to the scroll views above.</summary>
public interface IDragTarget
{
    /// <summary>Whether the pages above may be turned, as a touchpad does sideways.</summary>
    bool LetsPagesTurn => true;

    /// <summary>Nobody clicks it, so that its drags begin with the first movement.</summary>
    bool FollowsAtOnce => false;
}
