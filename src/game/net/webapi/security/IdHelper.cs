namespace Plovak.Brova.Client.Security;

public static class IdHelper
{
    /// <summary>A new random id of 32 lower-case hexadecimal digits.</summary>
    public static string GenerateGUID() => Guid.NewGuid().ToString("N");

    public static string GenerateUUID() => GenerateGUID();
}
