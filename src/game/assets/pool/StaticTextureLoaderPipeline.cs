namespace ONYR.Common.Utility;

/// <summary>Loads one picture at a time, for all who ask for it while it is on its way.</summary>
public sealed class StaticTextureLoaderPipeline
{
    public const int INVALID_REQUEDT_ID = -1;

    /// <summary>A request's id is its place here, from 1.</summary>
    private readonly List<TextureLoadRequestParameter> requests = [];

    /// <summary>Nobody reads it at present.</summary>
    public int PipelineId { get; private set; }
    public bool IsActivePipeline { get; private set; }

    /// <summary>Empty while it is idle.</summary>
    public string ProcessingTextureName { get; private set; } = "";

    /// <summary>Called when it is free again, however its load has ended.</summary>
    public Action? OnCompleteProcess { get; private set; }

    public void Setup(int id, Action? onCompleteProcess) => (PipelineId, OnCompleteProcess) = (id, onCompleteProcess);

    /// <summary>Starts the load, or joins the one under way. A busy pipeline takes no request for another picture.</summary>
    public IEnumerator RequestLoadAsync(TextureLoadRequestParameter request)
    {
        if (IsActivePipeline && request.loadTextureName != ProcessingTextureName) yield break;
        request.ShowWaiting();
        requests.Add(request);
        if (IsActivePipeline) yield break;

        (IsActivePipeline, ProcessingTextureName) = (true, request.loadTextureName);
        Texture? texture = null;
        try { yield return AssetLoader.Instance.LoadAsync<Texture>(request.loadTextureName, loaded => texture = loaded); }
        finally { Deliver(texture); }
    }

    public void CancelRequest(int requestId) => requests.ElementAtOrDefault(requestId - 1)?.Cancel();

    public int GetLoadingRequestId(TextureLoader? textureLoader) =>
        requests.FindIndex(request => request.IsLive && request.destinationTextureLoader == textureLoader) is >= 0 and var index
            ? index + 1
            : INVALID_REQUEDT_ID;

    public void Release()
    {
        DeActivate();
        OnCompleteProcess = null;
    }

    private void DeActivate()
    {
        (IsActivePipeline, ProcessingTextureName) = (false, "");
        requests.Clear();
    }

    /// <summary>The pipeline is free before anybody is answered, since an answer may bring a new request.</summary>
    private void Deliver(Texture? texture)
    {
        var waiting = requests.FindAll(request => request.IsLive);
        DeActivate();
        if (waiting.Count == 0) ComponentBase.DestroyImmediateObject(texture);
        foreach (var request in waiting.Where(request => request.IsLive))
        {
            if (texture.Exists()) request.destinationTextureLoader!.SetTexture(texture);
            else request.destinationTextureLoader!.ShowNone();
            request.onLoadComplete?.Invoke(request.loadTextureName, texture);
        }
        OnCompleteProcess?.Invoke();
    }
}
