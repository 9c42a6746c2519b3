using System.Net;

namespace ONYR.Engine;

/// <summary>What servers want to be told again with the next page. Each host hears only what it has sent itself.</summary>
internal sealed class WebCookies
{
    private CookieContainer kept = new();

    public void Clear() => kept = new();

    public void AddTo(HttpRequest request)
    {
        if (Uri.TryCreate(request.Url, UriKind.Absolute, out var address) && kept.GetCookieHeader(address) is { Length: > 0 } cookies)
            request.Headers.Add(new("Cookie", cookies));
    }

    public void Take(HttpRequest request)
    {
        if (request.ResponseHeaders is not { } answer || !answer.TryGetValue("Set-Cookie", out var sent)) return;
        try { kept.SetCookies(new Uri(request.Url), sent); }
        catch (CookieException) { Log.Warning("A server sent a cookie that can't be read."); }
    }
}
