namespace ONYR.Battle.Stage;

/// <summary>How far a resource has come. Only a ready one can be used, and a failed one is not waited for.</summary>
public enum LoadProgress { LOADING, LOADED, READY, FAILED }

/// <summary>A resource that the stage has asked for. An enemy's holds no object: the character generator keeps that.</summary>
public sealed class ResourceInformation
{
    public EngineObject? resource;
    public LoadProgress loadProgress;
}
