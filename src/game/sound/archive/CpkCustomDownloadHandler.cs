using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Libraries.CustomSound;

/// <summary>Hands on the chunks of a sound archive.</summary>
public sealed class CpkCustomDownloadHandler(byte[] buffer) : AssetBundleCustomDownloadHandler(buffer);
