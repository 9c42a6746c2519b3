namespace ONYR.Engine;

/// <summary>What a page asks of the game through a link of its own kind: page-message://path?name=value.</summary>
public sealed record WebMessage(string Path, IReadOnlyList<KeyValuePair<string, string>> Arguments);

/// <summary>A server's page inside the window.</summary>
public sealed class WebView : Component
{
    public const string MessageScheme = "page-message";

    private readonly Dictionary<string, string> headers = [];

    public string Url { get; set; } = "";

    /// <summary>Pixels of the screen that stay free below the page.</summary>
    public int BottomInset { get; set; }

    /// <summary>The page that was loaded last.</summary>
    public string Html { get; private set; } = "";
    public bool IsShown { get; private set; }

    /// <summary>Whether the page came, and what was wrong when it did not.</summary>
    public event Action<WebView, bool, string?>? LoadCompleted;
    public event Action<WebView, WebMessage>? MessageReceived;

    /// <summary>Goes out with every page that is loaded from now on.</summary>
    public void SetHeader(string name, string value) => headers[name] = value;

    public void Load() => StartRoutine(LoadPage());

    /// <summary>Appears within the seconds.</summary>
    public void Show(float duration) => IsShown = true;
    public void Hide(float duration) => IsShown = false;

    /// <summary>Takes a link that was touched. True when it was a message to the game.</summary>
    public bool Follow(string link)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out var address) || address.Scheme != MessageScheme) return false;
        var pairs = address.Query.TrimStart('?').Split('&', StringSplitOptions.RemoveEmptyEntries).Select(pair => pair.Split('=', 2));
        MessageReceived?.Invoke(this, new(address.Host, [.. pairs.Select(pair => new KeyValuePair<string, string>(pair[0], pair.Length > 1 ? pair[1] : ""))]));
        return true;
    }

    private IEnumerator LoadPage()
    {
        using var request = new HttpRequest("GET", Url) { TimeoutSeconds = 20 };
        request.Headers.AddRange(headers);
        yield return request.Send();
        var isThere = request.TransportError is null && request.StatusCode == 200;
        Html = isThere ? request.Text : "";
        LoadCompleted?.Invoke(this, isThere, request.TransportError ?? $"Status {request.StatusCode}");
    }
}
