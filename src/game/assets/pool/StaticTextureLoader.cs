namespace ONYR.Common.Utility;

/// <summary>
/// Loads the pictures of lists: 40 at once, in the order in which they were asked for, each once for all who want it.
/// A texture loader waits for one picture at a time, the one asked for last.
/// </summary>
public sealed class StaticTextureLoader : SingletonComponentBase<StaticTextureLoader>
{
    public const int LOADER_PIPELINE_AMOUNT = 40;

    private readonly List<StaticTextureLoaderPipeline> pipelineList = [];

    /// <summary>Those that wait for a free pipeline, the oldest first.</summary>
    private readonly List<TextureLoadRequestParameter> overFlowList = [];

    public StaticTextureLoader()
    {
        for (var id = 0; id < LOADER_PIPELINE_AMOUNT; id++)
        {
            pipelineList.Add(new());
            pipelineList[id].Setup(id, OnPipelineProcessComplete);
        }
    }

    /// <summary>The callback gets none when the picture can't be had.</summary>
    public void LoadTexture(string textureName, TextureLoader textureLoader, Action<string, Texture?>? onComplete = null)
    {
        if (GetPipelineFromReferDestination(textureLoader).Pipeline?.ProcessingTextureName == textureName) return;
        if (overFlowList.Exists(known => known.destinationTextureLoader == textureLoader && known.loadTextureName == textureName)) return;
        LoadCancel(textureLoader);
        Place(new() { loadTextureName = textureName, destinationTextureLoader = textureLoader, onLoadComplete = onComplete });
    }

    public void LoadCancel(TextureLoader? textureLoader)
    {
        var (pipeline, requestId) = GetPipelineFromReferDestination(textureLoader);
        pipeline?.CancelRequest(requestId);
        overFlowList.RemoveAll(request => !request.IsLive || request.destinationTextureLoader == textureLoader);
    }

    /// <summary>The one that loads the picture already, else an idle one; none while all are busy.</summary>
    public StaticTextureLoaderPipeline? GetProcessPipeline(string textureName) =>
        pipelineList.Find(pipeline => pipeline.IsActivePipeline && pipeline.ProcessingTextureName == textureName)
        ?? pipelineList.FindLast(pipeline => !pipeline.IsActivePipeline);

    /// <summary>Where a texture loader waits for its picture.</summary>
    public (StaticTextureLoaderPipeline? Pipeline, int RequestId) GetPipelineFromReferDestination(TextureLoader? textureLoader)
    {
        foreach (var pipeline in pipelineList)
            if (pipeline.IsActivePipeline && pipeline.GetLoadingRequestId(textureLoader) is > 0 and var id) return (pipeline, id);
        return (null, StaticTextureLoaderPipeline.INVALID_REQUEDT_ID);
    }

    private void Place(TextureLoadRequestParameter request)
    {
        request.ShowWaiting();
        if (GetProcessPipeline(request.loadTextureName) is { } pipeline) StartRoutine(pipeline.RequestLoadAsync(request));
        else overFlowList.Add(request);
    }

    /// <summary>The oldest request gets the free pipeline, and those for the same picture join it.</summary>
    private void OnPipelineProcessComplete()
    {
        overFlowList.RemoveAll(request => !request.IsLive);
        while (IsActiveAndEnabled && overFlowList.FindIndex(HasPipeline) is >= 0 and var index)
        {
            var next = overFlowList[index];
            overFlowList.RemoveAt(index);
            Place(next);
        }
    }

    private bool HasPipeline(TextureLoadRequestParameter request) => GetProcessPipeline(request.loadTextureName) is not null;

    protected override void Destroyed()
    {
        overFlowList.Clear();
        foreach (var pipeline in pipelineList) pipeline.Release();
        base.Destroyed();
    }
}
