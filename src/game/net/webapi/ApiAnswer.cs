namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>Reads what an answer tells beside its body.</summary>
internal static class ApiAnswer
{
    public static long Number(IReadOnlyDictionary<string, object?> claims, string name) => Convert.ToInt64(claims.GetValueOrDefault(name));

    /// <summary>Every answer may bring the token of the next request, a refusal too.</summary>
    public static void TakeToken(IReadOnlyDictionary<string, object?> claims)
    {
        if (claims.GetValueOrDefault("OneTimeToken") is string { Length: > 0 } token) UserContext.OneTimeToken = token;
    }

    public static IApiResponseData Fill(
        IApiResponseData record, IReadOnlyDictionary<string, string> headers, IReadOnlyDictionary<string, object?> claims)
    {
        record.ReturnCode = Number(claims, "Code");
        record.AppVersion = claims.GetValueOrDefault("Version") as string;
        record.RestrictionType = Flag("Restriction-Type");
        record.MaintenanceStatus = Flag("Maintenance-Status");
        record.ApplicationReloadFlag = Flag("Application-Reload-Flag");
        return record;

        int Flag(string name) => int.TryParse(headers.GetValueOrDefault(name), out var value) ? value : 0;
    }

    /// <summary>Gives the record that was unpacked from the body what the headers have told.</summary>
    public static IApiResponseData Join(IApiResponseData told, IApiResponseData body)
    {
        (body.ReturnCode, body.AppVersion, body.VersionStatus) = (told.ReturnCode, told.AppVersion, told.VersionStatus);
        (body.ResourceVersion, body.CpkVersion) = (told.ResourceVersion, told.CpkVersion);
        (body.RestrictionType, body.MaintenanceStatus) = (told.RestrictionType, told.MaintenanceStatus);
        body.ApplicationReloadFlag = told.ApplicationReloadFlag;
        return body;
    }
}
