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

    /// <summary>Seconds for a page to come whole.</summary>
    public const float UsualTimeout = 20;

    /// <summary>The look of blocks with a class, or else with a tag.</summary>
    public sealed class Look
    {
        [Authored] public string Name { get; set; } = "";
        [Authored] public SceneObject Template { get; set; } = null!;
    }

    /// <summary>The built-in folder with the pictures that pages may show.</summary>
    private const string PictureFolder = "WebView/";

    private const int MostRedirects = 5;

    /// <summary>Each word of a page may become an object. A server's own terms may be as long as a short book.</summary>
    private const int MostBytes = 1 << 17;

    /// <summary>Seconds that each page stays, however soon it wants to come anew.</summary>
    private const int LeastStay = 60;

    /// <summary>Seconds before the spinner shows.</summary>
    private const double Patience = 0.3;

    private sealed record Header(string Server, string Name, string Value);

    private readonly List<Header> headers = [];
    private readonly WebCookies cookies = new();
    private readonly List<Texture> pictures = [];
    private Routine? loading;
    private double loadingSince, renewsAt = double.PositiveInfinity;

    [Authored] public Look[] Looks { get; set; } = [];

    /// <summary>Stacks the blocks.</summary>
    [Authored] public Arranger? Content { get; set; }

    /// <summary>Turns while a page is long on its way.</summary>
    [Authored] public SceneObject? Spinner { get; set; }

    /// <summary>Layout units between the page and the edges of the screen.</summary>
    [Authored] public Border Insets { get; set { field = value; Place(); } }

    public string Url { get; set; } = "";

    /// <summary>The page that was loaded last.</summary>
    public string Html { get; private set; } = "";
    public bool IsShown { get; private set; }

    public bool HasScrollBar { set => GetComponent<ScrollView>()?.VerticalBar?.SceneObject.SetActive(value); }

    /// <summary>The back key closes the view.</summary>
    public bool HasBackKey { get; set; }

    public string? UserAgent { get; set; }

    /// <summary>Hands over pictures that only the game has, by their names, as soon as they are there. The view frees them.</summary>
    public Action<string, Action<Texture>>? PictureSource { get; set; }

    public event Action<WebView, string>? LoadBegun;

    /// <summary>Whether the page came, and what was wrong when it did not.</summary>
    public event Action<WebView, bool, string?>? LoadCompleted;
    public event Action<WebView, WebMessage>? MessageReceived;

    /// <summary>A key went down while the page was on show.</summary>
    public event Action<WebView, Key>? KeyPressed;

    /// <summary>The result of a script.</summary>
    public event Action<WebView, string>? ScriptEnded;

    /// <summary>Asked before the view closes itself; false keeps it open.</summary>
    public Func<WebView, bool>? MayClose { get; set; }

    /// <summary>Answers with the page's insets in place of <see cref="Insets"/>, whenever the page is placed.</summary>
    public Func<WebView, Border>? InsetsSource { get; set; }

    /// <summary>Goes out with every page of that server from now on, and to nobody else.</summary>
    public void SetHeader(string server, string name, string value)
    {
        var owner = ServerOf(server);
        headers.RemoveAll(header => header.Server == owner && header.Name == name);
        headers.Add(new(owner, name, value));
    }

    /// <summary>Pages run no scripts here, so that the result is always empty. It comes at once.</summary>
    public void Run(string script) => ScriptEnded?.Invoke(this, "");

    public void Close()
    {
        if (MayClose?.Invoke(this) != false) SceneObject.Destroy();
    }

    /// <summary>Forgets the page, the headers and the cookies.</summary>
    public void Clear()
    {
        Stop();
        headers.Clear();
        cookies.Clear();
        Html = "";
        Empty();
    }

    /// <summary>Fetches the page; the routine ends when that has succeeded or failed.</summary>
    public Routine Load(float timeoutSeconds = UsualTimeout)
    {
        Stop();
        return Begin(timeoutSeconds, isRenewal: false);
    }

    /// <summary>Shows a page that was fetched elsewhere. Its links start from the address.</summary>
    public void Load(string html, string url)
    {
        Stop();
        (Html, Url) = (html, url);
        Fill(WebPage.Read(html));
    }

    public void Stop()
    {
        loading?.Stop();
        renewsAt = double.PositiveInfinity;
    }

    /// <summary>Appears within the seconds.</summary>
    public void Show(float duration) => Fade(true, duration);
    public void Hide(float duration) => Fade(false, duration);

    /// <summary>Takes a link that was touched.</summary>
    public void Follow(string link)
    {
        if (!Uri.TryCreate(Url, UriKind.Absolute, out var here) ? !Uri.TryCreate(link, UriKind.Absolute, out var target)
            : !Uri.TryCreate(here, link, out target)) return;
        if (target.Scheme == MessageScheme)
        {
            var pairs = target.Query.TrimStart('?').Split('&', StringSplitOptions.RemoveEmptyEntries).Select(pair => pair.Split('=', 2));
            MessageReceived?.Invoke(this, new(link, target.Authority + target.AbsolutePath.TrimEnd('/'),
                [.. pairs.Select(pair => new KeyValuePair<string, string>(pair[0], pair.Length > 1 ? pair[1] : ""))]));
        }
        else if (here is not null && ServerOf(target.AbsoluteUri) == ServerOf(Url))
        {
            Url = target.AbsoluteUri;
            Load();
        }
        else Machine.Current.Open(target.AbsoluteUri);
    }

    protected internal override void Created()
    {
        Place();
        Fade(false, 0);
    }

    protected internal override void Destroyed() => FreePictures();

    protected internal override void Frame()
    {
        if (Spinner.Exists() && Spinner.ActiveSelf != IsSlow) Spinner.SetActive(IsSlow);
        if (!IsShown) return;
        if (Clock.UnscaledTime >= renewsAt)
        {
            renewsAt = Clock.UnscaledTime + LeastStay;
            Begin(UsualTimeout, isRenewal: true);
        }
        for (var i = 0; i < Input.Pressed.Count; i++) KeyPressed?.Invoke(this, Input.Pressed[i]);
        if (HasBackKey && Input.WasPressed(Key.Escape)) Close();
    }

    private bool IsSlow => IsShown && loading is { IsRunning: true } && Clock.UnscaledTime - loadingSince > Patience;

    private static string ServerOf(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) ? address.GetLeftPart(UriPartial.Authority) : "";

    private Routine Begin(float timeoutSeconds, bool isRenewal)
    {
        loadingSince = Clock.UnscaledTime;
        return loading = StartRoutine(LoadPage(timeoutSeconds, isRenewal));
    }

    private IEnumerator LoadPage(float timeoutSeconds, bool isRenewal)
    {
        LoadBegun?.Invoke(this, Url);
        for (var redirects = 0; ; redirects++)
        {
            using var request = new HttpRequest("GET", Url) { TimeoutSeconds = timeoutSeconds, FollowsRedirects = false };
            request.Headers.AddRange(headers.Where(header => header.Server == ServerOf(Url))
                .Select(header => new KeyValuePair<string, string>(header.Name, header.Value)));
            if (UserAgent is not null) request.Headers.Add(new("User-Agent", UserAgent));
            cookies.AddTo(request);
            yield return request.Send();
            cookies.Take(request);
            if (redirects < MostRedirects && Redirected(request) is { } next) Url = next;
            else
            {
                Take(request, isRenewal);
                yield break;
            }
        }
    }

    /// <summary>
    /// Where the server sends the view instead of an answer. Another player's server can't send it elsewhere, as to a device in this one's
    /// home.
    /// </summary>
    private static string? Redirected(HttpRequest request) =>
        request is { StatusCode: >= 300 and < 400, ResponseHeaders: { } answer } && answer.TryGetValue("Location", out var place)
        && Uri.TryCreate(new Uri(request.Url), place, out var target) && target.Scheme is "http" or "https"
        && (!World.State<PinnedServer>().IsKnown || ServerOf(target.AbsoluteUri) == ServerOf(request.Url)) ? target.AbsoluteUri : null;

    /// <summary>What doesn't come anew stays, and a reader's place in it.</summary>
    private void Take(HttpRequest request, bool isRenewal)
    {
        var problem = request.TransportError ?? (request.StatusCode != 200 ? $"Status {request.StatusCode}"
            : request.Data.Length > MostBytes ? "The page is too long." : null);
        var isThere = problem is null;
        if (isRenewal && !isThere) return;
        Html = isThere ? request.Text : "";
        if (isThere) Fill(WebPage.Read(Html), isRenewal);
        LoadCompleted?.Invoke(this, isThere, problem);
    }

    private void Fill(WebPage page, bool isRenewal = false)
    {
        renewsAt = page.RenewSeconds > 0 ? Clock.UnscaledTime + Math.Max(page.RenewSeconds, LeastStay) : double.PositiveInfinity;
        if (!Content.Exists()) return;
        Content.SceneObject.SetActive(true);
        Empty();
        if (page.Background is { } background) Add(new("img", null, "", Picture: background));
        foreach (var block in page.Blocks) Add(block);
        Content.LayOut();
        if (!isRenewal) GetComponent<ScrollView>()?.ResetPosition();
    }

    private void Empty()
    {
        FreePictures();
        if (!Content.Exists()) return;
        foreach (var block in Content.SceneObject.Children.ToArray()) block.DestroyNow();
    }

    private void Add(WebBlock block)
    {
        if ((LookOf(block.Class) ?? LookOf(block.Tag) ?? LookOf("p")) is not { } look) return;
        var made = look.Template.Instantiate(Content!.SceneObject);
        made.Layer = SceneObject.Layer;
        made.SetActive(true);
        if (block.Text.Length > 0 && made.GetComponentInChildren<Label>() is { } label) label.Text = block.Text;
        if (block.Picture is not null && made.GetComponentInChildren<TextureWidget>() is { } picture) Show(block.Picture, picture);
        if (block.Link is null && !block.Text.Contains("[url=")) return;
        if (made.GetComponent<TouchArea>() is null) made.AddComponent<TouchArea>();
        (made.GetComponent<WebLink>() ?? made.AddComponent<WebLink>()).Point(this, block.Link);
    }

    /// <summary>By the file's name alone. What has yet to come takes no room until then.</summary>
    private void Show(string file, TextureWidget widget)
    {
        var name = System.IO.Path.GetFileNameWithoutExtension(file);
        Fit(BuiltIn.Load<Texture>(PictureFolder + name));
        if (!widget.Texture.Exists()) PictureSource?.Invoke(name, picture =>
        {
            if (!widget.Exists())
            {
                picture.Destroy();
                return;
            }
            pictures.Add(picture);
            Fit(picture);
            Content!.LayOut();
        });

        void Fit(Texture? picture)
        {
            widget.Texture = picture;
            widget.SceneObject.SetActive(picture.Exists());
            widget.Height = widget.NaturalSize.X > 0 ? (int)(widget.Width * widget.NaturalSize.Y / widget.NaturalSize.X) : 0;
        }
    }

    private void FreePictures()
    {
        foreach (var picture in pictures) picture.Destroy();
        pictures.Clear();
    }

    private Look? LookOf(string? name) => Array.Find(Looks, look => look.Name == name);

    private void Place()
    {
        if (!IsCreated || GetComponent<Panel>() is not { } panel) return;
        var (width, height, edge) = (GameScreen.LayoutWidth, GameScreen.LayoutHeight, InsetsSource?.Invoke(this) ?? Insets);
        panel.ClipSize = new(width - edge.Left - edge.Right, height - edge.Bottom - edge.Top);
        panel.ClipCentre = new((edge.Left - edge.Right) / 2f, (edge.Bottom - edge.Top) / 2f);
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
