namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>An answer that lacks the headers by which it could be understood.</summary>
public sealed class WebApiHeaderException(string? url, string actionName) : Exception($"HeaderError!! actionName: {actionName} url: {url}")
{
    public const long HEADER_ERROR_CODE = 9998;

    public string? ErrorURL { get; } = url;
    public string ErrorActionName { get; } = actionName;
    public long ErrorCode => HEADER_ERROR_CODE;
    public string ErrorMessage => Message;
}
