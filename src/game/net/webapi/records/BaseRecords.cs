namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>Marks the record of a request.</summary>
public interface IApiRequestData;

public abstract class ApiRequestDataBase : IApiRequestData;

/// <summary>Stands in when a call gives no record.</summary>
public sealed class ApiRequestDataDummy : IApiRequestData;

/// <summary>What every answer tells beside its body, for the general hooks.</summary>
public interface IApiResponseData
{
    long ReturnCode { get; set; }
    string? AppVersion { get; set; }
    string? ErrorMassage { get; set; }
    int MaintenanceStatus { get; set; }
    int RestrictionType { get; set; }
    int ApplicationReloadFlag { get; set; }
    void SetupDefault();
    string? ResourceVersion { get; set; }
    string? CpkVersion { get; set; }
    string? VersionStatus { get; set; }
}

/// <summary>The base of every response record. Its own values come from the headers and never travel in a body.</summary>
public abstract class ApiResponseDataBase : IApiResponseData
{
    public virtual long ReturnCode { get; set; }
    public virtual string? AppVersion { get; set; }
    public virtual int MaintenanceStatus { get; set; }
    public virtual int RestrictionType { get; set; }
    public virtual string? ErrorMassage { get; set; }
    public virtual string? ResourceVersion { get; set; }
    public virtual string? CpkVersion { get; set; }
    public virtual string? VersionStatus { get; set; }
    public virtual int ApplicationReloadFlag { get; set; }

    public virtual void SetupDefault()
    {
        ReturnCode = 0;
        AppVersion = "1.0.0";
    }
}

/// <summary>What the hooks see of a call that reads no answer.</summary>
public sealed class ApiResponseDataDummy : ApiResponseDataBase
{
    /// <summary>Nobody reads it at present.</summary>
    public string? FroceUpdateFlg { get; set; }
    public override void SetupDefault() { }
}

/// <summary>The server's own account of a failure.</summary>
public class ErrorResponseData : ApiResponseDataBase
{
    public string? Class;
    public string? Message;
    public int Code;
}
