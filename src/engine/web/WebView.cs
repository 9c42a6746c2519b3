namespace ONYR.Engine;

/// <summary>What a page asks of the game through a link of its own kind: page-message://path?name=value.</summary>
public sealed record WebMessage(string Text, string Path, IReadOnlyList<KeyValuePair<string, string>> Arguments);

/// <summary>
/// Shows a server's page inside the game: its texts, links and pictures, each made from a template. Links to the same server open here,
/// others in the system's browser.
/// </summary>
public sealed class WebView : Component
{
    public const string MessageScheme = "page-message";

    /// <summary>The look of blocks with a class, or else with a tag.</summary>
    public sealed class Look
    {
        [Authored] public string Name { get; set; } = "";
        [Authored] public SceneObject Template { get; set; } = null!;
    }

    /// <summary>The built-in folder with the pictures that pages may show.</summary>
    private const string PictureFolder = "WebView/";

    private readonly Dictionary<string, string> headers = [];
    private Routine? loading;

    [Authored] public Look[] Looks { get; set; } = [];

    /// <summary>Stacks the blocks.</summary>
    [Authored] public Arranger? Content { get; set; }

    /// <summary>Layout units between the page and the edges of the screen.</summary>
    [Authored] public Border Insets { get; set { field = value; Place(); } }

    public string Url { get; set; } = "";

    /// <summary>For a page to come whole.</summary>
    public float TimeoutSeconds { get; set; } = 20;

    /// <summary>The page that was loaded last.</summary>
    public string Html { get; private set; } = "";
    public bool IsShown { get; private set; }

    public bool HasScrollBar { set => GetComponent<ScrollView>()?.VerticalBar?.SceneObject.SetActive(value); }

    public string? UserAgent { get; set; }

    public event Action<WebView, string>? LoadBegun;

    /// <summary>Whether the page came, and what was wrong when it did not.</summary>
    public event Action<WebView, bool, string?>? LoadCompleted;
    public event Action<WebView, WebMessage>? MessageReceived;

    /// <summary>Goes out with every page that is loaded from now on, always to the server of <see cref="Url"/>.</summary>
    public void SetHeader(string name, string value) => headers[name] = value;
    public void ClearHeaders() => headers.Clear();

    /// <summary>Fetches the page; the routine ends when that has succeeded or failed.</summary>
    public Routine Load()
    {
        Stop();
        return loading = StartRoutine(LoadPage());
    }

    /// <summary>Shows a page that was fetched elsewhere. Its links start from the address.</summary>
    public void Load(string html, string url)
    {
        Stop();
        (Html, Url) = (html, url);
        Fill(WebPage.Read(html));
    }

    public void Stop() => loading?.Stop();

    /// <summary>Appears within the seconds.</summary>
    public void Show(float duration) => Fade(true, duration);
    public void Hide(float duration) => Fade(false, duration);

    /// <summary>Takes a link that was touched. True when it was a message to the game.</summary>
    public bool Follow(string link)
    {
        if (!Uri.TryCreate(Url, UriKind.Absolute, out var here) ? !Uri.TryCreate(link, UriKind.Absolute, out var target) : !Uri.TryCreate(here, link, out target)) return false;
        if (target.Scheme == MessageScheme)
        {
            var pairs = target.Query.TrimStart('?').Split('&', StringSplitOptions.RemoveEmptyEntries).Select(pair => pair.Split('=', 2));
            MessageReceived?.Invoke(this, new(link, target.Host, [.. pairs.Select(pair => new KeyValuePair<string, string>(pair[0], pair.Length > 1 ? pair[1] : ""))]));
            return true;
        }
        if (here is not null && target.GetLeftPart(UriPartial.Authority) == here.GetLeftPart(UriPartial.Authority))
        {
            Url = target.AbsoluteUri;
            Load();
        }
        else Machine.Current.Open(target.AbsoluteUri);
        return false;
    }

    protected internal override void Created()
    {
        Place();
        Fade(false, 0);
    }

    private IEnumerator LoadPage()
    {
        using var request = new HttpRequest("GET", Url) { TimeoutSeconds = TimeoutSeconds };
        request.Headers.AddRange(headers);
        if (UserAgent is not null) request.Headers.Add(new("User-Agent", UserAgent));
        LoadBegun?.Invoke(this, Url);
        yield return request.Send();
        var isThere = request.TransportError is null && request.StatusCode == 200;
        Html = isThere ? request.Text : "";
        if (isThere) Fill(WebPage.Read(Html));
        LoadCompleted?.Invoke(this, isThere, isThere ? null : request.TransportError ?? $"Status {request.StatusCode}");
    }

    private void Fill(WebPage page)
    {
        if (!Content.Exists()) return;
        Content.SceneObject.SetActive(true);
        foreach (var before in Content.SceneObject.Children.ToArray()) before.DestroyNow();
        if (page.Background is { } background) Add(new("img", null, "", Picture: background));
        foreach (var block in page.Blocks) Add(block);
        Content.LayOut();
        GetComponent<ScrollView>()?.ResetPosition();
    }

    private void Add(WebBlock block)
    {
        if ((LookOf(block.Class) ?? LookOf(block.Tag) ?? LookOf("p")) is not { } look) return;
        var made = look.Template.Instantiate(Content!.SceneObject);
        made.Layer = SceneObject.Layer;
        made.SetActive(true);
        if (block.Text.Length > 0 && made.GetComponentInChildren<Label>() is { } label) label.Text = block.Text;
        if (block.Picture is not null && made.GetComponentInChildren<TextureWidget>() is { } picture)
        {
            picture.Texture = PictureOf(block.Picture);
            picture.Height = picture.NaturalSize.X > 0 ? (int)(picture.Width * picture.NaturalSize.Y / picture.NaturalSize.X) : 0;
        }
        if (block.Link is null && !block.Text.Contains("[url=", StringComparison.Ordinal)) return;
        if (made.GetComponent<TouchArea>() is null) made.AddComponent<TouchArea>();
        (made.GetComponent<WebLink>() ?? made.AddComponent<WebLink>()).Point(this, block.Link);
    }

    private Look? LookOf(string? name) => Array.Find(Looks, look => look.Name == name);

    /// <summary>By the file's name alone.</summary>
    private static Texture? PictureOf(string? file) =>
        file is null ? null : BuiltIn.Load<Texture>(PictureFolder + System.IO.Path.GetFileNameWithoutExtension(file));

    private void Place()
    {
        if (!IsCreated || GetComponent<Panel>() is not { } panel) return;
        var (width, height) = (GameScreen.LayoutWidth, GameScreen.LayoutHeight);
        panel.ClipSize = new(width - Insets.Left - Insets.Right, height - Insets.Bottom - Insets.Top);
        panel.ClipCentre = new((Insets.Left - Insets.Right) / 2f, (Insets.Bottom - Insets.Top) / 2f);
    }

    private void Fade(bool isShown, float duration)
    {
        IsShown = isShown;
        if (GetComponent<Panel>() is null) return;
        var tween = Tween<float>.Begin<TweenAlpha>(SceneObject, duration, isShown ? 1 : 0);
        tween.IgnoresTimeScale = true;
        tween.Finished.Set(() =>
        {
            if (!IsShown && Content.Exists()) Content.SceneObject.SetActive(false);
        });
    }
}
